import type { Page } from '@playwright/test';
import type { BackEnd } from './test';

/** Ends the session right before a request to this address, so that no other request finds out first. */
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

/** Presses the browser's Back while a request is running. Resolves once the app has received the press. */
export const pressBack = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>(heard => {
        addEventListener('popstate', () => heard(), { once: true });
        history.back();
      }),
  );

/** Presses the loader's Back as soon as it appears. The journey must have called `page.clock.install`. */
export async function leaveSlow(page: Page) {
  await page.clock.runFor(13_000);
  await page.getByTestId('loader').getByRole('button', { name: 'Back' }).last().click();
}
