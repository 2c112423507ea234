import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { NewHeader } from '#/components/headers/NewHeader';
import { Loader } from '#/components/notices/Loader';
import { OutcomePage, type OutcomePageProps } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { isUserAbsherVerified } from '#/domain/people/people';
import { selectLogin, useUser } from '#/features/session/selectors';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useIsSendingIdentity } from '../selectors';
import { useIdentityCheck } from '../useIdentityCheck';
import type { GateProps } from '../widgets/ListerFrame';

function Frame({ onBack, view }: { onBack: () => void; view: OutcomePageProps }) {
  return (
    <Page>
      <NewHeader onClosePress={onBack} />
      <OutcomePage {...view} style={styles.view} />
      <Loader isLoading={useIsSendingIdentity()} />
    </Page>
  );
}

const introduction = (start: () => void): OutcomePageProps => ({
  tone: 'empty',
  picture: IMAGES.IAMVerifyPlaceholder,
  title: strings('postProperty.userVerification.iAmVerify'),
  lines: [strings('postProperty.userVerification.absherInfoMsg')],
  buttons: [{ text: strings('profileRevamp.continue'), onPress: start }],
});

function refusal(start: () => void, back?: () => void, isResident?: boolean): OutcomePageProps {
  const reason = strings('postProperty.userVerification.notAuthorizedPP');
  const buttons = [
    { text: strings('postProperty.userVerification.verifyAgain'), onPress: start },
    ...(back ? [{ text: strings('postProperty.form.back'), onPress: back }] : []),
  ];
  // A resident has proved who they are: only the reason is true of them, and another check would end here again.
  if (isResident) return { tone: 'failure', title: reason, buttons: buttons.reverse() };
  const title = strings('postProperty.userVerification.verficationError');
  return { tone: 'failure', title, lines: [reason], buttons };
}

/** The posting gate's identity step: only a verified citizen may post. */
export function AbsherVerifyPage({ callprofileData, backClick }: GateProps) {
  const navigation = useAppNavigation();
  const [refusedAs, setRefusedAs] = useState<'resident' | 'unverified'>();
  const user = useUser();
  const isResident = refusedAs === 'resident' || (isUserAbsherVerified(user) && user?.ksa_citizen === false);
  // The next request clears the message, which brings the introduction back.
  const hasMessage = useApp(state => Boolean(selectLogin(state).userInfoSendErrorData));
  useScreenTrail(consts.USER_VERIFICATION, previous =>
    trackEventName(events.USER_VERIFICATION_REACHED, {
      Previous_screen: previous,
      Screen_name: consts.USER_VERIFICATION,
    }),
  );
  const check = useIdentityCheck({
    inApp: true,
    needs: 'citizen',
    lister: {},
    done() {
      setRefusedAs(undefined);
      callprofileData();
    },
    refused: () => setRefusedAs('unverified'),
    unmet: () => setRefusedAs('resident'),
  });
  const start = () => {
    check();
    trackEventName(events.USER_VERIFY_BUTTON_CLICK);
  };
  const back = () => {
    setRefusedAs(undefined);
    if (backClick) backClick();
    else navigation.goBack();
  };
  const isRefused = isResident || (refusedAs && hasMessage);
  return <Frame onBack={back} view={isRefused ? refusal(start, back, isResident) : introduction(start)} />;
}

/** The refusal as a page of its own, which closes once a single sign-on has verified a citizen. */
export function AbsherErrorPage({ route }: ScreenProps<'ABSHER_ERROR_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const back = () => navigation.goBack();
  const start = useIdentityCheck({
    inApp: false,
    needs: 'citizen',
    lister: { listingRoleId: route?.params?.userTypeVerificationId },
    done: back,
  });
  return <Frame onBack={back} view={refusal(start)} />;
}

const styles = StyleSheet.create({ view: { paddingTop: 0 } });
