import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { goTo } from '../support/openAt';
import { open } from '../support/test';

type Home = {
  testDoor: {
    openLink: (address: string) => void;
    /** Missing while the app starts. */
    route?: () => { name: string; params?: object } | undefined;
  };
  location: { origin: string };
};

/** A link that the phone hands to the running app. */
export const openLink = (page: Page, path: string) =>
  page.evaluate(to => {
    const { testDoor, location } = globalThis as unknown as Home;
    testDoor.openLink(location.origin + to);
  }, path);

/** The page that shows, and its parameters as text. */
export const shownPage = (page: Page) =>
  page.evaluate(() => {
    const { name, params = {} } = (globalThis as unknown as Home).testDoor.route?.() ?? {};
    return { name, params: JSON.stringify(params) };
  });

/** Starts the app on its quickest tab. */
export async function start(page: Page) {
  await open(page, '/more', { language: 'en' });
  await page.getByRole('tablist').waitFor();
}

/** Leaves all pages for the More tab. */
export async function goHome(page: Page) {
  await goTo(page, routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.MORE_PAGE_SCREEN });
  await page.getByRole('tab', { name: 'More', selected: true }).waitFor();
}

/** The part of the More tab that only shows to somebody who is signed in. */
export const ownMenu = (page: Page) => page.getByRole('button', { name: 'Manage your properties' });
