import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { NewHeader } from '#/components/headers/NewHeader';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { personOf } from '#/domain/people/people';
import { selectSearch } from '#/features/search/selectors';
import { type LastView, updateLastView, VIEWS } from '#/features/search/state/view';
import { selectSession, useIsSignedIn } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { type PlainRoute, routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useFreshProfile } from '../useFreshProfile';
import { useSignOutRow } from '../useSignOutRow';
import { ProfileProblem } from '../widgets/ProfileProblem';
import { Invitation } from '../widgets/ProfileWidget';

/** The person's own page: what is known of them, how they like the app, and the ways out. */
export function AccountHomePage() {
  const isSignedIn = useIsSignedIn();
  return (
    <View style={styles.page}>
      <NewHeader title={strings('accountHome.title')} handleBackNav />
      <ScrollView contentContainerStyle={styles.content}>
        {isSignedIn ? (
          <Account />
        ) : (
          <View style={styles.card}>
            <Invitation />
          </View>
        )}
      </ScrollView>
    </View>
  );
}

function Account() {
  const navigation = useAppNavigation();
  const signOut = useSignOutRow();
  const user = useApp(state => selectSession(state).loginObject);
  const lastView = useApp(state => selectSearch(state).lastView);

  const refresh = useFreshProfile();

  const edit = () =>
    navigation.navigate(routes.SIGNIN_SIGNUP_ROUTE, { screen: routes.EDIT_ACCOUNT_PAGE_ROUTE });
  const open = (route: PlainRoute) => () => navigation.navigate(route);
  const { name, phone } = personOf(user);
  return (
    <>
      <ProfileProblem onRetry={refresh} />
      <View style={styles.card}>
        <View style={styles.head}>
          <Text role="heading" style={styles.title}>
            {strings('accountHome.info')}
          </Text>
          <Press look="link" text={strings('accountHome.edit')} onPress={edit} style={styles.edit} />
        </View>
        <Facts
          rows={[
            { label: strings('accountHome.name'), value: name || strings('accountHome.notAdded') },
            { label: strings('accountHome.phone'), value: leftToRight(phone) },
            { label: strings('accountHome.email'), value: user?.email || strings('accountHome.notAdded') },
            { label: strings('accountHome.userType'), value: user?.role },
          ]}
        />
      </View>
      <ViewChoice chosen={lastView ?? consts.LIST_VIEW_MOBILE} />
      <Menu
        rows={[
          {
            id: 'dashboard',
            icon: ICONOGRAPHY.DASHBOARD,
            title: strings('navigation.myDashboard'),
            onPress: open(routes.PROFILE_PAGE_SCREEN),
          },
          {
            id: 'settings',
            icon: ICONOGRAPHY.SETTING_MY,
            title: strings('accountHome.accountSettings'),
            onPress: open(routes.ACCOUNT_SETTING_PAGE_ROUTE),
          },
          signOut,
        ]}
      />
    </>
  );
}

const LOOKS = {
  [consts.LIST_VIEW_MOBILE]: { text: 'accountHome.listView', event: events.MYPROFILE_LISTVIEW_CLICKED },
  [consts.MAP_VIEW_MOBILE]: { text: 'accountHome.mapView', event: events.MYPROFILE_MAPVIEW_CLICKED },
} as const;

/** Whether homes show as a list or on the map. */
function ViewChoice({ chosen }: { chosen: LastView }) {
  const dispatch = useAppDispatch();
  const switchView = (lastView: LastView) => {
    trackEventName(LOOKS[lastView].event);
    dispatch(updateLastView({ lastView }));
  };
  const label = strings('accountHome.resultsView');
  return (
    <View style={styles.choice}>
      <Text style={styles.title}>{label}</Text>
      <Chips
        look="bar"
        label={label}
        options={VIEWS.map(id => ({ id, text: strings(LOOKS[id].text) }))}
        chosen={chosen}
        onChoose={({ id }) => switchView(id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { gap: 16, padding: 16, paddingBottom: device.insets.bottom + 16 },
  card: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  choice: { gap: 12, paddingVertical: 8 },
  edit: { minHeight: 32, paddingHorizontal: 0 },
});
