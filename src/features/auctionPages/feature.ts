import { withdrawalSaga } from './state/withdrawal';

export const auctionPages = {
  slices: {},
  watchers: [withdrawalSaga],
};
