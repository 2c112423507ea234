import { routes } from '#/services/names/routes';
import { commissionOrder, subscriptionOrder } from './state/listingPayment';
import { insightsOrder } from './state/purchase';
import { useLeftOrder } from './useLeftOrder';

type Props = { item: string };

export function LeftCommission({ item }: Props) {
  useLeftOrder(commissionOrder, item, (end, { asked, returned }, status) => {
    const { amount = '' } = asked.data.bodyData as { amount?: string };
    const pay = {
      route: routes.PAYMENT_SECTION_SCREEN,
      params: { postPropertyId: item, amount },
    } as const;
    if (end === 'open' && returned)
      return { title: 'payment.unconfirmed', link: 'payment.checkAgain', to: pay };
    // Nothing else leads back to this payment.
    if (end === 'open') return { title: 'payment.commissionOpen', link: 'payment.payNow', to: pay };
    if (end === 'failed') return { title: 'payment.commissionFailed', link: 'payment.payNow', to: pay };
    const { transactionId, amount: paid = amount } = status?.data ?? {};
    const receipt = { route: routes.PAYMENT_RECEIPT_PAGE_ROUTE, params: { transactionId, amount: paid } };
    return { title: 'payment.commissionPaid', link: 'payment.seeDetails', to: receipt };
  });
  return null;
}

export function LeftSubscription({ item }: Props) {
  useLeftOrder(subscriptionOrder, item, end => {
    if (end === 'open') return;
    const isPaymentSuccess = end === 'paid';
    return {
      title: isPaymentSuccess ? 'payment.subscriptionPaid' : 'payment.subscriptionFailed',
      link: 'payment.seeDetails',
      to: {
        route: routes.MY_REQUIREMENT_PAGE_DETAILS,
        params: { matchmakerReqId: item, isPaymentSuccess },
      },
    };
  });
  return null;
}

export function LeftInsights() {
  useLeftOrder(insightsOrder, '', (end, { facts }, answer) => {
    if (end === 'open') return;
    const params = { ...facts, answer };
    return end === 'paid'
      ? {
          title: 'payment.insightsPaid',
          link: 'payment.seeDetails',
          to: { route: routes.SUCCESS_SCREEN, params },
        }
      : {
          title: 'payment.insightsFailed',
          link: 'payment.seeDetails',
          to: { route: routes.NEW_PAYMENT_FAILURE, params },
        };
  });
  return null;
}
