/*
 * Gives texts two empty language tables, so it adds no wording.
 */
import { texts } from '../same';

export const myListings = texts({
  en: {},
  ar: {},
});
