import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { getADPCommentParams } from '#/domain/auction/events';
import type { AuctionNumber } from '#/domain/auction/records';
import { offeredMethods, type PaymentEntity } from '#/domain/money/payment';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import { getAuctionSpecificData, selectAuction } from '#/features/auctions/state/open';
import { depositOrder, fecthPaymentOptions, verdictOf } from '#/features/payments/state/checkout';
import { usePayment } from '#/features/payments/usePayment';
import { device } from '#/platform/device';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { getPaymentUrl } from '#/services/paymentAddress';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { placementOf } from './events';

type Outcomes = {
  /** The deposit is held, and with it the person is registered. */
  held: () => void;
  /** Nothing is held, or nobody knows; `problem` says so, too. */
  failed: (problem: string) => void;
};

/** Holds the deposit for an auction on a card. */
export function useCardDeposit(auctionId: AuctionNumber | undefined, { held, failed }: Outcomes) {
  const store = useStore() as AppStore;
  const [methods, setMethods] = useState<readonly PaymentEntity[] | 'failed'>();
  const [chosen, choose] = useState<string>();
  const [problem, setProblem] = useState('');
  /** What is being paid: the choice may change meanwhile, and the end of a session takes away the auction. */
  const order = useRef({ auctionId: '', entityName: '', amount: 0 });

  const track = (name: string, own?: object) => {
    const state = store.getState();
    const auction = selectAuction(state) ?? {};
    trackEventName(name, getADPCommentParams(auction), {
      tab_name: selectAuctionEntry(state).selectedAuctionTabName,
      region_name: auction.property?.propertyInfo?.propertyRegion,
      placement: placementOf('card', auction),
      ...own,
    });
  };
  const trackEnd = (addmoney_status: string, own?: object) =>
    track(events.AUCTION_ADD_MONEY_STATUS_EVENT, {
      addmoney_status,
      payment_type: order.current.entityName,
      amount_added: order.current.amount,
      ...own,
    });

  const fail = (message: string) => {
    setProblem(message);
    failed(message);
  };
  const refused = (message: string) => {
    // Reports count every failure under the bid, also one on the way to an auction that is still to come.
    trackEnd(consts.FAILED, { failed_reason: message, placement: consts.AUCTION_BID_PLACE_PAYMENT });
    fail(message);
  };

  const options = useAnswer(fecthPaymentOptions.type, {
    ok({ data }) {
      const offered = offeredMethods(data?.entities ?? [], device.os);
      setMethods(offered.length ? offered : (methods ?? 'failed'));
    },
    failed: () => setMethods(methods ?? 'failed'),
  });

  /** What to do once it is known whether the person is registered, whatever the payment's own answers were. */
  const isRegistered = useRef({ yes: () => {}, no: () => {} });
  const look = () => isRegistered.current[selectAuction(store.getState())?.isRegistered ? 'yes' : 'no']();
  const registration = useAnswer(getAuctionSpecificData.type, { ok: look, failed: look });
  const readRegistration = (then: { yes: () => void; no: () => void }) => {
    isRegistered.current = then;
    if (auctionId) registration.send({ data: { auctionId } });
    else then.no();
  };
  const register = () => {
    settle();
    held();
  };
  const failUnlessRegistered = (message: string) =>
    readRegistration({ yes: register, no: () => fail(message) });

  const { step, busy, pay, settle, hasOrder } = usePayment({
    order: depositOrder,
    item: auctionId,
    page({ data }) {
      const { auctionId, entityName, amount } = order.current;
      return data?.id
        ? {
            route: routes.PAYMENT_WEBVIEW_PAGE_ROUTE,
            url: getPaymentUrl(data.id, amount, entityName, auctionId),
            title: '',
            incognito: true,
          }
        : undefined;
    },
    outcomes: {
      answered({ data }, { data: { bodyData } }) {
        // The order may be of an earlier visit.
        order.current.entityName = bodyData.entityName;
        if (verdictOf(data) === 'failed') return refused(strings('payment.notCompleted'));
        trackEnd(consts.SUCCESS);
        held();
      },
      refused,
      unconfirmed: () => failUnlessRegistered(strings('payment.unconfirmed')),
      stopped: failUnlessRegistered,
      // The bank may have held it before its page was closed. The order then tells how it ended, unless another page has
      // heard that already.
      left: () => readRegistration({ yes: () => (hasOrder() ? checkOut() : register()), no: () => {} }),
    },
  });
  const checkOut = () => {
    const { auctionId, entityName } = order.current;
    pay({ data: { bodyData: { auctionId, productType: consts.PRODUCT_TYPE_AUCTION, entityName } } });
  };

  return {
    methods,
    chosen,
    choose,
    problem,
    step,
    busy: busy || registration.busy,
    isLoading: options.busy,
    load: () => options.send({ data: {} }),
    start() {
      setProblem('');
      track(events.AUCTION_ADD_MONEY_EVENT);
    },
    proceed() {
      setProblem('');
      const { auctionId = '', bidDeposit = 0 } = selectAuction(store.getState()) ?? {};
      order.current = { auctionId, entityName: chosen ?? '', amount: bidDeposit };
      checkOut();
      track(events.AUCTION_ADD_MONEY_P_TO_PAY, { payment_type: chosen });
    },
  };
}

export type CardDeposit = ReturnType<typeof useCardDeposit>;
