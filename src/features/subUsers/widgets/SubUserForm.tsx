import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { Field, PhonePrefix } from '#/components/fields/Field';
import { useForm } from '#/components/fields/useForm';
import { PageBody } from '#/components/pages/Page';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { strings } from '#/services/texts';
import { shownCode } from '../phone';
import type { SubUser } from '../state/list';

export type SubUserValues = { userName: string; phoneNumber: string };

type Props = {
  /** The sub-user being edited, whose number is fixed; without one, the form invites. */
  subUser?: SubUser;
  busy: boolean;
  onSubmit: (values: SubUserValues) => void;
  /** Shown below the button. */
  children?: ReactNode;
};

/** A fixed number is not validated: it may be a foreign one. */
const nameOnly = namePhoneValidationSchema.pick(['userName']);

export function SubUserForm({ subUser, busy, onSubmit, children }: Props) {
  const { field, send } = useForm(
    (subUser ? nameOnly : namePhoneValidationSchema) as typeof namePhoneValidationSchema,
    values => onSubmit(values as SubUserValues),
    { start: { userName: subUser?.fullName ?? '', phoneNumber: subUser?.phoneNumber ?? '' }, busy },
  );
  return (
    <PageBody style={styles.form}>
      <NameField
        look="outlined"
        label={strings('login.subUserName')}
        autoComplete="off"
        {...field('userName')}
      />
      {subUser ? (
        <Field
          look="outlined"
          latin
          editable={false}
          label={strings('auction.phoneNumber')}
          value={`${shownCode(subUser)} ${subUser.phoneNumber ?? ''}`}
        />
      ) : (
        <MobileField
          look="outlined"
          label={strings('login.phoneNumber')}
          start={<PhonePrefix flag />}
          autoComplete="off"
          {...field('phoneNumber')}
        />
      )}
      <Press
        look="filled"
        text={strings(subUser ? 'subUser.updateUser' : 'subUser.inviteSubuser')}
        busy={busy}
        onPress={send}
      />
      {children}
    </PageBody>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
