import type { Page } from '@playwright/test';
import { open } from './test';

type Scope = { testDoor: { go: (route: string, params: object) => void } };

/** Starts the app on its quickest tab, waits for `before`, and opens a listing's page with all its blocks. */
export async function openListing(
  page: Page,
  id: number,
  language: 'ar' | 'en' = 'en',
  before?: () => unknown,
) {
  await open(page, '/more', { language });
  await page.getByRole('tablist').waitFor();
  await before?.();
  await page.evaluate(
    id => (globalThis as unknown as Scope).testDoor.go('PROPERTY_DETAIL_PAGE_ROUTE', { params: { id } }),
    id,
  );
  // The blocks mount one at a time, and this one is near the end.
  await page.getByTestId('nearbySection').waitFor();
}
