/*
 * Gathers the feature's reducers under their store names, along with its saga.
 */
import { auctionZaruvaReducer } from './state/filters';
import { auctionListReducer, auctionTABSaga } from './state/list';

export const auctionLists = {
  slices: { auctionTabReducer: auctionListReducer, auctionZaruvaReducer },
  watchers: [auctionTABSaga],
};
