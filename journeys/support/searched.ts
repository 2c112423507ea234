import type { Page } from '@playwright/test';
import { version } from '../../src/services/headers';

type Choice = { places?: object[]; selection?: object[]; category?: string; lastView?: string };
/** What the person chose at an earlier visit. */
export async function searched(page: Page, { places = [], selection = [], category, lastView }: Choice) {
  const slices = {
    userInfoReducer: {
      isOnBoardingCheckout: true,
      isOpenOnBoardingTab: 0,
      localAppVersion: version,
      srpSelectedFilter: selection,
      srpPropertyCategory: category,
      lastView,
    },
    searchRevamapReducer: { srpSelectedLocationList: places },
  };
  const texts = Object.entries(slices).map(([name, state]) => [name, JSON.stringify(state)]);
  await page.addInitScript(
    root => {
      if (!localStorage.getItem('root')) localStorage.setItem('root', root);
    },
    JSON.stringify({ ...Object.fromEntries(texts), _persist: '{"version":-1,"rehydrated":true}' }),
  );
}
