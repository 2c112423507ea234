import type { AuctionNumber } from '#/domain/auction/records';
import { depositOrder } from '#/features/payments/state/checkout';
import { useLeftOrder } from '#/features/payments/useLeftOrder';
import { auctionNews } from './auctionNews';

/** A deposit that its auction's page has not told the end of: the auction may have ended while it was paid. */
export function LeftDeposit({ item }: { item: string }) {
  const auctionId = Number(item) as AuctionNumber;
  useLeftOrder(depositOrder, item, end => {
    if (end === 'paid') return auctionNews(auctionId, 'payment.depositPaid', { isGood: true });
    if (end === 'failed') return auctionNews(auctionId, 'payment.depositFailed');
  });
  return null;
}
