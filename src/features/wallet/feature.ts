import { joinReducers } from '#/state/slice';
import { bookingHistorySaga } from './state/bookingHistory';
import { walletContentReducer, walletContentSaga } from './state/content';
import { raduzSaga, sadadInvoiceListReducer } from './state/invoices';
import { payoutAccountReducer, payoutAccountSaga } from './state/payoutAccount';
import { eWalletCreationReducer } from './state/walletReducer';
import { eWalletActionSaga } from './state/walletRequests';

const WalletAuctionReducer = joinReducers(walletContentReducer, payoutAccountReducer);

export const wallet = {
  slices: { eWalletCreationReducer, WalletAuctionReducer, sadadInvoiceListReducer },
  watchers: [eWalletActionSaga, walletContentSaga, payoutAccountSaga, bookingHistorySaga, raduzSaga],
};
