import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import type { Way } from '#/domain/content/doors';
import { balanceText, withCurrency } from '#/domain/money/money';
import { fetchMyBookingList, selectBookings } from '#/features/reservations/state/bookings';
import { useIsSignedIn } from '#/features/session/selectors';
import { useWallet } from '#/features/wallet/state/walletState';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { strings, type TextKey } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { useWay } from '../useWay';
import { useLanguageRow } from '../widgets/HelpBlock';
import { ProfileWidget } from '../widgets/ProfileWidget';
import { VersionLine } from '../widgets/VersionLine';

type Entry = {
  title: TextKey;
  text?: TextKey;
  icon: string;
  way: Way;
  event?: [name: string, facts?: object];
  isNew?: boolean;
};

const AUCTIONS: readonly Entry[] = [
  {
    title: 'profileRevamp.auctioneWallet',
    icon: ICONOGRAPHY.EWALLET,
    way: ['wallet', {}],
    event: [events.SELVAR_WALLET_CLICKED],
    isNew: true,
  },
  {
    title: 'userProfile.register',
    text: 'userProfile.registerSub',
    icon: ICONOGRAPHY.AUCTIONREGISTERED,
    way: ['ownAuctions', {}],
    event: [events.PROFILE_REG_AUCTION],
  },
  {
    title: 'userProfile.interest',
    text: 'userProfile.interestSub',
    icon: ICONOGRAPHY.SHOWNINTEREST,
    way: ['ownAuctions', { onShownInterestPage: true }],
    event: [events.PROFILE_SHOWN_INTEREST],
  },
  {
    title: 'profileRevamp.followedAuctions',
    icon: ICONOGRAPHY.NOTIFICATION_BELL,
    way: ['ownAuctions', { isFollowedPage: true }],
    event: [routes.FOLLOWED_AUCTIONS_PAGE_ROUTE],
  },
];

const HOMES: readonly Entry[] = [
  {
    title: 'profileRevamp.myBookings',
    icon: ICONOGRAPHY.MY_BOOKING,
    way: ['bookings', {}],
    event: [events.PROFILE_MY_BOOKING, { [params.PLACEMENT]: consts.CTA_VIEWS }],
  },
  {
    title: 'userProfile.saved',
    text: 'userProfile.savedSub',
    icon: ICONOGRAPHY.SAVEDPROPERTIES,
    way: ['saved', {}],
  },
  {
    title: 'userProfile.activity',
    text: 'userProfile.activitySub',
    icon: ICONOGRAPHY.HISTORY,
    way: ['activity', {}],
  },
  {
    title: 'profileRevamp.requestYourProperty',
    text: 'profileRevamp.requestPropertySubHeading',
    icon: ICONOGRAPHY.DOC,
    way: [
      'requirements',
      {
        first: {
          entryPoint: consts.PROFILE_PAGE,
          source: consts.PROFILE_PAGE_CLICK,
          screenType: consts.PROFILE_PAGE,
        },
      },
    ],
  },
  { title: 'profileRevamp.myProperties', icon: ICONOGRAPHY.MYPROPERTIES, way: ['myListings', {}] },
  {
    title: 'userProfile.addSubUser',
    text: 'userProfile.addSubUserSub',
    icon: ICONOGRAPHY.ADDUSER,
    way: ['subUsers', {}],
  },
];

/** The More tab of builds that put the wallet first. */
export function WalletProfile() {
  const go = useWay();
  const language = useLanguageRow({ resetSearch: false });
  const hasWallet = useWallet('isWalletCreated');
  const available = useWallet('eWalletBalanceData');
  const balance = hasWallet && available !== undefined ? withCurrency(balanceText(available)) : undefined;
  const dispatch = useAppDispatch();
  const isSignedIn = useIsSignedIn();
  useOnFocus(() => {
    if (isSignedIn) dispatch(fetchMyBookingList({ param: { onlyCount: true } }));
  });
  const bookings = useApp(state => selectBookings(state).myBookingCount);
  const rowsOf = (entries: readonly Entry[]) =>
    entries.map(({ title, text, icon, way, event, isNew }) => ({
      id: title,
      icon,
      title: strings(title),
      text: way[0] === 'wallet' ? balance : text && strings(text),
      badge: isNew ? strings('EWallet.new') : (way[0] === 'bookings' && bookings) || null,
      onPress: () => {
        if (event) trackEventName(...event);
        go(way);
      },
    }));
  return (
    <View style={styles.page}>
      <ProfileWidget />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Menu rows={rowsOf(AUCTIONS)} />
        <Menu rows={rowsOf(HOMES)} />
        <Menu rows={[language]} />
        <VersionLine />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { gap: 16, padding: 16 },
});
