import type { Page } from '@playwright/test';

/** Sends the app to the background, or brings it back. */
export const turnTo = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);
