import { useIsFocused } from '@react-navigation/native';
import { showMatchmakerBanner } from '#/domain/content/banners';
import type { Id } from '#/domain/listing/listingRecord';
import { selectSession } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectMatchMaker } from './selectors';
import { getInvitationBanner } from './state/propertyBanners';

/**
 * Loads the banner that invites to post a requirement. The form's leave prompt replaces it in the store,
 * so a page loads it again on regaining focus, and never while it lies beneath the form.
 */
export function useInvitationBanner(isDue = true) {
  const isFocused = useIsFocused();
  const isHeld = useApp(state => selectMatchMaker(state).matchmakerBannerData?.banner !== undefined);
  useAsk(isDue && isFocused && !isHeld && getInvitationBanner({ strapiSlug: 'MM_BANNER' }));
}

/**
 * Whether to invite to a requirement: not those for whom agents look already, nor below the one just handed in, nor
 * while the content service has switched the invitation off or refuses it.
 */
export function useIsInvited(matchmakerReqId?: Id | null) {
  const isFree = useApp(state => {
    const { matchmakerBannerData: held, requirmentStatusData } = selectMatchMaker(state);
    const isThere = held
      ? held.isActive !== false
      : state.answers.last.GET_MM_BANNER_DATA_REQUEST?.end !== 'failed';
    return isThere && showMatchmakerBanner(requirmentStatusData, selectSession(state).isLoginDone);
  });
  return isFree && String(matchmakerReqId ?? '') === '';
}
