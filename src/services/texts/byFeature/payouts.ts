/*
 * Calls texts with no entries in either English or Arabic.
 */
import { texts } from '../same';

export const payouts = texts({
  en: {},
  ar: {},
});
