import type { ReactNode } from 'react';
import type { AuctionItem, AuctionRecord } from '#/domain/auction/records';

/** Shows where the person's deposit for an auction is; the page draws `sheets`. */
export function useDepositSheets() {
  return { show: (_auction: AuctionItem | AuctionRecord) => {}, sheets: null as ReactNode };
}
