/*
 * One word, "From", in both languages, under the group `International`.
 */
import { texts } from '../same';

export const abroad = texts({
  en: {
    International: {
      from: 'From',
    },
  },
  ar: {
    International: {
      from: 'من',
    },
  },
});
