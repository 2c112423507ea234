import type { Page } from '@playwright/test';
import { type BackEnd, expect } from './test';

/** Ends the session once a request to this address is on its way: any earlier, another one might find out first. */
export const endSessionAt = (page: Page, backEnd: BackEnd, path: string) =>
  page.route(
    ({ pathname }) => pathname === path,
    async route => {
      await backEnd.steer('POST', 'endSessions');
      await route.continue();
    },
    { times: 1 },
  );

/** Keeps the requests to this address back until the returned function lets them go on. */
export async function holdBack(page: Page, path: string) {
  let letGo = () => {};
  const released = new Promise<void>(then => {
    letGo = then;
  });
  await page.route(
    ({ pathname }) => pathname === path,
    route => released.then(() => route.continue()),
  );
  return letGo;
}

/** The browser's Back, while something else is on its way: resolves once the app has heard it. */
export const pressBack = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>(heard => {
        addEventListener('popstate', () => heard(), { once: true });
        history.back();
      }),
  );

/** Leaves what takes too long, under a clock of the journey's own, as soon as its loader offers Back. */
export const leaveSlow = (page: Page) =>
  expect(async () => {
    await page.clock.runFor(13_000);
    await page.getByTestId('loader').getByRole('button', { name: 'Back' }).last().click({ timeout: 1000 });
  }).toPass();
