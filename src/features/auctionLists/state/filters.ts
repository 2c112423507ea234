import type { MasterEntry } from '#/features/posting/state/masters';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction } from '#/state/actions';
import { slice } from '#/state/slice';

/** The slug that stands for every seller, and for every status. */
export const ANY = 'all';
/** Whether a tab or a choice is the one for everything, which the server may tell by its id alone. */
export const isForAll = ({ id, slug }: Pick<MasterEntry, 'id' | 'slug'>) =>
  slug === ANY || same(id, consts.ALL_ID);

/** The filters in force on the auctions tab: at most one kind of seller, any number of statuses. */
type AuctionFilters = {
  sellerTypeData: readonly MasterEntry[];
  auctionStatusData: readonly MasterEntry[];
};

declare module '#/state/actions' {
  interface AppActions {
    AUCTION_SELLER_TYPE: { data: readonly MasterEntry[] };
    AUCTION_STATUS: { data: readonly MasterEntry[] };
  }
  interface AppState {
    auctionZaruvaReducer: AuctionFilters;
  }
}

const initial: AuctionFilters = { sellerTypeData: [], auctionStatusData: [] };

export const auctionZaruvaReducer = slice(initial, {
  AUCTION_SELLER_TYPE: ({ data }) => ({ sellerTypeData: data }),
  AUCTION_STATUS: ({ data }) => ({ auctionStatusData: data }),
});

export const auctionSellerType = dataAction('AUCTION_SELLER_TYPE');
export const auctionStatus = dataAction('AUCTION_STATUS');

export const selectAuctionFilters = (state: AppState): AuctionFilters => state.auctionZaruvaReducer;
