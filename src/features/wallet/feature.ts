import { walletContentReducer, walletContentSaga } from './state/content';
import { raduzSaga, sadadInvoiceListReducer } from './state/invoices';

export const wallet = {
  slices: { WalletAuctionReducer: walletContentReducer, sadadInvoiceListReducer },
  watchers: [walletContentSaga, raduzSaga],
};
