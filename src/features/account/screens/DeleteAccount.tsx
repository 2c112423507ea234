import { CommonActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { Field } from '#/components/fields/Field';
import { InternationalHeader } from '#/components/headers/InternationalHeader';
import { showBanner } from '#/components/notices/Banner';
import { failureText } from '#/components/notices/outcomes';
import { Page, PageBody } from '#/components/pages/Page';
import { Sending } from '#/components/pages/Sending';
import { AskSheet } from '#/components/sheets/AskSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { startOver } from '#/features/search/state/copies';
import { forgetPerson } from '#/features/session/session';
import { deleteUserAccount } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';

const WHAT_FOLLOWS = [
  'accountHome.disclaimer0',
  'accountHome.disclaimer1',
  'accountHome.disclaimer2',
  'accountHome.disclaimer3',
] as const;

/** Asks for a reason, has the user confirm in a sheet, then deletes the account. The back end ends its session by itself. */
export function DeleteAccount() {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const sheet = useRef<SheetHandle>(null);
  const [reason, setReason] = useState('');
  useScreenTrail(events.DELETE_ACCOUNT, previous =>
    trackEventName(events.PP_DELETE_SCREEN_REACHED, {
      Previous_screen: previous,
      Screen_name: events.DELETE_ACCOUNT,
    }),
  );

  const tell = (title: string, kind: 'success' | 'problem') =>
    showBanner({ title, kind, autoHide: true, hideOnPress: true });
  const ok = () => {
    tell(strings('accountHome.deleteSuccess'), 'success');
    forgetPerson(store, events.FINAL_DELETE_ACCOUNT_CLICKED);
    startOver().forEach(store.dispatch);
    // Home takes the place of the account's pages.
    navigation.dispatch(state => {
      const pages = [...state.routes.slice(0, 1), { name: routes.HOME_PAGE_ROUTE }];
      return CommonActions.reset({ ...state, index: 1, routes: pages });
    });
  };
  const failed = (problem: unknown) => tell(failureText(problem), 'problem');
  const { busy, send } = useAnswer(deleteUserAccount.type, {
    ok,
    failed,
    left: ({ end, error }) => (end === 'ok' ? ok() : failed(error)),
  });
  const deleteNow = () => {
    sheet.current?.close();
    send({ data: { deleteData: { reason } } });
  };

  return (
    <Page>
      <InternationalHeader headerText={strings('accountHome.accountDelete')} isHeaderTextInCenter />
      <PageBody isLast style={styles.content}>
        <Field
          label={strings('accountHome.reasonForDeleting')}
          placeholder={strings('accountHome.enterYourReason')}
          multiline
          numberOfLines={5}
          value={reason}
          onChangeText={setReason}
        />
        <View style={styles.buttons}>
          <Press
            look="plain"
            text={strings('app.cancel')}
            style={styles.button}
            onPress={() => {
              navigation.goBack();
              trackEventName(events.MYPROFILE_USERCANCEL_CLICKED);
            }}
          />
          <Press
            look="danger"
            text={strings('subUser.delete')}
            disabled={!reason.trim()}
            style={styles.button}
            onPress={() => {
              sheet.current?.open();
              trackEventName(events.R_DELETE_ACCOUNT_CLICKED, { reason });
            }}
          />
        </View>
      </PageBody>
      <AskSheet
        ref={sheet}
        title={strings('accountHome.accountDelete')}
        hasGrip={false}
        buttons={[{ text: strings('accountHome.gotIt'), look: 'danger', onPress: deleteNow }]}
      >
        {WHAT_FOLLOWS.map(line => (
          <Text key={line} style={styles.line}>
            {strings(line)}
          </Text>
        ))}
      </AskSheet>
      <Sending isOn={busy} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  line: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.slate },
});
