import { auctionTransDetailSaga } from './state/cardDeposit';

export const auctionEntry = {
  slices: {},
  watchers: [auctionTransDetailSaga],
};
