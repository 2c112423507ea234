import type { BrowserContext } from '@playwright/test';
import { test as base } from '../support/test';
import { SCREEN } from './visiting';

/** The sweeps start the app hundreds of times, so a worker's tests share a window and its cache, but no storage. */
export const test = base.extend<object, { sharedContext: BrowserContext }>({
  sharedContext: [
    async ({ browser, server }, use, { project }) => {
      const { hasTouch, locale, timezoneId } = project.use;
      const context = await browser.newContext({
        hasTouch,
        locale,
        timezoneId,
        viewport: SCREEN,
        baseURL: server,
      });
      await use(context);
      await context.close();
    },
    { scope: 'worker' },
  ],
  context: async ({ sharedContext }, use) => {
    await use(sharedContext);
    await sharedContext.removeAllListeners('console', { behavior: 'wait' });
    await sharedContext.removeAllListeners('weberror', { behavior: 'wait' });
  },
  page: async ({ context }, use) => {
    const page = await freshPage(context);
    await use(page);
    await page.close();
  },
});

/** A page in which nobody has been yet. */
export async function freshPage(context: BrowserContext) {
  // This page runs no app, so nothing writes to the storage again; it also keeps the window open.
  const keeper = context.pages()[0] ?? (await context.newPage());
  await keeper.goto('/metadata.json');
  await keeper.evaluate(() => localStorage.clear());
  return context.newPage();
}
