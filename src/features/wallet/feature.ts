import { walletContentReducer, walletContentSaga } from './state/content';

export const wallet = {
  slices: { WalletAuctionReducer: walletContentReducer },
  watchers: [walletContentSaga],
};
