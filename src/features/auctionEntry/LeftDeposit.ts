import type { AuctionNumber } from '#/domain/auction/records';
import { depositOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { auctionNews } from './auctionNews';

/** Tells the user how the payment of a deposit ended, if no open page does. The auction may be over. */
export function LeftDeposit({ item }: { item: string }) {
  const auctionId = Number(item) as AuctionNumber;
  useLeftOrder(depositOrder, item, end => {
    if (end === 'paid') return auctionNews(auctionId, 'payment.depositPaid', { isGood: true });
    if (end === 'failed') return auctionNews(auctionId, 'payment.depositFailed');
  });
  return null;
}
