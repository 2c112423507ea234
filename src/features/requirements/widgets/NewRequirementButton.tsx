import { useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { selectMatchMaker } from '#/features/banners/selectors';
import { selectProfile, selectSession } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { NewActiveReqPopUp } from './NewActiveReqPopUp';

type NewRequirementButtonProps = { source?: string; previousScreen?: string };

/** The header's plus button. A new requirement takes the place of the active one, so it asks about that before the form does. */
export function NewRequirementButton({ source, previousScreen }: NewRequirementButtonProps) {
  const navigation = useAppNavigation();
  const isHomePage = useApp(state => selectMatchMaker(state).isPreviousHome);
  const isGuest = useApp(state => !selectSession(state).authToken);
  const active = useApp(state => selectProfile(state).myRequirementsNonPremiumCount);
  const openForm = (hasConsented: boolean) =>
    navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
      loggedInUser: false,
      hasConsented,
      isHomePage: isHomePage ?? true,
      ...(isHomePage
        ? {
            entryPoint: consts.PROFILE_PAGE,
            source: consts.PROFILE_PAGE_CLICK,
            previousScreen: consts.PROFILE_PAGE,
          }
        : { entryPoint: source, source, previousScreen }),
    });
  const question = useRef<SheetHandle>(null);
  const ask = () => {
    question.current?.open();
    trackEventName(events.MM_REQ_POPUP_DISPLAYED, { source });
  };
  return (
    <>
      <RoundButton
        source={ICONOGRAPHY.PLUS}
        label={strings('profileRevamp.requestYourProperty')}
        onPress={isGuest || active === 0 ? () => openForm(false) : ask}
      />
      <NewActiveReqPopUp ref={question} onSubmit={() => openForm(true)} />
    </>
  );
}
