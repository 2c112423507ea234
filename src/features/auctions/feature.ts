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

/**
 * One record holds the open auction (`features/auctions/state/open.ts`): every response and every event of its
 * room overlays the fields it knows, and its page, its bar and the bid screen read it with `useAuction()`. An
 * auction has three ids that must not be mixed: the number of pages and links, the bidding id of bids and follows,
 * and its group's number. `domain/auction/records.ts` types them so that a mix-up does not compile.
 *
 * A page follows its room with `useRoom`, which leaves it while a page about something else lies on top, because
 * the rooms share a connection and a bid doesn't name its auction. It joins again then, and after a lost
 * connection; in the background there is none. What was missed meanwhile is asked for, so events never have to be
 * complete; while the connection stays away (`onLost`), every ten seconds. Countdowns come from `useTimeLeft`,
 * corrected by the server's clock, and are drawn in small components, because they render every second. `bidNews`
 * decides what a change means to the person who looks at it, and `nextMove` which step of the registration comes
 * next. `usePlaceBid` keeps a bid until the server has answered it; one without an answer may stand, so the bids
 * are read before the next.
 */
export const auctions = {
  slices: { auctionDetailReducer, auctionReducer, auctionTabReducer: auctionEntryReducer, userFlagReducer },
  watchers: [auctionDetailSaga, auctionUserSaga],
};
