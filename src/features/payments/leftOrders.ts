import { priceText } from '#/domain/money/money';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { commissionOrder, subscriptionOrder } from './state/listingPayment';
import { insightsOrder } from './state/purchase';
import { useLeftOrder } from './useLeftOrder';

type Props = { item: string };

export function LeftCommission({ item }: Props) {
  useLeftOrder(commissionOrder, item, (end, { asked, returned }, status) => {
    const { amount = '' } = asked.data.bodyData as { amount?: string };
    // The user may have several commissions to pay, and tells them apart by the amount.
    const text = amount ? priceText(amount) : undefined;
    if (end === 'paid') {
      const { transactionId, amount: paid = amount } = status?.data ?? {};
      const to = { route: routes.PAYMENT_RECEIPT_PAGE_ROUTE, params: { transactionId, amount: paid } };
      return { title: strings('payment.commissionPaid'), text, isGood: true, to };
    }
    const to = { route: routes.PAYMENT_SECTION_SCREEN, params: { postPropertyId: item, amount } };
    if (end === 'open' && returned)
      return { title: strings('payment.unconfirmed'), text, link: strings('payment.checkAgain'), to };
    // Nothing else leads back to this payment.
    const title = strings(end === 'open' ? 'payment.commissionOpen' : 'payment.commissionFailed');
    return { title, text, link: strings('payment.payNow'), to };
  });
  return null;
}

export function LeftSubscription({ item }: Props) {
  useLeftOrder(subscriptionOrder, item, end => {
    if (end === 'open') return;
    const isGood = end === 'paid';
    const params = { matchmakerReqId: item, isPaymentSuccess: isGood };
    return {
      title: strings(isGood ? 'payment.subscriptionPaid' : 'payment.subscriptionFailed'),
      isGood,
      to: { route: routes.MY_REQUIREMENT_PAGE_DETAILS, params },
    };
  });
  return null;
}

export function LeftInsights() {
  useLeftOrder(insightsOrder, '', (end, { facts }, answer) => {
    if (end === 'open') return;
    const isGood = end === 'paid';
    return {
      title: strings(isGood ? 'payment.insightsPaid' : 'payment.insightsFailed'),
      isGood,
      to: {
        route: isGood ? routes.SUCCESS_SCREEN : routes.NEW_PAYMENT_FAILURE,
        params: { ...facts, answer },
      },
    };
  });
  return null;
}
