import { consts } from './consts';

/** The numbers by which the back end knows pages, in links that sign in and in what it hears of contacts. */
const CODES: Record<string, number> = {
  [consts.HOME]: 910,
  [consts.HOME_SCREEN_PAGE]: 910,
  [consts.DEALS_LIST_PAGE]: 915,
  [consts.SRP_LIST_PAGE]: 920,
  [consts.PDP]: 921,
  [consts.DETAIL_PAGE_SCREEN]: 921,
  [consts.CDP_PAGE]: 922,
  [consts.UDP_PAGE]: 923,
  [consts.SRP_MAP_PAGE]: 924,
  [consts.MUHAKATAT_LIST]: 925,
  [consts.MDP_PAGE]: 926,
  [consts.PDP_PLOT]: 927,
  [consts.FAVORITE]: 928,
  [consts.FAVORITE_PAGE]: 929,
  [consts.SEEN]: 930,
  [consts.CONTACTED]: 931,
};

/** The number of a page by its name, "" for one that has none. */
export const sourcePgIdentifier = (page = '') => (Object.hasOwn(CODES, page) ? CODES[page] : undefined) ?? '';
