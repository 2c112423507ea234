import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { Live } from '#/components/notices/Live';
import { failureText, isSignOut } from '#/components/notices/outcomes';
import { useCountdown } from '#/components/pages/clocks';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { trackCode } from '../events';
import { asksForName, isContact, leaveSignIn, useStepAside } from '../returns';
import { useIsSignedIn } from '../selectors';
import { finishSignIn, useProblem } from '../signIn';
import type { OtpInfo } from '../state/login';
import { CodeField, isWholeCode } from '../widgets/CodeField';
import { SignInFrame } from '../widgets/SignInFrame';

/** Another code can be asked for after so long, and so often. */
const PAUSE = 30_000;
const RESENDS = 3;
const soon = () => Date.now() + PAUSE;

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/** Takes the code that was sent to a phone, and finishes with it what it was sent for. */
export function OTPVerificationPage({ route }: ScreenProps<'OTPVerificationPage'>) {
  const params = route?.params ?? {};
  const { check } = params;
  const phoneNumber = params.loginData?.phoneNumber ?? '';
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const session = useApp(state => state.answers.sessions);
  const [begun] = useState(session);
  // A step of somebody who is signed in begins anew once their session has ended. The sign-in checks some of these codes.
  useStepAside(check || params.isWithdrawTxt ? session !== begun : isSignedIn);
  const input = useRef<TextInput>(null);
  /** How the code was entered, for events. */
  const entry = useRef({ OTP_type: consts.MANUALLY as string, suggestion_shown: false });
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [until, setUntil] = useState(soon);
  const [isLimitShown, setIsLimitShown] = useState(false);
  const pause = useCountdown(until);
  const { tell, clear } = useProblem();
  const track = (event: string, failed_reason?: unknown) =>
    trackCode(
      event,
      params,
      { ...entry.current, failed_reason },
      Boolean(store.getState().userInfoReducer.isLoginDone),
    );

  // A page that was loaded anew has forgotten the number.
  const isLost = !phoneNumber;
  const start = useEffectEvent(() => isLost && navigation.replace(routes.LOGIN_PAGE_ROUTE));
  useEffect(() => {
    start();
    // Not when the page closes: the app may end before, and the count is stored.
    store.dispatch({ type: 'OTP_RESEND_RESET' });
  }, [store]);

  const arrive = (answer: OtpInfo) => {
    track(events.LOGIN_SUCCESS);
    const trip = { ...params, user: answer.data };
    if (asksForName(trip))
      return navigation.replace(routes.EDIT_ACCOUNT_PAGE_ROUTE, { ...params, loginData: answer });
    finishSignIn(store, answer, isContact(params) ? params : undefined);
    leaveSignIn(navigation, trip);
  };
  const verification = useAnswer((check?.type ?? 'OTP_VERIFY_REQUEST') as 'OTP_VERIFY_REQUEST', {
    ok: answer => (check ? leaveSignIn(navigation, params) : arrive(answer)),
    failed(reason) {
      track(events.LOGIN_FAILED, reason && failureText(reason));
      // The code was for a step of a session that has ended. The step's page begins it anew.
      if (isSignOut(reason)) return navigation.goBack();
      // Without a reason nobody has looked at the code.
      if (reason) setError(String(reason));
      else tell();
      input.current?.focus();
    },
  });
  const verifyCode = (phoneVerificationCode: string) => {
    if (verification.busy) return;
    setError('');
    clear();
    if (!isWholeCode(phoneVerificationCode)) {
      input.current?.focus();
      return tell(strings('login.enterOtp'));
    }
    verification.send(
      check
        ? (check.payload(phoneVerificationCode) as never)
        : { data: { otpData: { phoneVerificationCode, phoneNumber } } },
    );
    track(events.VERIFY_OTP_CLICKED);
  };

  const again = useAnswer('OTP_RESEND_REQUEST', { ok: () => setUntil(soon()), failed: tell });
  const resendCode = () => {
    setError('');
    setCode('');
    input.current?.focus();
    if (store.getState().loginReducer.resendAttempt >= RESENDS) return setIsLimitShown(true);
    again.send({ data: { otpResendData: { phoneNumber } } });
    track(events.OTP_RESEND);
  };
  const onBackPress = () => {
    track(events.OTP_SCREEN_BACK);
    navigation.goBack();
  };

  return (
    <SignInFrame
      onBack={onBackPress}
      title={strings('login.otpTitle')}
      text={
        params.isWithdrawTxt ?? (
          <Text>
            {strings('login.otpSent', { phone: leftToRight(`${consts.COUNTRY_CODE} ${phoneNumber}`) })}
            {'\n'}
            <TextLink onPress={onBackPress}>{strings('login.changeNumber')}</TextLink>
          </Text>
        )
      }
    >
      <CodeField
        ref={input}
        value={code}
        error={error}
        onChange={(next, isFilled) => {
          if (verification.busy) return;
          entry.current = {
            OTP_type: isFilled ? consts.SUGGESTION : consts.MANUALLY,
            suggestion_shown: isFilled,
          };
          setCode(next);
          setError('');
          clear();
          if (isFilled) verifyCode(next);
        }}
        onSubmit={() => verifyCode(code)}
      />
      <Press
        look="filled"
        text={strings('login.continue')}
        busy={verification.busy}
        onPress={() => verifyCode(code)}
      />
      <View style={styles.foot}>
        {isLimitShown ? (
          <Live role="status" says={strings('login.resendLimit')}>
            <Text style={styles.note}>{strings('login.resendLimit')}</Text>
          </Live>
        ) : pause ? (
          <Text style={styles.note}>{strings('login.resendIn', { time: clock(pause) })}</Text>
        ) : (
          <Press
            look="link"
            text={strings('login.resendOtp')}
            busy={again.busy}
            disabled={verification.busy}
            onPress={resendCode}
          />
        )}
      </View>
    </SignInFrame>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  note: { ...fontSize.fontSizeRegular(), textAlign: 'center', color: tone.quiet },
});
