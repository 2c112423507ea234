import { type RefObject, useRef, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { showBanner } from '#/components/notices/Banner';
import { Notice } from '#/components/notices/Notice';
import { isRefusal, isSignOut, showFailure, showProblem } from '#/components/notices/outcomes';
import { Sending } from '#/components/pages/Sending';
import { AskSheet } from '#/components/sheets/AskSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { getADPCommentParams } from '#/domain/auction/events';
import { auctionLink } from '#/domain/auction/messages';
import type { AuctionRecord } from '#/domain/auction/records';
import { priceText } from '#/domain/money/money';
import { auctionNews } from '#/features/auctionEntry/auctionNews';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import {
  getAuctionSpecificData,
  selectAuction,
  selectOpenAuction,
  updateAuctionObjectKey,
} from '#/features/auctions/state/open';
import type { DetailMenuEntry } from '#/features/listings/widgets/header/DetailMenu';
import { depositOrder } from '#/features/payments/state/checkout';
import { useIsSignedIn } from '#/features/session/selectors';
import { useSignIn } from '#/features/session/signIn';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { changeAppLang, strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { fetchAuctionWithdrawal, type Withdrawal } from '../../state/withdrawal';

/** What the analytics events about leaving an auction say about the auction. */
const leavingParams = (auction: AuctionRecord = {}, way?: Way) => ({
  ...(way && { [way.amount]: auction.bidDeposit }),
  screen_type: consts.ADP_PAGE,
  auction_id: auction.id,
  group_auction_id: auction.zaruvaAuctionInfo?.auctionGroupId,
  auction_name: auction.title,
  location: auction.city,
  auction_status: auction.status,
  seller_type: auction.sellerType,
});

/** Before the auction starts the user cancels the registration, later they withdraw. Both send the same request. */
const WAYS = {
  [consts.LIVE]: {
    glyph: ICONOGRAPHY.AUCTION_WITHDRAW_MENU,
    entry: 'zaruva.withdraw',
    title: 'auctionBid.withdrawTitle',
    text: 'auctionBid.withdrawDesc',
    deposit: ['auctionBid.withdrawAmountMsg1', 'auctionBid.withdrawAmountMsg2'],
    amount: 'withdraw_amount',
    events: {
      asked: events.WITHDRAW_CLICKED,
      yes: [events.WITHDRAW_POPUP, { status: consts.YES }],
      no: [events.WITHDRAW_POPUP, { status: consts.NO }],
    },
  },
  [consts.UPCOMING]: {
    glyph: ICONOGRAPHY.AUCTION_CANCEL_MENU,
    entry: 'zaruva.cancelAuctionRegMenu',
    title: 'zaruva.cancelAuctionReg',
    text: 'zaruva.cancelAuctionRegMsg',
    deposit: ['auctionBid.cancelRegMsg1', 'auctionBid.cancelRegMsg2'],
    amount: 'deposit_amount',
    events: {
      asked: events.CANCEL_REGISTRATION_CLICKED,
      yes: [events.CANCEL_REGISTRATION_SUCCESS, {}],
      no: [events.CANCEL_REGISTRATION_POPUP_CLOSED, {}],
    },
  },
} as const;
type Way = (typeof WAYS)[keyof typeof WAYS];
const wayOf = ({ isRegistered, isZaruvaAuction, status }: AuctionRecord = {}) =>
  flags.ZARUVA && isRegistered && isZaruvaAuction ? WAYS[status as keyof typeof WAYS] : undefined;

/** The entries of the menu on an auction's page, and the sheets that the page must draw for them. */
export function useAuctionMenu() {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const whenSignedIn = useSignIn();
  const isSignedIn = useIsSignedIn();
  const way = useApp(state => wayOf(selectAuction(state)));
  const [asked, setAsked] = useState<Way>();
  const question = useRef<SheetHandle>(null);

  const track = (event: string, more?: object) => {
    const state = store.getState();
    const tab_name = selectAuctionEntry(state).selectedAuctionTabName;
    trackEventName(event, getADPCommentParams(selectAuction(state)), { tab_name, ...more });
  };
  const openProfile = () => {
    track(events.AUCTION_ADP_MORE_MENU_PROFILE_EVENT);
    const open = () =>
      navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });
    whenSignedIn(open, { returnTo: routes.MORE_PAGE_SCREEN });
  };
  const switchLanguage = () => {
    track(events.AUCTION_ADP_MORE_MENU_LANG_EVENT, { lang_change_to: strings('app.language') });
    const { id } = selectAuction(store.getState()) ?? {};
    changeAppLang({ comesBackTo: id === undefined ? undefined : auctionLink({ id }) });
  };
  const ask = (way: Way) => {
    trackEventName(way.events.asked, leavingParams(selectAuction(store.getState()), way));
    setAsked(way);
    question.current?.open();
  };

  const entries: DetailMenuEntry[] = [
    ...(way && isSignedIn ? [{ glyph: way.glyph, text: strings(way.entry), onPress: () => ask(way) }] : []),
    { glyph: ICONOGRAPHY.PROFILE, text: strings('navigation.profile'), onPress: openProfile },
    {
      glyph: ICONOGRAPHY.Language,
      text: `${strings('auctionMenu.language')}: ${strings('app.language')}`,
      onPress: switchLanguage,
    },
  ];
  return { entries, sheets: <LeavingSheets ref={question} way={asked} /> };
}

/** Asks before the user leaves an auction, and tells the highest bidder why they can't leave. */
function LeavingSheets({ ref, way }: { ref: RefObject<SheetHandle | null>; way?: Way }) {
  const store = useStore() as AppStore;
  const attention = useRef<SheetHandle>(null);
  const isConfirmed = useRef(false);
  const { id, bidDeposit, propertySequence } = useApp(state => {
    const { id, bidDeposit, zaruvaAuctionInfo } = selectAuction(state) ?? {};
    return { id, bidDeposit, propertySequence: zaruvaAuctionInfo?.propertySequence };
  }, shallowEqual);
  const { tell, read } = useUnsettled(depositOrder.kind, id);
  const refused = () =>
    showBanner({
      title: strings('zaruva.snackBarErrorMsgTitle'),
      text: strings('zaruva.snackBarErrorMsg'),
      autoHide: true,
    });
  const left = () =>
    showBanner({
      title: strings('zaruva.snackBarMsgTitle'),
      text: strings('zaruva.snackBarMsg'),
      kind: 'success',
      autoHide: true,
    });
  // When the answer to a withdrawal is lost, the app reads the auction. If the user is still registered there, the
  // withdrawal may yet take effect.
  const auction = useAnswer(getAuctionSpecificData.type, {
    ok: () =>
      selectAuction(store.getState())?.isRegistered
        ? showProblem(strings('zaruva.leavingUnconfirmed'))
        : left(),
    failed: showFailure,
  });
  const withdrawal = useAnswer(fetchAuctionWithdrawal.type, {
    ok({ data, status }) {
      if (data) attention.current?.open();
      if (status === false || !(data || status)) refused();
      else if (!data) {
        store.dispatch(updateAuctionObjectKey({ isRegistered: false }));
        left();
      }
    },
    failed(error, { payload }, status) {
      // The record that a guest gets never says that they are registered.
      if (isSignOut(error)) return;
      const { auctionId } = payload.data.param;
      if (isRefusal(error, status)) refused();
      else auction.send({ data: { auctionId } });
    },
    left({ end, body, error, status }) {
      const { data, status: isDone } = (body ?? {}) as Withdrawal;
      if (isSignOut(error) || !id) return;
      if (end === 'ok' && isDone && !data) tell(auctionNews(id, 'zaruva.snackBarMsgTitle', { isGood: true }));
      else if (end === 'ok' || isRefusal(error, status))
        tell(auctionNews(id, 'zaruva.snackBarErrorMsgTitle', { reason: strings('zaruva.snackBarErrorMsg') }));
      else tell(auctionNews(id, 'zaruva.leavingUnconfirmed'));
    },
  });
  const track = ([event, more]: readonly [string, object]) =>
    trackEventName(event, leavingParams(selectAuction(store.getState()), way), more);

  const leave = () => {
    const { id } = selectAuction(store.getState()) ?? {};
    if (!way || !id) return;
    isConfirmed.current = true;
    // Closes the notice that the deposit is held, if there is one.
    read();
    track(way.events.yes);
    withdrawal.send({ data: { param: { auctionId: id, propertySequence } } });
    ref.current?.close();
  };
  const closed = () => {
    if (way && !isConfirmed.current) track(way.events.no);
    isConfirmed.current = false;
  };
  const attentionEvent = (event: string) => {
    const { auctionHistoryData } = selectOpenAuction(store.getState());
    const bid_amount = auctionHistoryData?.data.bids?.[0]?.amount ?? '';
    const facts = { bid_amount, highest_bidder: consts.YES };
    trackEventName(event, leavingParams(selectAuction(store.getState())), facts);
  };
  const [before, after] = way?.deposit ?? [];
  return (
    <>
      <AskSheet
        ref={ref}
        title={way && strings(way.title)}
        text={way && strings(way.text, { propertySequence: propertySequence ?? '' })}
        onHide={closed}
        buttons={[
          { text: strings('zaruva.yes'), onPress: leave },
          { text: strings('zaruva.no'), onPress: () => ref.current?.close() },
        ]}
      >
        {before && after && bidDeposit ? (
          <Notice text={`${strings(before)} ${priceText(bidDeposit)} ${strings(after)}`} />
        ) : null}
      </AskSheet>
      <AskSheet
        ref={attention}
        title={strings('auctionBid.highestBidderTitle')}
        text={strings('auctionBid.highestBidderText')}
        onShow={() => attentionEvent(events.HIGHEST_BIDDER_ATTENTION)}
        onHide={() => attentionEvent(events.HIGHEST_BIDDER_ATTENTION_CLOSED)}
        buttons={[{ text: strings('auction.gotIt'), onPress: () => attention.current?.close() }]}
      />
      {/* Without this cover the user could send a second request, and would read that they can't leave. */}
      <Sending isOn={withdrawal.busy || auction.busy} />
    </>
  );
}
