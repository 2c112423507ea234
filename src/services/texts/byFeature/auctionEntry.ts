/*
 * Neither language has entries here, so it adds no texts.
 */
import { texts } from '../same';

export const auctionEntry = texts({
  en: {},
  ar: {},
});
