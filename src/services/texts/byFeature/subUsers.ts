/*
 * Defines no texts, as both of its language tables are empty.
 */
import { texts } from '../same';

export const subUsers = texts({
  en: {},
  ar: {},
});
