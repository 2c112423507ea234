import { joinReducers } from '#/state/slice';
import { paymentReducer, paymentSaga } from './state/checkout';
import { commissionReducer, commissionSaga } from './state/commission';
import { listingPaymentReducer, listingPaymentSaga } from './state/listingPayment';
import {
  initiateCheckoutReducer,
  packageListReducer,
  paymentStatusReducer,
  pendingPaymentReducer,
  purchaseSaga,
} from './state/purchase';

export const payments = {
  slices: {
    packageListReducer,
    initiateCheckoutReducer,
    pendingPaymentReducer,
    paymentStatusReducer,
    paymentReducer,
    postPropertyReducer: joinReducers(commissionReducer, listingPaymentReducer),
  },
  watchers: [purchaseSaga, paymentSaga, commissionSaga, listingPaymentSaga],
};
