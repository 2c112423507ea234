import { StackActions, useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Loader } from '#/components/notices/Loader';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { selectProfile, useIsSignedIn } from '#/features/session/selectors';
import { getMoreInfoRequirements } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

/** The server needs a moment before its count shows the change. */
const COUNT_DELAY = 2000;

/** Thanks for closing a requirement, and leads to the remaining ones. */
export function SuccessPostRequirement() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const count = useApp(state => selectProfile(state).myRequirementsMoreInfoCount);
  const [isLoading, setIsLoading] = useState(true);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => {
      if (isSignedIn) dispatch(getMoreInfoRequirements());
      setIsLoading(false);
    }, COUNT_DELAY);
    return () => clearTimeout(timer);
  }, [isFocused, isSignedIn, dispatch]);

  const goOn = () => {
    trackEventName(events.SYR_GOTO_MY_REQ, {
      placement: events.CLOSE_REQUEST_PAGE,
      login_status: isSignedIn,
    });
    if (count === 0) navigation.navigate(routes.MORE_PAGE_SCREEN);
    else
      navigation.dispatch(StackActions.popTo(routes.MY_REQUIREMENTS_PAGE_ROUTE, undefined, { merge: true }));
  };
  return (
    <Page>
      <OutcomePage
        tone="success"
        testID="success"
        title={strings('lite.postRequirement.thankYou')}
        lines={[strings('lite.postRequirement.thankYouMsg')]}
        buttons={[{ look: 'outlined', text: strings('postRequirement.goToBtn'), onPress: goOn }]}
        onClose={goOn}
      />
      <Loader isLoading={isLoading} />
    </Page>
  );
}
