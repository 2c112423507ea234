import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { isForGood } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { getBidPlaceButtonText } from '#/domain/auction/bar';
import { bidCost, commissionRate, currentPrice, perSqm } from '#/domain/auction/bids';
import { getADPCommentParams } from '#/domain/auction/events';
import { isLeading } from '#/domain/auction/news';
import { type AuctionNumber, type AuctionRecord, recordIds } from '#/domain/auction/records';
import { priceText } from '#/domain/money/money';
import { useRegistration } from '#/features/auctionEntry/useRegistration';
import {
  auctionOpened,
  getAuctionBiddingPanelData,
  getAuctionDetails,
  selectAuction,
  selectOpenAuction,
} from '#/features/auctions/state/open';
import { useServerTime } from '#/features/auctions/useAuctionClock';
import { useScreenAwake } from '#/features/auctions/useScreenAwake';
import { noticeOf } from '#/features/auctions/widgets/AttentionSheet';
import { AuctionHome } from '#/features/auctions/widgets/AuctionHome';
import { CountdownComponent } from '#/features/auctions/widgets/CountdownComponent';
import { AuctionBidPlaceSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { BidHistorySheet } from '#/features/auctions/widgets/history/BidHistorySheet';
import { auctionMoment } from '#/features/auctions/widgets/toasts/useBidNews';
import { useUser } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { tagUxScreenName, trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import type { Page as OpenPage } from '#/services/stack';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { useAuctionRoom } from '../useAuctionRoom';
import { AuctionBidPlaceButton } from '../widgets/bid/AuctionBidPlaceButton';
import { BidConfirmation } from '../widgets/bid/BidConfirmation';
import { BidPriceCircle } from '../widgets/bid/BidPriceCircle';
import { useBidding } from '../widgets/bid/useBidding';
import { type PlaceBid, usePlaceBid } from '../widgets/bid/usePlaceBid';
import { CutOff } from '../widgets/CutOff';
import { MissedEnding } from '../widgets/Ending';

/**
 * The auction's page usually lies beneath this one, loads the auction and follows its room. This page loads the auction
 * if it is missing, as after a sign-out, and follows the room if it was opened alone, as after a reload in the browser.
 */
function useHeldAuction(auctionId?: AuctionNumber) {
  const dispatch = useDispatch();
  // If the auction's page lies beneath, that page has begun the subject.
  const { key, subject = key } = useRoute() as OpenPage;
  const isAlone = subject === key;
  const isUnknown = useApp(state => selectOpenAuction(state).auctionApiCallStatusFailed);
  const auction = useApp(selectAuction);
  const [isGone, setIsGone] = useState(false);
  const failed = (_error: unknown, _asked: unknown, status?: number) => setIsGone(isForGood(status));
  const panel = useAnswer(getAuctionBiddingPanelData.type, { failed });
  // The bidding id comes last, so nobody bids before the app knows the group and whether the seller edits the auction.
  const details = useAnswer(getAuctionDetails.type, { ok: (_, { payload }) => panel.send(payload), failed });
  const ask = useEffectEvent((auctionId: AuctionNumber) => {
    dispatch(auctionOpened({ auctionId }));
    details.send({ auctionId });
  });
  const isMissing = !auction?.auctionId;
  // The record that the server gave to a guest doesn't say that the user is registered.
  const person = useUser()?.id;
  const toldTo = useRef(person);
  useEffect(() => {
    const isOthers = person !== undefined && person !== toldTo.current;
    toldTo.current = person;
    if ((isMissing || isOthers) && auctionId) ask(auctionId);
  }, [isMissing, person, auctionId]);
  const load = () => {
    if (auctionId) ask(auctionId);
  };
  const { bidding, group } = recordIds(auction ?? {});
  useAuctionRoom({
    auctionId,
    ...(isAlone && { biddingId: bidding, groupId: group }),
    onMissed: load,
    onChanged: load,
    onClosed: load,
    onWithdrawn: load,
  });
  return {
    auction,
    isUnknown,
    isBusy: details.busy || panel.busy,
    retry: auctionId && !isUnknown && !isGone && load,
  };
}

/** The screen on which a person bids in the open auction. */
export function AuctionDetailBidPlace({ route }: ScreenProps<'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  const auctionId = route?.params?.auctionId;
  const { auction, isUnknown, isBusy, retry } = useHeldAuction(auctionId);
  const placing = usePlaceBid(auction?.auctionId);
  useServerTime();
  useOnFocus(() => tagUxScreenName('Place Bid Screen'));
  useScreenAwake();

  const openAll = () =>
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.AUCTION_LIST_PAGE_ROUTE });
  const close = () => {
    trackEventName(events.AUCTION_PLACE_BID_CLOSED, getADPCommentParams(auction), {
      region_name: auction?.property?.propertyInfo?.propertyRegion,
    });
    if (navigation.canGoBack()) navigation.goBack();
    else openAll();
  };
  const isOver = auction?.status === consts.PAST || auction?.status === consts.CANCEL;
  const canRetry = retry && !isOver;
  return (
    <Page>
      {auction?.auctionId && isOver ? (
        <MissedEnding auctionId={auction.auctionId} onDone={close} />
      ) : auction && !isUnknown && noticeOf(auction) ? (
        <OutcomePage
          tone="problem"
          title={strings('auction.auctionUpdateInProgress')}
          lines={[strings('auction.editRejectFollowmessage')]}
          buttons={[{ text: strings('auctionBid.allAuctions'), onPress: openAll }]}
        />
      ) : auction?.auctionId && !isUnknown ? (
        <Bidding auction={auction} placing={placing} />
      ) : isBusy ? (
        <AuctionBidPlaceSkeleton />
      ) : (
        <OutcomePage
          tone="problem"
          title={strings(
            canRetry ? 'app.somethingWentWrong' : auctionId ? 'zaruva.assetMissing' : 'auctionBid.lost',
          )}
          lines={[!auctionId && strings('auctionBid.lostHint')]}
          buttons={[canRetry ? again(retry) : { text: strings('auctionBid.allAuctions'), onPress: openAll }]}
        />
      )}
      <RoundButton
        look="disc"
        source={ICONOGRAPHY.CLOSE}
        // A user who left before the server's answer would not learn whether their bid stands.
        onPress={placing.isSending ? undefined : close}
        style={styles.close}
      />
    </Page>
  );
}

function Bidding({ auction, placing }: { auction: AuctionRecord; placing: PlaceBid }) {
  const me = useUser();
  const history = useRef<SheetHandle>(null);
  const isHighestBidUser = useApp(state => isLeading(auctionMoment(state), me));
  const bidder = useApp(state => auctionMoment(state).topBid);
  const bidding = useBidding(auction, placing, isHighestBidUser);
  const registration = useRegistration({ ready: bidding.ask });
  const { amount, isStepped, least, increment, isOpening, canBid, step } = bidding;

  const current = bidCost(auction, currentPrice(auction));
  const cost = bidCost(auction, amount);
  const each = perSqm(amount, auction.landArea);
  const exact = (value: number) => priceText(value.toFixed(2));
  return (
    <>
      <PageBody style={styles.body}>
        <View style={styles.panel}>
          <AuctionHome auction={auction} style={styles.home} />
          {/* The price and the time stay in view below the toasts. */}
          <BidPriceCircle
            auction={auction}
            bidder={Number(bidder?.amount) === auction.highestBid ? bidder?.userId : undefined}
            isMine={isHighestBidUser}
          />
          <CountdownComponent
            pair={auction}
            preText={strings('auctionBid.auctionEndingIn')}
            atZero={strings('auctionBid.auctionEnding')}
            textStyle={styles.time}
            digitStyle={styles.digits}
          />
          <Text style={[styles.quiet, styles.centred]}>
            {strings('auctionBid.fullCost', {
              amount: exact(current.total),
              commission: exact(current.commission),
            })}
          </Text>
          {auction.auctionId ? (
            <>
              <Press text={strings('zaruva.bidActivity')} onPress={() => history.current?.open()} />
              <BidHistorySheet
                ref={history}
                auctionId={auction.auctionId}
                status={auction.status}
                auction={auction}
              />
            </>
          ) : null}
        </View>
        <View style={styles.costs}>
          <Text role="heading" style={styles.title}>
            {strings('auctionBid.yourBid')}
          </Text>
          <Facts
            rows={[
              { label: strings('auctionBid.pricePerSqm'), value: each && exact(each) },
              { label: strings('auctionBid.commissionCapital'), value: exact(cost.commission) },
              { label: strings('auctionBid.totalCost'), value: exact(cost.total) },
            ]}
          />
          <Text style={styles.quiet}>
            {strings('auctionBid.taxNote', { vat: auction.vatBidder ?? 0, rate: commissionRate(auction) })}
          </Text>
        </View>
      </PageBody>
      <PageFoot>
        <CutOff />
        {isOpening || increment ? (
          <Text style={[styles.quiet, styles.centred]}>
            {isOpening
              ? strings('auctionBid.openingBid')
              : strings('auctionBid.increment', { amount: priceText(increment) })}
          </Text>
        ) : null}
        <AuctionBidPlaceButton
          price={amount}
          isStepped={isStepped}
          increment={increment}
          disableDec={isOpening || !canBid || amount <= least}
          disableInc={isOpening || !canBid}
          onStep={step}
          text={getBidPlaceButtonText(auction)}
          disabled={!canBid}
          busy={placing.busy || registration.busy}
          onBidBtnPress={() => registration.begin('bid')}
        />
      </PageFoot>
      <BidConfirmation
        ref={bidding.sheet}
        bidAmount={bidding.shown}
        isHighestBidUser={isHighestBidUser}
        isChecking={bidding.isChecking}
        onConfirm={bidding.confirm}
        onClose={bidding.withdraw}
      />
      {registration.sheet}
    </>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: device.insets.top + 12, end: 16 },
  body: { gap: 0, padding: 0 },
  panel: {
    alignItems: 'center',
    gap: 8,
    paddingTop: device.insets.top + 12,
    paddingHorizontal: 16,
    paddingBottom: 16,
    borderBottomStartRadius: 32,
    borderBottomEndRadius: 32,
    backgroundColor: tone.accentTint,
  },
  // Leaves room for the close button.
  home: { alignSelf: 'stretch', marginEnd: 52, marginBottom: 16 },
  time: { ...fontSize.fontSizeRegular(), minHeight: 24, textAlign: 'center' },
  digits: { ...fonts.fontFamilySemiBold(), color: tone.accent, fontVariant: ['tabular-nums'] },
  costs: { gap: 4, padding: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  centred: { textAlign: 'center' },
});
