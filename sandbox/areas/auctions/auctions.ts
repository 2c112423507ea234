import { auctionLists } from './lists';
import { auctionPages } from './pages';

export const auctions = [...auctionPages, ...auctionLists];
