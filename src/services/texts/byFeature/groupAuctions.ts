import { texts } from '../same';

export const groupAuctions = texts({
  en: {},
  ar: {},
});
