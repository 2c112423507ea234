import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { openListing } from '../support/listing';
import type { BackEnd } from '../support/test';

/** Switches paid insights on, and opens a listing once the content service's texts have arrived. */
export async function openLocked(page: Page, backEnd: BackEnd, language: 'ar' | 'en' = 'en') {
  const texts = { aiMonetisationFlag: { showAiMonetisationFlag: true } };
  const locale = language === 'en' ? 'en' : 'ar-sa';
  await backEnd.steer('POST', 'content', { slug: 'strapiConstants', locale, texts });
  await openListing(page, EXAMPLES.deal, language, () =>
    page.waitForFunction(() => localStorage.getItem('SERVER_TRANSLATIONS')),
  );
}
