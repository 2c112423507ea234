import './routes';
import { supplyAuctionEntry } from '#/features/wallet/events';
import { auctionEntryReducer, selectAuctionEntry, userFlagReducer } from './state/entry';
import { auctionDetailReducer, selectAuction } from './state/open';
import { auctionDetailSaga } from './state/openWatcher';
import { auctionReducer, auctionUserSaga } from './state/support';

supplyAuctionEntry(state => {
  if (!selectAuctionEntry(state).auctionWalletRegistrationLoginCheckScreen) return;
  const auction = selectAuction(state);
  return (
    auction && {
      status: auction.status,
      isRegistrationOpen: auction.auctionRegistrationDetails?.isRegistrationOpen,
    }
  );
});

export const auctions = {
  slices: { auctionDetailReducer, auctionReducer, auctionTabReducer: auctionEntryReducer, userFlagReducer },
  watchers: [auctionDetailSaga, auctionUserSaga],
};
