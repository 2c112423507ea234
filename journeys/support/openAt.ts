import type { Page } from '@playwright/test';
import { open } from './test';

type Scope = { testDoor: { go: (route: string, params?: object) => void } };

/** Opens a page over the one that shows. */
export const goTo = (page: Page, route: string, params?: object) =>
  page.evaluate(to => (globalThis as unknown as Scope).testDoor.go(to.route, to.params), { route, params });

/** Starts the app on its quickest tab, and opens a page over it. */
export async function openAt(page: Page, route: string, params?: object, language: 'ar' | 'en' = 'en') {
  await open(page, '/more', { language });
  await page.getByRole('tablist').waitFor();
  await goTo(page, route, params);
}
