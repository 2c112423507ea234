import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { NewHeader } from '#/components/headers/NewHeader';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Way } from '#/domain/content/doors';
import { selectProfile, selectSession, useIsSignedIn } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { copy } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { makeCall } from '#/services/phone';
import type { ScreenProps } from '#/services/screens';
import { strings, type TextKey } from '#/services/texts';
import { SUPPORT_PHONE } from '#/services/texts/support';
import { useApp } from '#/state/actions';
import { useFreshProfile } from '../useFreshProfile';
import { useSignOutRow } from '../useSignOutRow';
import { useWay } from '../useWay';
import { useLanguageRow } from '../widgets/HelpBlock';
import { Person } from '../widgets/Person';
import { Invitation } from '../widgets/ProfileWidget';
import { VersionLine } from '../widgets/VersionLine';

declare module '#/services/names/routes' {
  interface RouteParams {
    NEW_MORE_PROFILE: { showSYR?: boolean } | undefined;
  }
}

type Tile = { title: TextKey; icon: string; way: Way; event: string };

const OWN: readonly Tile[] = [
  {
    title: 'navigation.myDashboard',
    icon: ICONOGRAPHY.DASHBOARD,
    way: ['dashboard', {}],
    event: events.MORE_OPTION_MY_DASHBOARD_EVENT,
  },
  {
    title: 'navigation.myAccount',
    icon: ICONOGRAPHY.SETTING_MY,
    way: ['account', {}],
    event: events.MORE_OPTION_MY_ACCOUNT_EVENT,
  },
  {
    title: 'profileRevamp.myProperties',
    icon: ICONOGRAPHY.HOME_OUTLINE,
    way: ['myListings', {}],
    event: events.MORE_OPTION_MY_PROPERTIES_EVENT,
  },
  {
    title: 'savedItems.title',
    icon: ICONOGRAPHY.HEART,
    way: ['saved', { params: { previousScreen: consts.MORE } }],
    event: events.MORE_OPTION_SAVE_ITEMS_EVENT,
  },
  {
    title: 'profileRevamp.auctioneWallet',
    icon: ICONOGRAPHY.EWALLET,
    way: ['wallet', {}],
    event: events.MORE_OPTION_INTRO_EWALLET,
  },
];

const SUPPORT: readonly { title: TextKey; kind: string }[] = [
  { title: 'login.forAuction', kind: params.AUCTION },
  { title: 'login.otherEnquires', kind: params.OTHER_ENQUIRIES },
];

/** The More page in short, for those who are led to it. */
export function MoreInfo({ route }: ScreenProps<'NEW_MORE_PROFILE'>) {
  const go = useWay();
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);

  useFreshProfile({ forListing: true });

  const call = (kind: string) => {
    copy(SUPPORT_PHONE);
    makeCall(SUPPORT_PHONE);
    trackEventName(events.MORE_OPTION_SUPPORT_EVENT, {
      [params.SUPPORT_CLICKED]: kind,
      mobile_no: SUPPORT_PHONE,
    });
  };
  const language = useLanguageRow({ resetSearch: false });
  const signOut = useSignOutRow();

  return (
    <View style={styles.page}>
      <NewHeader
        title={strings('navigation.more')}
        handleBackNav
        handleEvents={() => trackEventName(events.MORE_BACK_CLICKED)}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.card}>{isLoginDone ? <Person /> : <Invitation />}</View>
        {isLoginDone ? (
          <Menu
            as="tile"
            rows={OWN.map(({ title, icon, way, event }) => ({
              id: title,
              icon,
              title: strings(title),
              onPress: () => go(way, event),
            }))}
          />
        ) : null}
        {route?.params?.showSYR ? <Requirements /> : null}
        <Text role="heading" style={styles.title}>
          {strings('login.services')}
        </Text>
        <Menu
          rows={[
            {
              id: 'auctions',
              icon: ICONOGRAPHY.AUCTION_OUTLINE,
              title: strings('navigation.auction'),
              badge: strings('login.new'),
              onPress: () => go(['auctions', {}], events.MORE_OPTION_AUCTION_EVENT),
            },
          ]}
        />
        <Text role="heading" style={styles.title}>
          {strings('login.support')}
        </Text>
        <Menu
          rows={SUPPORT.map(({ title, kind }) => ({
            id: kind,
            icon: ICONOGRAPHY.CALL_OUTLINE,
            title: strings(title),
            text: `${leftToRight(SUPPORT_PHONE)}\n${strings('auction.auctionTime')}`,
            onPress: () => call(kind),
          }))}
        />
        <Menu rows={isLoginDone ? [language, signOut] : [language]} />
        <VersionLine />
      </ScrollView>
    </View>
  );
}

/** One's own requirements, or the way to a first one. */
function Requirements() {
  const go = useWay();
  const isSignedIn = useIsSignedIn();
  const held = useApp(state => selectProfile(state).myRequirementsMoreInfoData);
  const hasSome = isSignedIn && held?.length !== 0;
  return (
    <Menu
      as="card"
      rows={[
        {
          id: 'requirements',
          icon: ICONOGRAPHY.DOC,
          title: strings(hasSome ? 'MyRequirement.header' : 'profileRevamp.requestYourProperty'),
          text: strings(hasSome ? 'MyRequirement.subtxt' : 'profileRevamp.requestPropertySubHeading'),
          onPress: () =>
            go(['requirements', { first: { entryPoint: consts.PROFILE_PAGE } }], events.SYR_PROFILE_MY_REQ),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { gap: 16, padding: 16, paddingBottom: device.insets.bottom + 32 },
  card: {
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), marginTop: 8, color: tone.ink },
});
