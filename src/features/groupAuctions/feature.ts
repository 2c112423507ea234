import { groupAuctionDetailReducer, groupAuctionSaga } from './state/group';

export const groupAuctions = {
  slices: { groupAuctionDetailReducer },
  watchers: [groupAuctionSaga],
};
