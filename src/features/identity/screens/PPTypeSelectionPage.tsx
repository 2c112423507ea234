import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { Field } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import {
  ID_TYPES,
  identityFor,
  type ListerChoice,
  type ListerOption,
  listerChoiceOf,
  userVerificationBrokerSubTypeList,
  userVerificationTypeList,
} from '#/domain/people/lister';
import type { User } from '#/domain/people/people';
import { userVerificationValidation } from '#/domain/people/rules';
import { useOwner } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { createUserProfile } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useIsSendingIdentity } from '../selectors';
import { verifyUserIdentity } from '../state/lister';
import { type GateProps, greeting, ListerFrame } from '../widgets/ListerFrame';

const chipsOf = (options: readonly ListerOption[]) =>
  options.map(({ id, name }) => ({ id, text: strings(name) }));
const valuesOf = ({ type, subType }: ListerChoice) => ({
  userVerificationId: type,
  userVerificationSubTypeId: subType,
  number: '',
});

/** Asks a new advertiser whether they are an owner, a broker or a developer, and has that verified. */
export function PPTypeSelectionPage(props: GateProps) {
  const user = useOwner() ?? {};
  // The form starts again when the record that it started from changes.
  return <TypeForm key={[user.roleId, user.capacity, user.absher_id].join()} user={user} {...props} />;
}

/** The same outside the posting gate. */
export function ListerTypePage() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const done = () => {
    dispatch(createUserProfile());
    navigation.goBack();
  };
  return <PPTypeSelectionPage callprofileData={done} />;
}

function TypeForm({ user, callprofileData, backClick }: GateProps & { user: User }) {
  const { tell, clear } = useProblem();
  const isSendingIdentity = useIsSendingIdentity();
  const [choice, setChoice] = useState(() => listerChoiceOf(user));
  const [wasRefused, setWasRefused] = useState(false);
  const { needsSubType, needsCr } = identityFor(choice, user);

  const verifying = useAnswer(verifyUserIdentity.type, {
    ok() {
      callprofileData();
    },
    failed(message) {
      setWasRefused(true);
      tell(message);
    },
  });
  const form = useForm<ReturnType<typeof valuesOf>>(
    userVerificationValidation({ needsSubType, needsCr }) as never,
    ({ number }) => {
      Keyboard.dismiss();
      clear();
      setWasRefused(false);
      const { verifyData } = identityFor(choice, user, number);
      verifying.send({ data: { verifyData } });
      trackEventName(events.PP_USER_VERIFICATION_EVENT);
      trackEventName(events.USER_VERIFICATION_COMPLETED);
    },
    { start: valuesOf(choice), busy: verifying.busy },
  );
  const choose = (next: ListerChoice) => {
    setChoice(next);
    setWasRefused(false);
    form.reset(valuesOf(next));
  };

  const question = strings('postProperty.userVerification.userValidationTypeTitle');
  const subQuestion = strings('postProperty.userVerification.userValidationSubTypeTitle');
  return (
    <ListerFrame
      backClick={backClick}
      greeting={greeting(user)}
      question={question}
      note={strings('postProperty.userVerification.typeStays')}
      button={{ text: strings('login.singIn'), disabled: !form.isValid, onPress: () => form.send() }}
      isLoading={verifying.busy || isSendingIdentity}
    >
      <Chips
        label={question}
        options={chipsOf(userVerificationTypeList)}
        chosen={choice.type}
        // The kind that is chosen already keeps what was answered below.
        onChoose={({ id }) => same(id, choice.type) || choose({ type: id, subType: '' })}
      />
      {needsSubType ? (
        <View style={styles.group}>
          <Text style={styles.label}>{subQuestion}</Text>
          <Chips
            label={subQuestion}
            options={chipsOf(userVerificationBrokerSubTypeList)}
            chosen={choice.subType}
            onChoose={({ id }) => same(id, choice.subType) || choose({ ...choice, subType: id })}
          />
        </View>
      ) : null}
      {needsCr ? (
        <DigitsField
          look="outlined"
          {...form.field('number')}
          label={strings(ID_TYPES.registration.label)}
          digits={10}
        />
      ) : null}
      {flags.ZOZI_FIELD_VISIBLE && needsSubType && choice.subType ? (
        <Field
          look="outlined"
          label={strings('postProperty.userVerification.zoziNumber')}
          latin
          inputMode="numeric"
          error={wasRefused ? strings('postProperty.userVerification.zoziError') : ''}
        />
      ) : null}
    </ListerFrame>
  );
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  label: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
});
