import type { Page } from '@playwright/test';
import { open } from './test';

type Scope = { testDoor: { go: (route: string, params: object) => void } };

/** Starts the app on its quickest tab and opens a listing's page. */
export async function openListing(page: Page, id: number, language: 'ar' | 'en' = 'en') {
  await open(page, '/more', { language });
  await page.getByRole('tablist').waitFor();
  await page.evaluate(
    id => (globalThis as unknown as Scope).testDoor.go('PROPERTY_DETAIL_PAGE_ROUTE', { params: { id } }),
    id,
  );
}
