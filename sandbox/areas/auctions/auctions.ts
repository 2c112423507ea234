import { bidding } from './bidding';
import { deposits } from './deposits';
import { auctionHelp } from './help';
import { auctionLists } from './lists';
import { auctionPages } from './pages';
import { bidSound } from './sound';
import { auctionSteering } from './steering';

export const auctions = [
  ...auctionPages,
  ...auctionLists,
  ...bidding,
  ...deposits,
  ...auctionHelp,
  bidSound,
  ...auctionSteering,
];
