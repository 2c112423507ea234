import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Avatar } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { useSteady } from '#/components/choices/useSteady';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { Menu } from '#/components/lists/Menu';
import { Loader } from '#/components/notices/Loader';
import { isSignOut } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { handleInviteSubUser } from '../state/changes';
import { fetchSubUsers, keyOf, PAGE_SIZE, type SubUser } from '../state/list';
import { useInvitationActions } from '../useInvitationActions';
import { BusinessAppNotice } from '../widgets/BusinessAppNotice';
import { EnterSubUser } from '../widgets/EnterSubUser';
import { SubUserListSkeleton } from '../widgets/placeholders';
import { SubUserListCard } from '../widgets/SubUserListCard';

function useSubUserPages() {
  const dispatch = useAppDispatch();
  const list = useApp(state => state.subUserReducer);
  const busy = list.isFetching || list.isPaginating;
  const { more, restart: refresh } = usePages({
    held: list.subUserListData.length,
    size: PAGE_SIZE,
    busy,
    ended: list.isPageFinished,
    query: '',
    // The focus asks.
    isAnswered: true,
    load: page => dispatch(fetchSubUsers(page, true)),
  });
  useOnFocus(refresh);
  return {
    rows: list.subUserListData,
    busy,
    failed: list.subUserListFail,
    ended: list.isPageFinished,
    restart: () => dispatch(fetchSubUsers(0)),
    more,
  };
}

/** An account's sub-users and open invitations. */
export function SubUserActivityPage() {
  useScreenTrail(events.SUBUSER_SCREEN, previous => {
    trackEventName(events.MYPROFILE_ADDSUBUSER_REACHED, {
      Previous_screen: previous,
      Screen_name: events.SUBUSER_SCREEN,
    });
    trackEventName(events.ADD_MANAGE_SUBUSER_EVENT, { screen_name: consts.PROFILE });
  });
  return (
    <Page>
      <NewHeader title={strings('subUser.headerText')} handleBackNav />
      <SignedInOnly reason="signInTo.subUsers">
        <SubUsers />
      </SignedInOnly>
    </Page>
  );
}

function SubUsers() {
  const navigation = useAppNavigation();
  const inviteSheet = useRef<SheetHandle>(null);
  const menu = useRef<SheetHandle>(null);
  const [invitation, setInvitation] = useState<SubUser>({});
  const pages = useSubUserPages();
  const actions = useInvitationActions({ reload: pages.restart, closeMenu: () => menu.current?.close() });
  // Reloads the list after an invitation, even if the user has closed the sheet before the response.
  const invited = useAnswer(handleInviteSubUser.type, {
    ok({ status }) {
      if (status) pages.restart();
    },
    failed(error) {
      if (!isSignOut(error)) pages.restart();
    },
  });

  const invite = {
    text: strings('subUser.inviteSubuser'),
    onPress() {
      trackEventName(events.ADD_SUBUSER_EVENT, { screen_name: consts.ADD_MANAGE_SUB_USER_PAGE });
      inviteSheet.current?.open();
      trackEventName(events.MYPROFILE_INVITESUBUSER_CLICKED);
    },
  };
  const open = useSteady((userDetail: SubUser) =>
    navigation.navigate(routes.SUB_USER_DETAIL_PAGE_ROUTE, { userDetail }),
  );
  const openMenu = useSteady((row: SubUser) => {
    setInvitation(row);
    menu.current?.open();
  });

  return (
    <>
      <BusinessAppNotice />
      <ListPage
        testID="subUserList"
        pages={pages}
        rowHeight={76}
        gap={0}
        contentStyle={styles.list}
        keyOf={keyOf}
        draw={(item, index) => <SubUserListCard item={item} index={index} onOpen={open} onMenu={openMenu} />}
        loading={<SubUserListSkeleton />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={<Avatar />}
            title={strings('subUser.no_message')}
            buttons={[invite]}
          />
        }
      />
      {pages.rows.length ? (
        <PageFoot>
          <Press look="filled" {...invite} />
        </PageFoot>
      ) : null}
      <Sheet ref={inviteSheet} label={strings('subUser.inviteSubuser')}>
        <EnterSubUser onSend={invited.expect} onClose={() => inviteSheet.current?.close()} />
      </Sheet>
      <Sheet ref={menu} title={invitation.fullName || strings('subUser.pending')}>
        <Menu rows={actions.rowsFor(invitation)} style={styles.menu} />
      </Sheet>
      <Loader isLoading={actions.busy} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 0 },
  menu: { margin: 16, marginTop: 0 },
});
