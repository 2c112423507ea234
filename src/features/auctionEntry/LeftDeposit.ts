import { depositOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { routes } from '#/services/names/routes';

/** A deposit that its auction's page has not told the end of: the auction may have ended while it was paid. */
export function LeftDeposit({ item }: { item: string }) {
  useLeftOrder(depositOrder, item, end =>
    end === 'open'
      ? undefined
      : {
          title: end === 'paid' ? 'payment.depositPaid' : 'payment.depositFailed',
          link: 'payment.seeDetails',
          to: {
            route: routes.AUCTION_DETAILS_PAGE_ROUTE,
            params: { params: { auctionId: Number(item) } },
          },
        },
  );
  return null;
}
