import type { Page } from '@playwright/test';
import { goTo } from './openAt';
import { open } from './test';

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
  await goTo(page, 'PROPERTY_DETAIL_PAGE_ROUTE', { params: { id } });
  // The blocks mount one at a time, and this one is near the end.
  await page.getByTestId('nearbySection').waitFor();
}
