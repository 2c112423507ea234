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
 * One record holds the open auction (`features/auctions/state/open.ts`). Every response and every event of the
 * auction's room overwrites the fields that it brings. The auction's page, its bar and the page for bids read the
 * record with `useAuction()`. An auction has three ids that must not be mixed: its number, for pages and links;
 * its bidding id, for bids and follows; and the number of its group. `domain/auction/records.ts` types them so
 * that a mix-up does not compile.
 *
 * A page follows its auction's room with `useRoom`. It leaves the room while a page about something else lies on
 * top, because all rooms share one connection and a bid doesn't name its auction. While the app is in the
 * background, there is no connection. When the page or the connection is back, the page joins the room again and
 * asks for what it has missed, so it doesn't need every event. While a connection is lost (`onLost`), it asks
 * every ten seconds.
 *
 * Countdowns come from `useTimeLeft`, which goes by the server's clock. Small components draw them, because they
 * render every second. `bidNews` decides what a change means to the user, and `nextMove` which step of the
 * registration comes next. `usePlaceBid` keeps a bid until the server has answered. A bid without an answer may
 * stand, so the app reads the bids before it sends the next one.
 */
export const auctions = {
  slices: { auctionDetailReducer, auctionReducer, auctionTabReducer: auctionEntryReducer, userFlagReducer },
  watchers: [auctionDetailSaga, auctionUserSaga],
};
