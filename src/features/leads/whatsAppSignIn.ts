import type { AppConfig } from '#/features/session/state/appConfig';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { openWhastApp } from '#/services/phone';
import { strings } from '#/services/texts';
import { leadPlatform } from './leadForm';

/** The numbers by which the back end knows pages, in links that sign in and in the messages that ask for one. */
const CODES = new Map<string, number>([
  [consts.HOME, 910],
  [consts.HOME_SCREEN_PAGE, 910],
  [consts.DEALS_LIST_PAGE, 915],
  [consts.SRP_LIST_PAGE, 920],
  [consts.PDP, 921],
  ['detailPage', 921],
  [consts.CDP_PAGE, 922],
  [consts.UDP_PAGE, 923],
  [consts.SRP_MAP_PAGE, 924],
  [consts.MUHAKATAT_LIST, 925],
  [consts.MDP_PAGE, 926],
  [consts.PDP_PLOT, 927],
  [consts.FAVORITE, 928],
  [consts.FAVORITE_PAGE, 929],
  [consts.SEEN, 930],
  [consts.CONTACTED, 931],
]);

/** The number of a page by its name, "" for one that has none. */
export const sourcePgIdentifier = (page = '') => CODES.get(page) ?? '';

export const getIsLogin = (isSignedIn?: boolean) => (isSignedIn ? 1 : 2);

/**
 * Starts a sign-in by a chat with the marketplace's own number, for campaigns and pages to come. The last line of the
 * message tells the back end where it comes from. Nothing opens while that number isn't known.
 */
export function openWhatsAppForLogin(
  first: string | number,
  second: string | number,
  config: AppConfig | null | undefined,
  shown: string,
  page: string,
  isSignedIn: boolean,
  last: string | number,
) {
  const lang = isRTL() ? consts.AR : consts.EN;
  const visit = [sourcePgIdentifier(page), lang, leadPlatform(), getIsLogin(isSignedIn)].join('/');
  const from = `#RefId:${second}/${first}/${visit}/${last}/1`;
  const text = `${strings('login.whatsappMessageShared')}.\n ${shown} \n${from}`;
  openWhastApp(config?.selvarWhatsApp, text, lang);
}
