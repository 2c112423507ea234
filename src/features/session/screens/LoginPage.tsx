import { StackActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { files } from '#/components/assets/files';
import { Press } from '#/components/buttons/Press';
import { Field, PhonePrefix } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import { PrivacyAndTermCondition } from '#/components/words/PrivacyAndTermCondition';
import { loginValidationSchema } from '#/domain/people/rules';
import { MOBILE_LENGTH, typedMobile } from '#/domain/typing/typed';
import { device } from '#/platform/device';
import { events } from '#/services/names/events';
import { type Navigation, useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { trackLogin } from '../events';
import { useStepAside } from '../returns';
import { useIsSignedIn } from '../selectors';
import { useSignInCode } from '../signIn';
import { LoginFailedScreenNew } from '../widgets/LoginFailedScreenNew';
import { SignInFrame } from '../widgets/SignInFrame';

type LoginPageProps = ScreenProps<'LOGIN_PAGE_ROUTE'> & {
  /** False inside another page, which has a way back of its own. */
  backBtnEnable?: boolean;
  LoginRequestSourceProps?: string;
};

/** Asks for the mobile number that a code is sent to. */
export function LoginPage({
  route: { params = {} } = {},
  backBtnEnable = true,
  LoginRequestSourceProps,
}: LoginPageProps) {
  const navigation = useAppNavigation();
  useStepAside(useIsSignedIn() && backBtnEnable);
  /** The number is the one that the phone offered. */
  const isOffered = useRef(false);
  /** The failed link that the person has read about; another one may fail while the page is open. */
  const [read, setRead] = useState<object>();
  const track = (event: string) => trackLogin(event, params, isOffered.current);

  const { busy, sendCode } = useSignInCode(() => {
    if (params.myReqData) track(events.LOGIN_OTP_SENT);
  });
  const signIn = ({ phoneNumber }: { phoneNumber: string }) => {
    const { LoginRequestSourceRoute = LoginRequestSourceProps } = params;
    sendCode(phoneNumber, { ...params, LoginRequestSourceRoute });
    track(events.LOGIN_CONTINUE_CLICKED);
  };
  const { field, set, send, values } = useForm(loginValidationSchema, signIn, {
    start: { phoneNumber: '' },
    busy,
  });

  const type = (text: string) => {
    const phoneNumber = typedMobile(values.phoneNumber, text);
    // A phone offers its own number, which comes at once and needs no further press.
    isOffered.current = device.os !== 'web' && phoneNumber.length === MOBILE_LENGTH && !values.phoneNumber;
    set('phoneNumber', phoneNumber);
    if (isOffered.current) send();
  };

  const onBackPress = () => {
    track(events.LOGIN_FORM_BACK);
    if (params.isAuthVerificationFailed && params.isFromGalleryCTA)
      navigation.getParent<Navigation>()?.dispatch(StackActions.pop(2));
    else navigation.goBack();
  };

  return (
    <>
      <SignInFrame
        onBack={backBtnEnable ? onBackPress : undefined}
        picture={files.welcome}
        title={strings('login.title')}
        text={strings('login.subtitle')}
      >
        <Field
          {...field('phoneNumber')}
          latin
          autoFocus
          label={strings('login.phoneNumber')}
          start={<PhonePrefix flag />}
          inputMode="numeric"
          autoComplete="tel"
          blurOnSubmit={false}
          onChangeText={type}
          onSubmitEditing={() => send()}
        />
        <Press look="filled" text={strings('login.continue')} busy={busy} onPress={() => send()} />
        <PrivacyAndTermCondition navigation={navigation} />
      </SignInFrame>
      {params.isAuthVerificationFailed && read !== params ? (
        <LoginFailedScreenNew onPressCloseLoginFailedMsg={() => setRead(params)} />
      ) : null}
    </>
  );
}
