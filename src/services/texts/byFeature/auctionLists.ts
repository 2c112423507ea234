import { texts } from '../same';

export const auctionLists = texts({
  en: {},
  ar: {},
});
