import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { CheckBoxField } from '#/components/choices/CheckBoxField';
import { NameField } from '#/components/fields/contactFields';
import { Field } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { capacityOf, identityNumberOf, personOf, type User } from '#/domain/people/people';
import { editAccountValidationSchema } from '#/domain/people/rules';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { privacyPage, termsPage } from '#/services/legalPages';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { leaveSignIn, useStepAside } from '../returns';
import { useIsSignedIn, useOwner } from '../selectors';
import { finishSignIn, setOriginScreen, useProblem } from '../signIn';
import { updateUserRecord } from '../state/user';
import { useDoor } from '../useDoor';
import { useLeftChange } from '../useLeftChange';
import { SignInFrame } from '../widgets/SignInFrame';
import { UserTypeChange } from '../widgets/UserTypeDetail';

type Values = { fullName: string; email?: string; termsCheck: boolean; crNumberVal?: string };

const isBroker = ({ roleId }: User) => same(roleId, consts.PROPERTY_ADD_BY_BROKER);
const typeOf = (user: User) =>
  isBroker(user)
    ? strings(
        user.capacity === consts.COMP_BROKER ? 'accountHome.textWithRadio' : 'accountHome.individualBroker',
      )
    : user.role;

/** What the app sends. If the user has accepted the terms before, that is only what they can type here. */
function bodyOf(user: User, { fullName, email, termsCheck, crNumberVal }: Values) {
  const { id: userId, firstName, fatherName, grandFatherName, familyName, roleId, absher_id } = user;
  if (user.termsCheck) return { userId, fullName, email };
  const identityNumber = identityNumberOf(user);
  return {
    fullName,
    email,
    firstName,
    fatherName,
    grandFatherName,
    familyName,
    termsCheck,
    userId,
    number: same(identityNumber, consts.CR) ? crNumberVal : absher_id,
    identityNumber,
    listingRoleId: roleId,
    capacity: capacityOf(user),
  };
}

/** The account's form: it completes the first sign-in to a new account, or changes that of the signed-in person. */
export function CreateOrEditAccountPage({ route }: ScreenProps<'CreateEditAccountPage'>) {
  const params = route?.params ?? {};
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  useStepAside(useIsSignedIn() && Boolean(params.loginData));
  const go = useDoor();
  const { tell, clear } = useProblem();
  const signedIn = useOwner();
  // After a reload the page still finds the accepted code in the store.
  const accepted = useApp(({ loginReducer }) => params.loginData ?? loginReducer.otpInfo);
  const isNew = Boolean(params.loginData) || !signedIn;
  const user = (isNew ? accepted?.data : signedIn) ?? {};
  const isIndividual = isBroker(user) && user.capacity !== consts.COMP_BROKER;
  const hasTypeField = isIndividual && !flags.IS_CHANGE_USER_TYPE;
  const asksForCr = !user.termsCheck && same(identityNumberOf(user), consts.CR);

  const isLost = !user.id;
  const start = useEffectEvent(() => isLost && navigation.replace(routes.LOGIN_PAGE_ROUTE));
  useEffect(() => {
    start();
  }, []);

  /** The user signs in with another number; what they wanted to do afterwards stays the same. */
  const signInInstead = () => {
    const { loginData, isAuthVerificationFailed, ...purpose } = params;
    navigation.replace(routes.LOGIN_PAGE_ROUTE, purpose);
  };

  const leftChange = useLeftChange();
  const saving = useAnswer('CREATE_EDIT_ACCOUNT_REQUEST', {
    ok({ data }, { payload }) {
      const news = { ...(payload.data.userData as User), ...data?.user };
      if (!accepted || !isNew) {
        store.dispatch(updateUserRecord({ fullName: news.fullName, email: news.email }));
        return leaveSignIn(navigation, params);
      }
      const person = { ...user, ...news };
      finishSignIn(store, { ...accepted, data: person });
      leaveSignIn(navigation, { ...params, user: person }, true);
      if (params.LoginRequestSourceRoute === insights.PROPERTY_INSIGHTS_FLAG)
        store.dispatch(setOriginScreen(true));
    },
    failed: tell,
    // Whoever gives up signing in stays a guest.
    left: answer => isNew || leftChange(answer),
  });
  const [{ name }] = useState(() => personOf(user));
  const updateAccount = (values: Values) => {
    clear();
    // The field shows the name in the app's language. If the user hasn't changed it, the stored name stays.
    const fullName = values.fullName === name ? (user.fullName ?? name) : values.fullName;
    const userData = bodyOf(user, { ...values, fullName });
    saving.send({ data: { token: isNew ? user.token : undefined, userData } });
    trackEventName(events.MYPROFILE_SAVE_CLICKED);
  };
  const { field, set, send, values, problem, isChanged } = useForm<Values>(
    editAccountValidationSchema({ crNumber: asksForCr }) as never,
    updateAccount,
    {
      start: { fullName: name, email: user.email ?? '', termsCheck: user.termsCheck === true },
      isStored: !isNew,
      busy: saving.busy,
    },
  );
  const last = { blurOnSubmit: false, onSubmitEditing: () => void send() };

  return (
    <SignInFrame
      onBack={() => navigation.goBack()}
      title={strings('accountHome.info')}
      isTitleInHeader={!isNew}
    >
      <View style={styles.fields}>
        <NameField
          {...field('fullName')}
          label={strings('login.fullName')}
          autoFocus={isNew}
          contextMenuHidden
        />
        <Field
          {...field('email')}
          label={strings('login.emailAddress')}
          latin
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          contextMenuHidden
          {...(asksForCr ? undefined : last)}
        />
        {asksForCr ? (
          <DigitsField
            {...field('crNumberVal')}
            label={strings('accountHome.crNumber')}
            digits={10}
            contextMenuHidden
            {...last}
          />
        ) : null}
        <Facts
          rows={[
            { label: strings('accountHome.idno'), value: user.absher_id },
            { label: strings('accountHome.first'), value: user.firstName },
            { label: strings('accountHome.father'), value: user.fatherName },
            { label: strings('accountHome.grandf'), value: user.grandFatherName },
            { label: strings('accountHome.family'), value: user.familyName },
            !hasTypeField && { label: strings('accountHome.userType'), value: typeOf(user) },
            { label: strings('accountHome.zoziAdv'), value: user.zoziAdvertiserNumber },
          ]}
        />
        {hasTypeField ? (
          <Field
            label={strings('accountHome.userType')}
            value={typeOf(user)}
            editable={false}
            boxStyle={styles.type}
          />
        ) : null}
        {!isNew && isIndividual ? <UserTypeChange edited={isChanged} /> : null}
      </View>
      {user.termsCheck ? null : (
        <CheckBoxField
          value={values.termsCheck}
          onValueChange={value => set('termsCheck', value)}
          isErrorMsgRequired={problem('termsCheck')}
          errorMessage={problem('termsCheck')}
          isMultiTextWithClickableReq
          msgText={strings('login.byContinueAgree')}
          clickableText={strings('login.termCondition')}
          onTextClick={() => go('webPage', termsPage())}
          andText={strings('login.and')}
          clickableText1={strings('login.privacy')}
          onTextClick1={() => go('webPage', privacyPage())}
        />
      )}
      <Press
        look="filled"
        text={strings(isNew ? 'login.continue' : 'accountHome.save')}
        busy={saving.busy}
        onPress={() => send()}
      />
      {isNew ? (
        <Text style={styles.already}>
          {strings('login.alreadyHave')}{' '}
          <TextLink onPress={signInInstead}>{strings('login.signIn')}</TextLink>
        </Text>
      ) : null}
    </SignInFrame>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 4 },
  type: { backgroundColor: tone.white },
  already: { ...fontSize.fontSizeRegular(), textAlign: 'center' },
});
