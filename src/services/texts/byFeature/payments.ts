/*
 * Contributes no wording: the English and Arabic tables are both empty.
 */
import { texts } from '../same';

export const payments = texts({
  en: {},
  ar: {},
});
