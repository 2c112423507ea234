import { useIsFocused } from '@react-navigation/native';
import { setSrpToMatchMakerData } from '#/domain/search/autofill';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getAutoFillData, getRequirementStatus } from '#/features/banners/state/propertyBanners';
import { useInvitationBanner, useIsInvited } from '#/features/banners/useInvitationBanner';
import { MatchmakerBanner } from '#/features/banners/widgets/managed';
import type { BlockProps } from '#/features/listings/openListing';
import { selectSession } from '#/features/session/selectors';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** Invites to post a requirement, unless agents are already looking for this user. */
export function RequirementBanner({ listing: { view, place, isAbroad } }: BlockProps) {
  const dispatch = useAppDispatch();
  useInvitationBanner();
  const isUnknown = useApp(
    state => selectSession(state).isLoginDone && selectMatchMaker(state).requirmentStatusData === undefined,
  );
  const isFocused = useIsFocused();
  useAsk(isUnknown && isFocused && getRequirementStatus());
  const isInvited = useIsInvited();
  if (!flags.IS_MM_BANNER_ENABLED || !isInvited || isAbroad) return null;
  return (
    <MatchmakerBanner
      screenType={consts.PDP}
      source={consts.PDP_BANNER}
      cityId={view.info.cityId}
      previousScreen={place.screen}
      onOpen={() => dispatch(getAutoFillData({ autoFillDataResponse: setSrpToMatchMakerData(view.record) }))}
      onboarding={{
        entryPoint: consts.PDP,
        location: view.record.location,
        mainType: view.info.propertyMainType,
      }}
    />
  );
}
