import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { MobileField, NameField } from '#/components/fields/contactFields';
import { useForm } from '#/components/fields/useForm';
import { showBanner } from '#/components/notices/Banner';
import { failureText } from '#/components/notices/outcomes';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { type Assignee, getAssigneeDetail, updateAssigneeDetail } from '../../state/assignee';
import { FormPending } from '../form/FormPending';

type Props = {
  propertyId: Id;
  /** Tells whether there is a change to save. */
  onChange: (isChanged: boolean) => void;
};

/** Shows whom a listing's enquiries reach, and lets the advertiser name somebody else. */
export function AssigneeForm({ propertyId, onChange }: Props) {
  const [assignee, setAssignee] = useState<Assignee>();
  const [hasFailed, setHasFailed] = useState(false);
  const { send } = useAnswer(getAssigneeDetail.type, {
    ok: ({ status, data = {} }) => (status ? setAssignee(data) : setHasFailed(true)),
    failed: () => setHasFailed(true),
  });
  const load = () => {
    setHasFailed(false);
    send({ data: { propertyId } });
  };
  const begin = useEffectEvent(load);
  useEffect(() => begin(), []);

  return (
    <View style={styles.form}>
      <Text role="heading" style={styles.title}>
        {strings('postProperty.success.assignee')}
      </Text>
      {assignee ? (
        <Fields propertyId={propertyId} assignee={assignee} onChange={onChange} />
      ) : (
        <FormPending hasFailed={hasFailed} retry={load} />
      )}
    </View>
  );
}

const tell = (title: unknown, kind?: 'success') =>
  showBanner({ title: failureText(title), kind, autoHide: true });

function Fields({ propertyId, assignee, onChange }: Props & { assignee: Assignee }) {
  /** What the back end has. */
  const [held, setHeld] = useState(assignee);
  const [isEditable, setIsEditable] = useState(false);
  const { send, busy } = useAnswer(updateAssigneeDetail.type, {
    ok({ status, message }, { payload }) {
      if (!status) return tell(message);
      setHeld(payload.data.bodyData);
      tell(strings('postProperty.success.assigneeSaved'), 'success');
    },
    failed: message => tell(message),
  });
  const form = useForm(
    namePhoneValidationSchema,
    ({ userName: fullName = '', phoneNumber = '' }): void => {
      if (isChanged) send({ data: { bodyData: { fullName, phoneNumber, propertyId } } });
      else tell(strings('postProperty.success.assignSameNumber'));
    },
    {
      busy,
      isStored: true,
      start: { userName: assignee.fullName ?? '', phoneNumber: assignee.phoneNumber ?? '' },
    },
  );
  const { userName = '', phoneNumber = '' } = form.values;
  const isChanged =
    userName.trim() !== (held.fullName ?? '').trim() || phoneNumber !== (held.phoneNumber ?? '');
  useEffect(() => onChange(isChanged), [onChange, isChanged]);
  return (
    <View>
      <MobileField
        // "Edit" makes it anew: Android gives no focus to a field that is only just becoming editable.
        key={String(isEditable)}
        autoFocus={isEditable}
        look="outlined"
        {...form.field('phoneNumber')}
        label={strings('login.phoneNumber')}
        editable={isEditable}
        end={
          isEditable ? null : (
            <Press
              look="link"
              text={strings('postProperty.form.edit')}
              onPress={() => setIsEditable(true)}
              style={styles.edit}
            />
          )
        }
        style={styles.field}
      />
      <NameField look="outlined" {...form.field('userName')} style={styles.field} />
      <Press
        look="soft"
        text={strings('postProperty.success.saveAssignee')}
        busy={busy}
        onPress={() => form.send()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  field: { marginBottom: 6 },
  edit: { paddingHorizontal: 0 },
});
