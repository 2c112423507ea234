import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { NewHeader } from '#/components/headers/NewHeader';
import { showBanner } from '#/components/notices/Banner';
import { showFailure, whenFailed } from '#/components/notices/outcomes';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { Answer } from '#/state/answersSlice';
import { codeOf, shownCode } from '../phone';
import { deleteSubUser, manageSubUser, type Reply } from '../state/changes';
import { fetchSubUsers, type SubUser } from '../state/list';
import { SubUserForm, type SubUserValues } from '../widgets/SubUserForm';

/** One accepted sub-user, to rename or delete. */
export function SubUserDetailPage({ route }: ScreenProps<'SUB_USER_DETAIL_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const subUser = route?.params?.userDetail;
  useScreenTrail(events.SUBUSER_INFO, previous =>
    trackEventName(routes.SUB_USER_ACTIVITY_PAGE_ROUTE, {
      Previous_screen: previous,
      Screen_name: events.SUBUSER_INFO,
    }),
  );
  const id = subUser?.id;
  const start = useEffectEvent(() => {
    // A reload in the browser loses the sub-user; the list still has them.
    if (id == null) navigation.replace(routes.SUB_USER_ACTIVITY_PAGE_ROUTE);
  });
  useEffect(() => start(), []);
  if (!subUser || id == null) return null;
  return (
    <Page>
      <NewHeader title={strings('subUser.subuserInformation')} handleBackNav />
      <Details
        subUser={subUser}
        id={id}
        onChanged={() => navigation.navigate(routes.SUB_USER_ACTIVITY_PAGE_ROUTE)}
      />
    </Page>
  );
}

const isFilled = (data: unknown) =>
  Boolean(data) && (typeof data !== 'object' || Object.keys(data as object).length > 0);

function Details({ subUser, id, onChanged }: { subUser: SubUser; id: number; onChanged: () => void }) {
  const sheet = useRef<SheetHandle>(null);
  const dispatch = useAppDispatch();
  const reload = () => dispatch(fetchSubUsers(0));
  const updated = ({ status, data, message }: Reply, then = onChanged) => {
    if (!(status && isFilled(data) && message)) return showFailure(message);
    showBanner({ title: strings('subUser.update_message'), kind: 'success', autoHide: true });
    then();
  };
  const removed = ({ status, message }: Reply, then = onChanged) => {
    if (!status) return showFailure(message);
    showBanner({ title: strings('subUser.delete_message'), autoHide: true });
    then();
  };
  /** If the user has left before the response, tells them the outcome and reloads the outdated list. */
  const whenLeft =
    (tell: typeof updated) =>
    ({ end, body, error }: Answer) =>
      end === 'ok' ? tell(body as Reply, reload) : whenFailed(reload)(error);
  const update = useAnswer(manageSubUser.type, {
    ok: reply => updated(reply),
    failed: showFailure,
    left: whenLeft(updated),
  });
  const removal = useAnswer(deleteSubUser.type, {
    ok: reply => removed(reply),
    failed: showFailure,
    left: whenLeft(removed),
  });

  const edit = () => {
    sheet.current?.open();
    trackEventName(events.MYPROFILE_SUBUSEREDIT_CLICKED);
  };
  const save = ({ userName: fullName }: SubUserValues) => {
    const { phoneNumber } = subUser;
    update.send({
      data: { userData: { id, fullName, phoneNumberCountryCode: codeOf(subUser), phoneNumber } },
    });
    trackEventName(events.MYPROFILE_UPDATESUBUSER_CLICKED);
  };
  const confirmRemoval = () => {
    ask(strings('subUser.deleteUser'), strings('subUser.alert_message'), [
      { text: strings('app.cancel'), style: 'cancel' },
      {
        text: strings('subUser.delete'),
        style: 'destructive',
        onPress: () => removal.send({ data: { id } }),
      },
    ]);
    trackEventName(events.MYPROFILE_SUBUSERDELETE_CLICKED);
  };

  return (
    <>
      <PageBody style={styles.body}>
        <View style={styles.person}>
          <Avatar />
          <Text style={styles.name}>{subUser.fullName}</Text>
        </View>
        <View style={styles.bar}>
          <Text role="heading" style={styles.heading}>
            {strings('subUser.userInformation')}
          </Text>
          <Touch onPress={edit} style={styles.edit}>
            <Text style={styles.link}>{strings('accountHome.edit')}</Text>
          </Touch>
        </View>
        <Facts
          rows={[
            { label: strings('subUser.full_name'), value: subUser.fullName },
            {
              label: strings('subUser.phone_number'),
              value: leftToRight(`(${shownCode(subUser)}) ${subUser.phoneNumber ?? ''}`),
            },
          ]}
        />
      </PageBody>
      <PageFoot>
        <Press
          look="danger"
          text={strings('subUser.deleteUser')}
          busy={removal.busy}
          onPress={confirmRemoval}
        />
      </PageFoot>
      {/* The sheet stays open until the server has agreed, so a failure loses nothing that was typed. */}
      <Sheet ref={sheet} title={strings('subUser.editUser')}>
        <SubUserForm subUser={subUser} busy={update.busy} onSubmit={save} />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8 },
  person: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), textAlign: 'center', color: tone.ink },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  edit: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  link: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.accent },
});
