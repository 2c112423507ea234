import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { DigitsField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { ID_TYPES, type IdType } from '#/domain/people/lister';
import { userIDVerificationValidation } from '#/domain/people/rules';
import { useUser } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useIsSendingIdentity } from '../selectors';
import { admitLister, verifyUserIdentity } from '../state/lister';
import { useIdentityCheck } from '../useIdentityCheck';
import { ListerFrame } from '../widgets/ListerFrame';
import { UserVerificationImpMsg } from '../widgets/UserVerificationImpMsg';

/** Verifies a lister by ID number and advertising licence, and offers the single sign-on when that fails. */
export function UserIndividualVerificationPage({ route }: ScreenProps<'INDIVIDUAL_VERIFICATION_PAGE_ROUTE'>) {
  const listingRoleId = route?.params?.userTypeVerificationId;
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { tell } = useProblem();
  const user = useUser();
  const isSendingIdentity = useIsSendingIdentity();
  const [idType, setIdType] = useState<IdType>(ID_TYPES.nationalId);
  const [wasRefused, setWasRefused] = useState(false);
  const knownId = user?.absher_id ?? '';

  const verifying = useAnswer(verifyUserIdentity.type, {
    ok() {
      navigation.goBack();
    },
    failed(message) {
      setWasRefused(true);
      tell(message);
    },
  });
  const { field, set, send, isValid } = useForm<{ idNumber: string; zoziAuthNumber: string }>(
    userIDVerificationValidation(idType) as never,
    ({ idNumber, zoziAuthNumber }) => {
      const verifyData = {
        identityNumber: idType.code,
        number: idNumber,
        adNumber: zoziAuthNumber,
        listingRoleId,
      };
      verifying.send({ data: { verifyData } });
    },
    { start: { idNumber: knownId, zoziAuthNumber: '' }, busy: verifying.busy },
  );
  const choose = (type: IdType) => {
    setIdType(type);
    set('idNumber', type === ID_TYPES.nationalId ? knownId : '');
  };

  const admit = () => {
    dispatch(admitLister());
    navigation.goBack();
  };
  const signOn = useIdentityCheck({
    inApp: false,
    needs: 'citizen',
    lister: { listingRoleId },
    done() {
      admit();
    },
  });

  return (
    <ListerFrame
      headerTitle={strings('postProperty.userVerification.individualHeaderTitile')}
      button={{
        text: strings('postProperty.userVerification.verify'),
        disabled: !isValid,
        onPress: () => send(),
      }}
      isLoading={verifying.busy || isSendingIdentity}
    >
      <View role="radiogroup" aria-label={strings('postProperty.form.idType')} style={styles.types}>
        {Object.values(ID_TYPES).map(type => (
          <ChoiceRow
            key={type.code}
            label={strings(type.name)}
            chosen={type === idType}
            onPress={() => choose(type)}
          />
        ))}
      </View>
      <View style={styles.fields}>
        <DigitsField look="outlined" {...field('idNumber')} label={strings(idType.label)} digits={10} />
        <DigitsField
          look="outlined"
          {...field('zoziAuthNumber')}
          label={strings('postProperty.userVerification.zoziNumber')}
          digits={15}
        />
        {wasRefused ? (
          <Text style={styles.refused}>
            {strings('postProperty.userVerification.iamErrorMsg')}{' '}
            <TextLink onPress={user?.ksa_citizen ? admit : signOn}>
              {strings('postProperty.userVerification.verifyIamService')}
            </TextLink>
          </Text>
        ) : null}
      </View>
      <UserVerificationImpMsg />
    </ListerFrame>
  );
}

const styles = StyleSheet.create({
  types: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  fields: { gap: 8 },
  refused: { lineHeight: 22, color: tone.red },
});
