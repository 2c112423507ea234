import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import { contactNumber, footBar } from '#/domain/auction/bar';
import { getADPCommentParams } from '#/domain/auction/events';
import type { AuctionRecord } from '#/domain/auction/records';
import { useRegistration } from '#/features/auctionEntry/useRegistration';
import { auctionStarted, selectOpenAuction, useAuction } from '#/features/auctions/state/open';
import { AuctionBottomWrapperSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { useIsSignedIn } from '#/features/session/selectors';
import { useOnline } from '#/platform/life';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { makeCall, phoneOf } from '#/services/phone';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useTurn } from '../../useTurn';
import { FootBar } from './FootBar';

/** The bar at the foot of the open auction's page: its time, its price, and what the person can do. */
export function AuctionBottomLayout() {
  const auction = useAuction();
  const isOnline = useOnline();
  const isLoading = useIsLoading();
  if (!auction?.status) return isLoading || !isOnline ? <AuctionBottomWrapperSkeleton /> : null;
  const phone = isOnline && phoneOf(contactNumber(auction), auction.managedByDetails?.phoneNumberCountryCode);
  const Bar = BARS[auction.status];
  return (
    <View>
      {phone ? (
        <RoundButton
          look="disc"
          source={ICONOGRAPHY.CALL}
          label={strings('action.call')}
          size={56}
          iconSize={24}
          color={tone.white}
          onPress={() => makeCall(phone.dialled)}
          style={styles.call}
        />
      ) : null}
      {Bar ? <Bar auction={auction} /> : null}
    </View>
  );
}

type BarProps = { auction: AuctionRecord };
const useIsLoading = () => useApp(state => selectOpenAuction(state).isAuctionDataFetching);

function ABLLive({ auction }: BarProps) {
  const navigation = useAppNavigation();
  const isSignedIn = useIsSignedIn();
  const isBusy = useIsLoading();
  const bar = footBar(auction, { isSignedIn }, { hasEnded: useTurn(auction) });
  const bid = () => {
    trackEventName(events.AUCTION_PLACE_BID_CLICKED_EVENT, getADPCommentParams(auction, consts.ADP_PAGE));
    navigation.navigate(routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: auction.id });
  };
  return bar ? <FootBar bar={bar} pair={auction} isBusy={isBusy} onPress={bid} /> : null;
}

function ABLUpcoming({ auction }: BarProps) {
  const dispatch = useDispatch();
  const isSignedIn = useIsSignedIn();
  const isBusy = useIsLoading();
  const { begin, busy, sheet } = useRegistration();
  const { isZaruvaAuction, zaruvaAuctionInfo } = auction;
  // The government centre starts its auctions itself.
  useTurn(auction, () => {
    if (!isZaruvaAuction) dispatch(auctionStarted());
  });
  const bar = footBar(auction, { isSignedIn });
  const press = () => {
    if (bar?.button?.does !== 'register') return begin('notify');
    begin('registration');
    trackEventName(events.AUCTION_REGISTRATION_CLICK, {
      screen_type: isZaruvaAuction ? events.ZARUVA_ADP : events.SELVAR_ADP,
      Group_auction_id: zaruvaAuctionInfo?.auctionGroupId,
      Property_id: auction.propertyId,
      login_status: isSignedIn,
      Auction_name: auction.title,
      Property_location: auction.address,
      Seller_type: auction.sellerType,
      Auction_status: auction.status,
      auction_id: auction.id,
    });
  };
  return bar ? (
    <>
      <FootBar bar={bar} pair={auction} isBusy={isBusy} isWaiting={busy} onPress={press} />
      {sheet}
    </>
  ) : null;
}

function ABLClosed({ auction }: BarProps) {
  const bar = footBar(auction, { isSignedIn: false });
  return bar ? <FootBar bar={bar} pair={auction} /> : null;
}

const BARS: Record<string, ((props: BarProps) => ReactNode) | undefined> = {
  [consts.LIVE]: ABLLive,
  [consts.UPCOMING]: ABLUpcoming,
  [consts.PAST]: ABLClosed,
  [consts.CANCEL]: ABLClosed,
};

const styles = StyleSheet.create({
  // Half of the button lies over the bar: higher up, it would cover the link to the map on a small phone.
  call: {
    position: 'absolute',
    bottom: '100%',
    end: 16,
    zIndex: 1,
    marginBottom: -28,
    backgroundColor: tone.accent,
    boxShadow: '0 8px 24px #161A3340',
  },
});
