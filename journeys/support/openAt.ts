import type { Page } from '@playwright/test';
import { open } from './test';

type Scope = { testDoor: { go: (route: string, params: object) => void } };

/** Opens a page over the one that shows. */
export const goTo = (page: Page, route: string, params: object) =>
  page.evaluate(to => (globalThis as unknown as Scope).testDoor.go(to.route, to.params), { route, params });

/** Starts the app in English on its quickest tab, and opens a page over it. */
export async function openAt(page: Page, route: string, params: object) {
  await open(page, '/more', { language: 'en' });
  await page.getByRole('tablist').waitFor();
  await goTo(page, route, params);
}
