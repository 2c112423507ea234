import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { selectMatchMaker } from '#/features/banners/selectors';
import { selectProfile, selectSession } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

type NewRequirementButtonProps = {
  source?: string;
  previousScreen?: string;
  /** A new requirement takes the place of the active one: asks about that, and goes on when told to. */
  ask: (goOn: () => void) => void;
};

/** Leads from the person's requirements to the form of a new one; stands at the end of the page's header. */
export function NewRequirementButton({ source, previousScreen, ask }: NewRequirementButtonProps) {
  const navigation = useAppNavigation();
  const isHomePage = useApp(state => selectMatchMaker(state).isPreviousHome);
  const isGuest = useApp(state => !selectSession(state).authToken);
  const active = useApp(state => selectProfile(state).myRequirementsNonPremiumCount);
  const openForm = () =>
    navigation.navigate(routes.POST_SHARE_REQUIREMENT, {
      loggedInUser: false,
      isHomePage: isHomePage ?? true,
      ...(isHomePage
        ? {
            entryPoint: consts.PROFILE_PAGE,
            source: consts.PROFILE_PAGE_CLICK,
            previousScreen: consts.PROFILE_PAGE,
          }
        : { entryPoint: source, source, previousScreen }),
    });
  return (
    <Touch
      aria-label={strings('profileRevamp.requestYourProperty')}
      onPress={() => (isGuest || active === 0 ? openForm() : ask(openForm))}
    >
      <Picture source={ICONOGRAPHY.PLUS} size={20} tint={tone.ink} />
    </Touch>
  );
}
