import type { Page } from '@playwright/test';
import { version } from '../../src/services/headers';
import { visited } from './test';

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
