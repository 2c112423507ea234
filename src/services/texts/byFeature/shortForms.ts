/*
 * Hands texts an English and an Arabic table without entries.
 */
import { texts } from '../same';

export const shortForms = texts({
  en: {},
  ar: {},
});
