import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { showFailure, showSuccess } from '#/components/notices/outcomes';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { type AuctionNumber, type AuctionRecord, recordIds } from '#/domain/auction/records';
import {
  BACK_AT,
  type Move,
  nextMove,
  type Purpose,
  pendingInvoice,
  registrationOf,
} from '#/domain/auction/steps';
import type { Invoice } from '#/domain/money/invoices';
import { auctionWalletRegistrationLoginCheck } from '#/features/auctions/state/entry';
import {
  getAuctionSpecificData,
  notifyOfAuction,
  selectAuction,
  selectOpenAuction,
  updateAuctionObjectKey,
} from '#/features/auctions/state/open';
import { useIdentityCheck } from '#/features/identity/useIdentityCheck';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { fetchWalletBalance } from '#/features/wallet/state/actions';
import { fetchInvoiceList } from '#/features/wallet/state/invoices';
import { selectWallet } from '#/features/wallet/state/walletState';
import { auctionContext } from '#/features/wallet/widgets/invoices/auctionContext';
import { trackEventName } from '#/services/analytics';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';
import { selectEntrant } from './entrant';
import { placementOf } from './events';
import { useCardDeposit } from './useCardDeposit';
import { REGISTRATION } from './useWalletRegistration';
import { BidPayment } from './widgets/BidPayment';
import { BidRegAndNotify } from './widgets/BidRegAndNotify';

const ALL_INVOICES = fetchInvoiceList('all');

type Host = {
  /** The user wants to bid and may do so now: they are registered. */
  ready?: () => void;
};

/** The page's parameters. The first two come from the sign-in, which has led back to the page. */
type Returned = {
  auctionBidStep?: number;
  confirmPayment?: boolean;
  /** The auction: the page for bids has it here, the auction's page in `params`. */
  auctionId?: AuctionNumber;
  params?: { auctionId?: AuctionNumber };
};

/**
 * Leads the user through all steps that they still need for the open auction. The page draws `sheet` and
 * calls `begin`. After a sign-in, an identity check or the creation of a wallet, the hook goes on by itself.
 */
export function useRegistration({ ready }: Host = {}) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const [purpose, setPurpose] = useState<Purpose>();
  const steps = useRef<SheetHandle>(null);
  const cards = useRef<SheetHandle>(null);
  /** The user has gone from here to the page that creates a wallet. */
  const awaitsWallet = useRef(false);

  const auctionNow = (): AuctionRecord => selectAuction(store.getState()) ?? {};
  const {
    auctionBidStep,
    confirmPayment,
    auctionId,
    params: pageParams,
  } = (useRoute().params ?? {}) as Returned;
  const ownAuction = pageParams?.auctionId ?? auctionId;
  const fromWallet = useUnsettled(REGISTRATION, ownAuction);
  /** What the user wants. If they pressed nothing here, as after a reload, the auction's status decides. */
  const aim = purpose ?? (auctionNow().status === consts.LIVE ? 'bid' : 'registration');

  const notice = useAnswer(notifyOfAuction.type, { failed: showFailure });
  function notify() {
    const auction = auctionNow();
    const { number: tempAuctionId, bidding: auctionId } = recordIds(auction);
    // A user who has just signed in may have asked for the notification earlier.
    if (!auction.isAuctionNotified)
      notice.send({ data: { auctionNotifyData: { auctionId, tempAuctionId } } });
    steps.current?.open();
  }

  function openInvoice(invoice: Invoice) {
    const { auctionId: auction_id, amount: deposit_amount, ...context } = registrationOf(auctionNow());
    navigation.navigate(routes.RADUZ_INVOICE_GENERATED, {
      ...auctionContext({ ...context, auction_id, deposit_amount }),
      sadadCreateInvoiceData: invoice,
      showPending: true,
      navigateToConfirmPayment: from => from.replace(routes.CONFIRM_PAYMENT, registrationOf(auctionNow())),
    });
  }

  /** The step from which the user has come back. `goOn` needs it once the running requests are answered. */
  const cameFrom = useRef<number>(undefined);
  /** What the wallet lacks for the deposit. */
  const missing = () =>
    (registrationOf(auctionNow()).amount ?? Number.POSITIVE_INFINITY) -
    Number(selectWallet(store.getState()).eWalletBalanceData ?? 0);
  /** Takes the next step; `invoice`: the unpaid one, or null when there is none. */
  function goOn(goal: Purpose, returnedAt?: number, invoice?: Invoice | null) {
    const auction = auctionNow();
    const move = nextMove(selectEntrant(store.getState()), auction, {
      purpose: goal,
      returnedAt,
      wallet: invoice === undefined ? undefined : { hasInvoice: invoice !== null, isEnough: missing() <= 0 },
      isByCard: flags.IS_HYPERPAY_ENABLED,
      isSent: fromWallet.held() !== undefined,
    });
    if (move === 'participation') {
      awaitsWallet.current = true;
      navigation.navigate(routes.AUCTION_PARTICIPATE, { auctionId: auction.id });
    } else if (move === 'wallet') {
      cameFrom.current = returnedAt;
      balance.send();
    } else if (move === 'invoice' && invoice) openInvoice(invoice);
    else if (move === 'confirmPayment') navigation.navigate(routes.CONFIRM_PAYMENT, registrationOf(auction));
    else if (move !== 'ready') steps.current?.open();
    else if (goal === 'notify') notify();
    else if (goal === 'bid') ready?.();
  }
  const invoices = useAnswer(ALL_INVOICES.type, {
    ok(body) {
      const { auctionId } = registrationOf(auctionNow());
      goOn(aim, cameFrom.current, pendingInvoice(body.data?.invoices, auctionId, missing()) ?? null);
    },
    failed: showFailure,
  });
  // Don't ask for a card before this is known: the wallet may hold the money, or an invoice for it.
  const balance = useAnswer(fetchWalletBalance.type, {
    ok: () => (missing() <= 0 ? goOn(aim, cameFrom.current, null) : invoices.send(ALL_INVOICES.payload)),
    failed: showFailure,
  });

  // The page has loaded the auction for a guest. Only a new response tells whether this user is registered.
  const afterSignIn = () => goOn(aim, cameFrom.current);
  const record = useAnswer(getAuctionSpecificData.type, { ok: afterSignIn, failed: afterSignIn });
  const openAuction = useApp(state => selectOpenAuction(state).openAuction);
  const comeBack = useEffectEvent((auctionId: AuctionNumber) => {
    cameFrom.current = auctionBidStep;
    navigation.setParams({ auctionBidStep: undefined, confirmPayment: undefined } as object);
    record.send({ data: { auctionId } });
  });
  const isBack = Boolean(auctionBidStep || confirmPayment);
  useEffect(() => {
    if (isBack && openAuction !== null) comeBack(openAuction);
  }, [isBack, openAuction]);

  useOnFocus(() => {
    if (!awaitsWallet.current) return;
    awaitsWallet.current = false;
    const { hasWallet, isVerified } = selectEntrant(store.getState());
    if (hasWallet && isVerified) goOn(aim, BACK_AT.registration);
  });

  const trackIdentity = (name: string, own: object) =>
    trackEventName(name, { placement: placementOf('identity', auctionNow()), ...own });
  const startIdentityCheck = useIdentityCheck({
    inApp: true,
    needs: 'identity',
    done() {
      trackIdentity(events.AUCTION_IAM_VERIFICATION_STATUS_EVENT, { IAM_status: consts.SUCCESS });
      goOn(aim, BACK_AT.identity);
    },
    refused: () => trackIdentity(events.AUCTION_IAM_VERIFICATION_STATUS_EVENT, { IAM_status: consts.FAILED }),
  });

  function signIn() {
    const auction = auctionNow();
    const property_type = auction.property?.propertyInfo?.propertySubType;
    const placement = placementOf('signIn', auction);
    const isLive = auction.status === consts.LIVE;
    trackEventName(events.AUCTION_SIGNIN_CLICKED_EVENT, { placement, property_type });
    navigation.navigate(routes.SIGNIN_SIGNUP_ROUTE, {
      screen: routes.LOGIN_PAGE_ROUTE,
      params: {
        LoginRequestSourceRoute: isLive
          ? routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE
          : routes.AUCTION_DETAILS_PAGE_ROUTE,
        placement: aim === 'notify' ? consts.AUCTION_NOTIFY_LOGIN : placement,
        auction: { property: { propertyInfo: { propertySubType: property_type } } },
        defaultParams: isLive ? { auctionId: auction.id } : pageParams,
      },
    });
  }

  /** The user has begun to pay on this page. Otherwise the payment that ends is one from an earlier visit. */
  const isPaying = useRef(false);
  const deposit = useCardDeposit(ownAuction, {
    held() {
      cards.current?.close();
      store.dispatch(updateAuctionObjectKey({ isRegistered: true }));
      // The server's record also tells where the deposit is.
      const { id: auctionId } = auctionNow();
      if (auctionId) store.dispatch(getAuctionSpecificData({ auctionId }));
      if (aim === 'bid' && isPaying.current) {
        showSuccess(strings('payment.depositPaid'));
        ready?.();
      } else steps.current?.open();
    },
    failed: problem => (isPaying.current ? cards.current?.open() : showFailure(problem)),
  });

  // When the user comes back from the card page, the sheet shows that the payment is being checked.
  useOnFocus(() => {
    if (deposit.step === 'status' && isPaying.current) cards.current?.open();
  }, deposit.step);

  function onNext(move: Move) {
    steps.current?.close();
    if (move === 'signIn') signIn();
    else if (move === 'identity') {
      trackIdentity(events.AUCTION_IAM_VERIFICATION_CLICKED_EVENT, {
        AUCTION_BID_PLACE_IAM_VERIFICATION: consts.AUCTION_BID_PLACE_IAM_VERIFICATION,
        property_type: auctionNow().property?.propertyInfo?.propertySubType,
      });
      startIdentityCheck();
    } else if (move === 'card') {
      isPaying.current = true;
      deposit.start();
      cards.current?.open();
    }
  }

  const busy = balance.busy || invoices.busy || record.busy;
  return {
    /** The app is loading what it needs to choose the next step. */
    busy,
    begin(goal: Purpose) {
      if (busy) return;
      setPurpose(goal);
      store.dispatch(auctionWalletRegistrationLoginCheck(true));
      goOn(goal);
    },
    sheet: (
      <>
        <Sheet
          ref={steps}
          title={strings(aim === 'notify' ? 'auctionNotification.title' : 'auctionRegistration.title')}
        >
          <BidRegAndNotify purpose={aim} isNotifying={notice.busy} onNext={onNext} />
        </Sheet>
        <Sheet ref={cards} title={strings('auctionRegistration.titlePreAuthorize')}>
          <BidPayment deposit={deposit} />
        </Sheet>
      </>
    ),
  };
}
