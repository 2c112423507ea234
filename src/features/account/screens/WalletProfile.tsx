import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Menu } from '#/components/lists/Menu';
import { tone } from '#/components/theme/colors';
import { balanceText, withCurrency } from '#/domain/money/money';
import { TouchPointListing } from '#/features/banners/widgets/TouchPointListing';
import { fetchMyBookingList, selectBookings } from '#/features/reservations/state/bookings';
import { useProfileCounts } from '#/features/saved/useProfileCounts';
import { useIsSignedIn } from '#/features/session/selectors';
import { useWallet } from '#/features/wallet/state/walletState';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';
import { type Entry, SHARED_ENTRIES, useRows } from '../entries';
import { useLanguageRow } from '../widgets/HelpBlock';
import { ProfileWidget } from '../widgets/ProfileWidget';
import { VersionLine } from '../widgets/VersionLine';

const WALLET: Entry = {
  title: 'profileRevamp.auctioneWallet',
  icon: ICONOGRAPHY.EWALLET,
  way: ['wallet', {}],
  event: [events.SELVAR_WALLET_CLICKED],
};

const AUCTIONS: readonly Entry[] = [
  { ...SHARED_ENTRIES.registered, event: [events.PROFILE_REG_AUCTION] },
  { ...SHARED_ENTRIES.interest, event: [events.PROFILE_SHOWN_INTEREST] },
  {
    title: 'profileRevamp.followedAuctions',
    icon: ICONOGRAPHY.NOTIFICATION_BELL,
    way: ['ownAuctions', { isFollowedPage: true }],
    count: 'followed',
    event: [routes.FOLLOWED_AUCTIONS_PAGE_ROUTE],
  },
];

const HOMES: readonly Entry[] = [
  {
    title: 'profileRevamp.myBookings',
    icon: ICONOGRAPHY.MY_BOOKING,
    way: ['bookings', {}],
    count: 'bookings',
    event: [events.PROFILE_MY_BOOKING, { [params.PLACEMENT]: consts.CTA_VIEWS }],
  },
  SHARED_ENTRIES.saved,
  SHARED_ENTRIES.activity,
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
  SHARED_ENTRIES.listings,
  SHARED_ENTRIES.subUsers,
];

/** The More tab of builds that put the wallet first. */
export function WalletProfile() {
  const dispatch = useAppDispatch();
  const language = useLanguageRow({ resetSearch: false });
  const hasWallet = useWallet('isWalletCreated');
  const available = useWallet('eWalletBalanceData');
  const balance = hasWallet && available !== undefined ? withCurrency(balanceText(available)) : undefined;
  const isSignedIn = useIsSignedIn();
  useOnFocus(() => {
    if (isSignedIn) dispatch(fetchMyBookingList({ param: { onlyCount: true } }));
  });
  const count = useApp(state => selectBookings(state).myBookingCount);
  const bookings = isSignedIn ? count : undefined;
  const rows = useRows({ ...useProfileCounts(), bookings });
  const wallet = rows([WALLET]).map(row => ({ ...row, text: balance, badge: strings('EWallet.new') }));
  return (
    <View style={styles.page}>
      <ProfileWidget />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Menu rows={[...wallet, ...rows(AUCTIONS)]} />
        <Menu rows={rows(HOMES)} />
        <View style={styles.wide}>
          <TouchPointListing parentScreen={consts.MORE} />
        </View>
        <Menu rows={[language]} />
        <VersionLine />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.page },
  content: { gap: 16, padding: 16 },
  wide: { marginHorizontal: -16 },
});
