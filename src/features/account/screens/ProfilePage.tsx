import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { NewHeader } from '#/components/headers/NewHeader';
import { Menu } from '#/components/lists/Menu';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isUserAbsherVerified, personOf } from '#/domain/people/people';
import { TouchPointListing } from '#/features/banners/widgets/TouchPointListing';
import { useProfileCounts } from '#/features/saved/useProfileCounts';
import { useUser } from '#/features/session/selectors';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { trackEventName } from '#/services/analytics';
import { remote } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useScreenTrail } from '#/services/screenTrail';
import { strings } from '#/services/texts';
import { dashboardOf, useRows } from '../entries';
import { useFreshProfile } from '../useFreshProfile';
import { Portrait } from '../widgets/Person';
import { ProfileProblem } from '../widgets/ProfileProblem';

/** The dashboard: who is signed in, and all that they have here. */
export function ProfilePage() {
  const navigation = useAppNavigation();
  const user = useUser();
  useScreenTrail(events.PP_PROFILE_SCREEN, previous => {
    trackEventName(events.SCREEN_NAVIGATION + consts.PROFILE, { screen_name: consts.PROFILE });
    const role = user?.role || user?.superUserDetails?.role || '';
    trackEventName(events.SCREEN_VIEW, {
      Previous_screen: previous,
      Screen_name: `${events.PP_PROFILE_SCREEN}/${consts.PROFILE}:${role}`,
    });
  });
  return (
    <Page style={styles.page}>
      <NewHeader
        title={strings('navigation.myDashboard')}
        handleBackNav
        end={
          <RoundButton
            source={ICONOGRAPHY.SETTING_MY}
            iconSize={14}
            label={strings('accountHome.title')}
            onPress={() => navigation.navigate(routes.ACCOUNT_HOME_PAGE_ROUTE)}
          />
        }
      />
      <SignedInOnly reason="signInTo.account">
        <Dashboard />
      </SignedInOnly>
    </Page>
  );
}

function Dashboard() {
  const user = useUser();
  const refresh = useFreshProfile({ forListing: true });
  const rows = useRows(useProfileCounts());
  const isKnown = isUserAbsherVerified(user);
  const entries = dashboardOf(user ?? {}, remote.getRemoteValueBoolean('is_post_property_enabled'));
  const { name } = personOf(user);
  return (
    <PageBody isLast style={styles.content}>
      <View style={styles.person}>
        <Portrait size={64} isVerified={isKnown} />
        <View style={styles.texts}>
          <Text style={styles.greeting}>
            {strings(isKnown ? 'userProfile.welcomeText2' : 'userProfile.welcomeText')}
          </Text>
          {name ? (
            <Text role="heading" numberOfLines={2} style={styles.name}>
              {name}
            </Text>
          ) : null}
        </View>
      </View>
      <ProfileProblem onRetry={refresh} />
      <Menu as="card" rows={rows(entries)} />
      <View style={styles.wide}>
        <TouchPointListing parentScreen={consts.PROFILE} />
      </View>
    </PageBody>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  content: { gap: 16 },
  wide: { marginHorizontal: -16 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  greeting: { ...fontSize.fontSizeRegular(), color: tone.quiet },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), color: tone.ink },
});
