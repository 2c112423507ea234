import { LeadSuccess } from '#/features/myRequirements/widgets/requirement/LeadSuccess';
import { selectPosted } from '#/features/requirements/state/posts';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** Confirms a requirement that has no broker yet, and offers to add another. */
export function LeadSuccessScreen() {
  const navigation = useAppNavigation();
  const isPosted = useApp(state => selectPosted(state)?.status === true);
  useAsk(isPosted && getMoreInfoRequirements());
  const addAnother = () => {
    trackEventName(events.SYR_SUBMIT_NEW_REQ);
    navigation.replace(routes.POST_SHARE_REQUIREMENT, {
      loggedInUser: false,
      isHomePage: true,
      entryPoint: consts.SUCCESS_SCREEN,
      source: consts.SUCCESS_PAGE_CLICK,
      screenType: consts.SUCCESS_SCREEN,
    });
  };
  return (
    <LeadSuccess buttonText={strings('MyRequirementDetails.submitRequirement')} onButtonClick={addAnother} />
  );
}
