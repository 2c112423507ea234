import { walletContentReducer, walletContentSaga } from './state/content';
import { raduzSaga, sadadInvoiceListReducer } from './state/invoices';
import { eWalletCreationReducer } from './state/walletReducer';
import { eWalletActionSaga } from './state/walletRequests';

export const wallet = {
  slices: { eWalletCreationReducer, WalletAuctionReducer: walletContentReducer, sadadInvoiceListReducer },
  watchers: [eWalletActionSaga, walletContentSaga, raduzSaga],
};
