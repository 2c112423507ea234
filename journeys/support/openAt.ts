import type { Page } from '@playwright/test';
import { open } from './test';

/** Opens a page over the one that shows. */
export const goTo = (page: Page, route: string, params?: object) =>
  page.evaluate(to => window.testDoor.go(to.route, to.params), { route, params });

/** Closes all pages and opens a tab. */
export const leaveTo = (page: Page, tab: string) => page.evaluate(to => window.testDoor.leaveTo(to), tab);

/** Presses Back without waiting for another page: some ask first whether to leave them. */
export const back = (page: Page) => page.evaluate(() => history.back());

/** Starts the app on its quickest tab. */
export async function start(page: Page, language: 'ar' | 'en' = 'en') {
  await open(page, '/more', { language });
  await page.getByRole('tablist').waitFor();
}

/** The same, and opens a page over it. */
export async function openAt(page: Page, route: string, params?: object, language?: 'ar' | 'en') {
  await start(page, language);
  await goTo(page, route, params);
}
