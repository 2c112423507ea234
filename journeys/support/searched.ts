import type { Page } from '@playwright/test';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { version } from '../../src/services/headers';
import { type BackEnd, visited } from './test';

type Choice = { places?: object[]; selection?: object[]; category?: string; lastView?: string };
/** What the person chose at an earlier visit. */
export const searched = (page: Page, { places = [], selection = [], category, lastView }: Choice) =>
  visited(page, {
    userInfoReducer: {
      localAppVersion: version,
      srpSelectedFilter: selection,
      srpPropertyCategory: category,
      lastView,
    },
    searchRevamapReducer: { srpSelectedLocationList: places },
  });

/** What the app asked for last. */
export const lastSearch = async (backEnd: BackEnd) => (await backEnd.bodies(PROPERTIES_FILTER_URL_V6)).at(-1);
