import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { leaveTo } from '../support/openAt';

/** The page that shows, and its parameters as text. */
export const shownPage = (page: Page) =>
  page.evaluate(() => {
    const { name, params = {} } = window.testDoor.route?.() ?? {};
    return { name, params: JSON.stringify(params) };
  });

/** Leaves all pages for the More tab. */
export async function goHome(page: Page) {
  await leaveTo(page, routes.MORE_PAGE_SCREEN);
  await page.getByRole('tab', { name: 'More', selected: true }).waitFor();
}

/** The part of the More tab that only shows to somebody who is signed in. */
export const ownMenu = (page: Page) => page.getByRole('button', { name: 'Manage your properties' });
