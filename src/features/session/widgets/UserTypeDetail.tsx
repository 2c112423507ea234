import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { mark } from '#/components/assets/shapes';
import { Press } from '#/components/buttons/Press';
import { Field } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { useForm } from '#/components/fields/useForm';
import { showBanner } from '#/components/notices/Banner';
import { showFailure } from '#/components/notices/outcomes';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { crNumberValidation } from '#/domain/people/rules';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { changeBrokerPersona, createUserProfile } from '../state/profile';
import { useLeftChange } from '../useLeftChange';

const RadioChecked = mark('ring', 'dot');

/**
 * The button and sheet with which a broker becomes a company broker. If the user is editing the form around the button
 * (`edited`), that form stays open.
 */
export function UserTypeChange({ edited }: { edited: boolean }) {
  const sheet = useRef<SheetHandle>(null);
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const title = strings('accountHome.changeUserType');
  // This component takes the response, because the user may close the sheet before it comes.
  const { busy, send } = useAnswer(changeBrokerPersona.type, {
    ok() {
      sheet.current?.close();
      showBanner({
        kind: 'success',
        title: strings('app.userTypeChangeInfo'),
        text: strings('accountHome.userTypeChangedSuccessfully'),
        autoHide: true,
      });
      if (edited) dispatch(createUserProfile());
      else navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });
    },
    failed: showFailure,
    left: useLeftChange(),
  });
  const open = () => sheet.current?.open();
  const save = (number: string) => {
    send({ data: { personaData: { number } } });
    trackEventName(events.MYPROFILE_REGASAVE_CLICKED, { Ownership_new: consts.COMP_BROKER });
  };
  return (
    <>
      <Press look="soft" text={title} onPress={open} style={styles.opener} />
      <Sheet ref={sheet} title={title} hasGrip={false}>
        <UserTypeDetail busy={busy} onSave={save} />
      </Sheet>
    </>
  );
}

function UserTypeDetail({ busy, onSave }: { busy: boolean; onSave: (crNumber: string) => void }) {
  const { field, send } = useForm<{ crNumberVal: string }>(
    crNumberValidation as never,
    ({ crNumberVal }) => onSave(crNumberVal),
    { start: { crNumberVal: '' }, busy },
  );
  return (
    <PageBody style={styles.body}>
      <View style={styles.choice}>
        <RadioChecked width={20} />
        <Text style={styles.type}>{strings('accountHome.textWithRadio')}</Text>
      </View>
      <Text style={styles.note}>{strings('accountHome.fieldMandatory')}</Text>
      <DigitsField
        {...field('crNumberVal')}
        onBlur={undefined}
        label={strings('accountHome.crNumber')}
        digits={10}
        contextMenuHidden
        onSubmitEditing={() => send()}
      />
      {flags.ZOZI_FIELD_VISIBLE ? (
        <Field label={strings('accountHome.zoziAdv')} latin contextMenuHidden error="" />
      ) : null}
      <Press look="filled" text={strings('accountHome.save')} busy={busy} onPress={() => send()} />
    </PageBody>
  );
}

const styles = StyleSheet.create({
  opener: { marginTop: 8 },
  body: { gap: 12, paddingTop: 4 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  type: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium() },
  note: { marginBottom: 8, lineHeight: 22, color: tone.quiet },
});
