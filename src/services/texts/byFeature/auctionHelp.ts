/*
 * Both language tables are empty, so no key leads here.
 */
import { texts } from '../same';

export const auctionHelp = texts({
  en: {},
  ar: {},
});
