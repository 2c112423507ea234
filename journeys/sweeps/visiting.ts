import type { Page } from '@playwright/test';
import { createWorld } from '../../sandbox/world/world';
import type { PlannedVisit } from '../../src/testing/visits/all';
import type { Scene } from '../../src/testing/visits/visit';
import { expect, open } from '../support/test';

type TestDoor = {
  go: (route: string, params?: object) => void;
  route: () => { name: string } | undefined;
  dispatch: (action: object) => void;
  reportedErrors: string[];
};
type Home = { testDoor?: TestDoor };

/** The narrowest phone that the app is made for. */
export const SCREEN = { width: 320, height: 640 };
/** Screenshots show this width too, because most phones have it. */
const USUAL_WIDTH = 390;
const TALLEST_SCREENSHOT = 5000;
/** A page whose requests have rested for so long has finished loading. */
const QUIET_MS = 250;

let world: Scene['world'];

export const currentRoute = (page: Page) => page.evaluate(() => (globalThis as Home).testDoor!.route()?.name);

/** What error boundaries and the state kit caught: the page survived it, but it is a fault all the same. */
export const reportedErrors = (page: Page) =>
  page.evaluate(() => (globalThis as Home).testDoor!.reportedErrors);

/** These may end without an event: a connection that stays open, and what a map's worker fetched before the map closed. */
const UNTOLD = /\/socket\.io\/|\/maplibre-gl-(worker|shared)\./;

/** Tracks the page's requests; the returned function waits until none has run for a moment. */
function watchRequests(page: Page) {
  const running = new Map<unknown, string>();
  let lastChange = 0;
  page.on('request', request => {
    if (['fetch', 'xhr', 'script'].includes(request.resourceType()) && !UNTOLD.test(request.url()))
      running.set(request, request.url());
  });
  const end = (request: unknown) => {
    if (running.delete(request)) lastChange = Date.now();
  };
  page.on('requestfinished', end).on('requestfailed', end);
  return async () => {
    lastChange = Date.now();
    await expect
      .poll(() => (Date.now() - lastChange < QUIET_MS ? ['ended just now'] : [...running.values()]), {
        message: 'requests come to rest',
        intervals: [50],
        timeout: 15_000,
      })
      .toEqual([]);
  };
}

/** Starts the app, opens the visit's page and waits until it has loaded. */
export async function openVisit(page: Page, visit: PlannedVisit, scene: Omit<Scene, 'world'>) {
  world ??= createWorld();
  const requestsRest = watchRequests(page);
  // The More tab is the quickest start: it loads no listings.
  await open(page, '/more', scene);
  await page.getByRole('tablist').waitFor();
  await page.evaluate(
    ({ given, target: [route, params] }) => {
      const { dispatch, go } = (globalThis as Home).testDoor!;
      if (given) dispatch(given);
      go(route, params);
    },
    { given: visit.given?.({ ...scene, world }), target: visit.target({ ...scene, world }) },
  );
  await requestsRest();
  await expect.soft(page.getByRole('progressbar'), 'loaders end').toHaveCount(0, { timeout: 10_000 });
  expect(await currentRoute(page), 'the open page').toBe(visit.route);
}

/** With `SCREENSHOTS=folder`, saves the page at its full length, on a narrow and on a usual phone. */
export async function saveScreenshot(page: Page, name: string) {
  const folder = process.env.SCREENSHOTS;
  if (!folder) return;
  for (const width of [SCREEN.width, USUAL_WIDTH]) {
    await page.setViewportSize({ ...SCREEN, width });
    // Pages scroll inside the window, so the window has to grow.
    const hidden = await page.evaluate(() =>
      Math.max(
        0,
        ...[...document.querySelectorAll('div')]
          .filter(
            box => !box.closest('[aria-hidden=true]') && /auto|scroll/.test(getComputedStyle(box).overflowY),
          )
          .map(box => box.scrollHeight - box.clientHeight),
      ),
    );
    await page.setViewportSize({ width, height: Math.min(SCREEN.height + hidden, TALLEST_SCREENSHOT) });
    // Rows and pictures that came into view are given time to load.
    await page.waitForTimeout(1000);
    await page.screenshot({
      path: `${folder}/${name.replace(/\W+/g, '-')}-${width}.png`,
      animations: 'disabled',
    });
  }
  await page.setViewportSize(SCREEN);
}
