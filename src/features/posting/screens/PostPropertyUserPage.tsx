import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { isRefusal } from '#/components/notices/outcomes';
import { Page } from '#/components/pages/Page';
import { stepForm } from '#/domain/posting/entry';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { goTo, useAppNavigation } from '#/services/navigation';
import { useCurrentScreen, useScreenTrail } from '#/services/screenTrail';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { selectDraft, selectUsesBusinessApp } from '../selectors';
import { fetchPPSteps } from '../state/listing';
import { ResumeDraft } from '../widgets/entry/ResumeDraft';
import { FormPending } from '../widgets/form/FormPending';
import { LiteOnboardingPage } from './LiteOnboardingPage';

const PP_POST_YOUR_PROPERTY_SCREEN = 'pp_post_your_property_screen';
const Params = { Section: consts.POST_PROPERTY };
const REACHED = [events.PP_POST_YOUR_PROPERTY_REACHED, events.SCREEN_VIEW, events.POST_PROPERTY_ENTERED];

/** The navigator sets the status bar by the route, 150 ms after each move; this page has two looks. */
const AFTER_NAVIGATOR = 200;

/** Offers to resume the user's unfinished listing; only where there is none, the choice of a new listing. */
export function PostPropertyUserPage() {
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const draft = useApp(selectDraft);
  const offersBusinessApp = useApp(selectUsesBusinessApp);
  const previous = useCurrentScreen();

  // The choice page within records itself first, so the previous screen is the one seen while rendering.
  useScreenTrail(PP_POST_YOUR_PROPERTY_SCREEN, () => {
    for (const event of REACHED)
      trackEventName(event, { Previous_screen: previous, Screen_name: PP_POST_YOUR_PROPERTY_SCREEN }, Params);
  });
  // A new listing would be begun beside the unfinished one.
  const [isUnknown, setIsUnknown] = useState<boolean>();
  const { send } = useAnswer(fetchPPSteps.type, {
    ok: () => setIsUnknown(false),
    // An answer that this visit has had stays.
    failed: (error, _, status) => setIsUnknown(held => held !== false && !isRefusal(error, status)),
  });
  useEffect(() => {
    if (isFocused) return () => setIsUnknown(undefined);
  }, [isFocused]);
  const ask = () => send({ data: { propertyId: '' } });
  useOnFocus(ask);
  const barStyle = draft || isUnknown ? 'dark-content' : 'light-content';
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => StatusBar.setBarStyle(barStyle), AFTER_NAVIGATOR);
    return () => clearTimeout(timer);
  }, [isFocused, barStyle]);

  if (!draft && isUnknown)
    return (
      <Page>
        <NewHeader handleBackNav />
        <FormPending hasFailed retry={ask} />
      </Page>
    );
  if (!draft) return <LiteOnboardingPage />;

  const resume = () => {
    if (offersBusinessApp)
      return navigation.navigate(routes.SOFT_PROMPT_VIEW, {
        screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE,
        params: { propertyId: draft.id, draftProperty: true, isSubUser: false, myPropertyList: false },
      });
    trackEventName(events.PP_PENDING_LISTING_EVENT, Params);
    goTo(navigation.navigate, stepForm(draft.id));
  };
  const startAnew = () => {
    navigation.navigate(routes.LITE_ONBOARDING_PAGE_ROUTE);
    trackEventName(events.PP_POST_YOUR_PROP_CLICK_EVENT);
    trackEventName(events.PP_NEW_PROPERTY_EVENT, Params);
  };
  return <ResumeDraft onResume={resume} onNew={startAnew} />;
}
