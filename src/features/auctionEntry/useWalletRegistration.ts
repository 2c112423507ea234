import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { failureText, isRefusal, showFailure } from '#/components/notices/outcomes';
import type { AuctionNumber } from '#/domain/auction/records';
import { registrationOf } from '#/domain/auction/steps';
import { isLost } from '#/domain/money/payout';
import type { RegistrationParams } from '#/features/auctions/routes';
import {
  auctionOpened,
  getAuctionSpecificData,
  selectAuction,
  selectOpenAuction,
  updateAuctionObjectKey,
} from '#/features/auctions/state/open';
import { depositOrder } from '#/features/payments/state/checkout';
import { useConfirmMoney } from '#/features/payouts/useConfirmMoney';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { useWalletEvent } from '#/features/wallet/events';
import {
  depositHeld,
  fetchWalletBalance,
  getWalletDetails,
  registerForAuctionRequest,
} from '#/features/wallet/state/actions';
import { selectWallet } from '#/features/wallet/state/walletState';
import { auctionContext } from '#/features/wallet/widgets/invoices/auctionContext';
import { trackEventName } from '#/services/analytics';
import { told } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { auctionNews } from './auctionNews';

/** The kind under which a registration from the wallet is kept. */
export const REGISTRATION = 'registration';

/** The registration that the page was opened for. What the page's parameters leave out comes from the auction. */
function selectWanted(state: AppState, params: RegistrationParams) {
  const auction = selectAuction(state) ?? {};
  const current = registrationOf(auction);
  return {
    ...current,
    ...told(params),
    // An invoice may take days to be paid, and the seller may have changed the deposit meanwhile.
    amount: current.amount ?? params.amount,
    isOver:
      auction.isRegistered === true || auction.status === consts.PAST || auction.status === consts.CANCEL,
  };
}

/** Registers for an auction with a deposit from the wallet. */
export function useWalletRegistration(params: RegistrationParams = {}) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const track = useWalletEvent();
  const wanted = useApp(
    state => selectWanted(state, params),
    (one, other) => JSON.stringify(one) === JSON.stringify(other),
  );
  const { auctionId, auctionGroupId, amount, isOver } = wanted;
  const context = auctionContext({ ...wanted, auction_id: auctionId, deposit_amount: amount });
  const isDone = useRef(false);
  const { sent, held, keep, settle } = useUnsettled(REGISTRATION, auctionId);
  // A deposit has one notice, whether the user pays by card or from the wallet. So both ways use this key.
  const { tell, read, settle: forgetCard } = useUnsettled(depositOrder.kind, auctionId);
  useTeller(depositOrder.kind, auctionId);

  // The page beneath has loaded the auction, but a sign-out removes it from the store.
  const isMissing = useApp(state => selectOpenAuction(state).openAuction === null);
  const ask = useEffectEvent((auctionId: AuctionNumber) => {
    store.dispatch(auctionOpened({ auctionId }));
    store.dispatch(getAuctionSpecificData({ auctionId }));
  });
  useEffect(() => {
    if (isMissing && auctionId) ask(auctionId);
  }, [isMissing, auctionId]);

  /** Call this when the deposit has left the wallet, or may have. */
  function refreshAll() {
    store.dispatch(getWalletDetails());
    store.dispatch(fetchWalletBalance());
    if (auctionId) store.dispatch(getAuctionSpecificData({ auctionId }));
  }
  function noteSuccess() {
    settle();
    forgetCard();
    track(events.AUCTION_TRAN_THROUGH_WALLET, { bid_place_status: consts.SUCCESS });
    store.dispatch(updateAuctionObjectKey({ isRegistered: true }));
    store.dispatch(depositHeld());
    refreshAll();
  }
  function succeed() {
    isDone.current = true;
    navigation.replace(routes.SUCCESS_REGISTRATION, {
      onDoneButton() {
        navigation.goBack();
        trackEventName(events.DONE_CLICK, context);
      },
    });
    noteSuccess();
  }
  function fail(message: string, say: (message: string) => void = showFailure) {
    settle();
    track(events.AUCTION_TRAN_THROUGH_WALLET, { bid_place_status: consts.FAILED });
    say(message);
    refreshAll();
  }

  /**
   * If no answer comes, the user may be registered all the same, or soon be. The auction's record says whether they
   * are, and the page has a button that asks for the record again.
   */
  const record = useAnswer(getAuctionSpecificData.type, {
    ok({ data }) {
      const registration = held();
      if (data?.isRegistered) succeed();
      else if (registration && isLost(registration)) fail(strings('confirmPayment.missing'));
    },
  });
  const check = () => {
    if (auctionId) record.send({ data: { auctionId } });
  };
  function reasonOf(message: unknown) {
    const { isAuctionNotComplete } = selectWallet(store.getState());
    return message || !isAuctionNotComplete
      ? failureText(message)
      : strings('auction.auctionUpdateInProgress');
  }
  const { busy: isSending, send } = useAnswer(registerForAuctionRequest.type, {
    ok: succeed,
    failed: (message, _, status) => (isRefusal(message, status) ? fail(reasonOf(message)) : check()),
    // The user has left the page before the answer. If that is neither a success nor a refusal, the next visit asks.
    left({ end, error, status }) {
      // A later visit has already told the user how the registration ended.
      if (!held() || !auctionId) return;
      if (end === 'ok') {
        noteSuccess();
        tell(auctionNews(auctionId, 'payment.depositPaid', { isGood: true }));
      } else if (isRefusal(error, status))
        fail(reasonOf(error), reason => tell(auctionNews(auctionId, 'payment.depositFailed', { reason })));
    },
  });
  const isInDoubt = sent !== undefined && !isSending;
  // Runs at each visit, and when the page shows again after a sign-in.
  const arrive = useEffectEvent(() => {
    if (isInDoubt) check();
  });
  useEffect(() => arrive(), []);
  const { confirmMoney, busy } = useConfirmMoney({
    page: routes.CONFIRM_PAYMENT,
    codeText: strings('confirmPayment.codeText'),
    isSending,
  });

  // A user who is registered already or comes too late has nothing to confirm, so the page closes. While the
  // outcome of a registration is unknown, the page stays open to tell it.
  const isIdle = isOver && !isSending && !isInDoubt;
  useOnFocus(() => {
    if (isIdle && !isDone.current) navigation.goBack();
  }, String(isIdle));

  return {
    auctionId,
    amount,
    context,
    isSending: isSending || record.busy,
    busy,
    isInDoubt,
    check,
    register() {
      if (!auctionId) return;
      trackEventName(events.REGISTER_NOW_CLICK, context);
      confirmMoney(() => {
        // Closes an older notice about this deposit, such as that the user has left the auction.
        read();
        keep({ sentAt: Date.now() });
        send({ data: { auctionId: Number(auctionId), auctionGroupId } });
      });
    },
  };
}
