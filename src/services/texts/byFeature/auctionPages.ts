import { texts } from '../same';

export const auctionPages = texts({
  en: {},
  ar: {},
});
