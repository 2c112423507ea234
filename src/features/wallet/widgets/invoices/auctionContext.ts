import type { Invoice } from '#/domain/money/invoices';
import { consts } from '#/services/names/consts';
import type { Navigation } from '#/services/navigation';

/** The auction that a top-up is for, as analytics events name it. */
export type AuctionContext = {
  auction_id?: number | string | null;
  group_auction_id?: number | string | null;
  seller_type?: string | null;
  status?: string | null;
  deposit_amount?: number | null;
};

declare module '#/services/names/routes' {
  interface RouteParams {
    SADADInvoices: undefined;
    RaduzInvoiceGenerated: AuctionContext & {
      sadadCreateInvoiceData: Invoice;
      /** Opened from the wallet rather than from an auction. */
      fromWallet?: boolean;
      /** The invoice is an earlier one, still unpaid. */
      showPending?: boolean;
      /** Leads from this page to a new invoice, where the auction itself has opened it. */
      navigateToConfirmPayment?: (from: Navigation) => void;
    };
  }
}

/** The parameters of a top-up's events; empty values are sent as null. */
export const auctionContext = (from: AuctionContext) => ({
  auction_id: from.auction_id || null,
  screenType: from.auction_id ? consts.AUCTION : consts.PROFILE,
  deposit_amount: from.deposit_amount || null,
  group_auction_id: from.group_auction_id || null,
  seller_type: from.seller_type || null,
  status: from.status || null,
});
