import type { Page } from '@playwright/test';
import { goTo, start } from './openAt';

/** Opens a listing's page over the one that shows. */
export const toListing = (page: Page, id: number) =>
  goTo(page, 'PROPERTY_DETAIL_PAGE_ROUTE', { params: { id } });

/** Starts the app on its quickest tab, waits for `before`, and opens a listing's page with all its blocks. */
export async function openListing(
  page: Page,
  id: number,
  language: 'ar' | 'en' = 'en',
  before?: () => unknown,
) {
  await start(page, language);
  await before?.();
  await toListing(page, id);
  // The blocks mount one at a time, and this one is near the end.
  await page.getByTestId('nearbySection').waitFor();
}
