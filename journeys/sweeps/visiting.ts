import type { Page } from '@playwright/test';
import { createWorld } from '../../sandbox/world/world';
import { routes } from '../../src/services/names/routes';
import type { PlannedVisit } from '../../src/testing/visits/all';
import type { Scene } from '../../src/testing/visits/visit';
import { goTo, leaveTo } from '../support/openAt';
import { expect, open } from '../support/test';

type Home = {
  /** When the page last grew by an element. */
  drawnAt?: number;
  /** What the app held before its first visit. */
  start?: { state: object; stored: Record<string, string> };
};

/** The narrowest phone that the app is made for. */
export const SCREEN = { width: 320, height: 640 };
/** Screenshots show this width too, because most phones have it. */
const USUAL_WIDTH = 390;
const TALLEST_SCREENSHOT = 5000;
/** A page that has neither loaded nor drawn anything for so long is complete. */
const QUIET_MS = 250;

let world: Scene['world'];

export const currentRoute = (page: Page) => page.evaluate(() => window.testDoor.route?.()?.name);

/** What error boundaries and the state kit caught: the page survived it, but it is a fault all the same. */
export async function reportedErrors(page: Page) {
  const errors = await page.evaluate(() => window.testDoor.reportedErrors);
  // With `OTHERWISE` there are codes that the app can't know.
  return errors.filter(error => !process.env.OTHERWISE || !error.includes('Unknown code'));
}

/** These may end without an event: a connection that stays open, and what a map's worker fetched before the map closed. */
const UNTOLD = /\/socket\.io\/|\/maplibre-gl-(worker|shared)\./;

/** Tracks what the page loads and draws; the returned function waits until all of it has rested for a moment. */
async function watchLoading(page: Page) {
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
  await page.addInitScript(() => {
    const home = globalThis as Home;
    home.drawnAt = 0;
    new MutationObserver(changes => {
      if (changes.some(({ addedNodes }) => addedNodes.length)) home.drawnAt = performance.now();
    }).observe(document, { childList: true, subtree: true });
  });
  /** What has just arrived is drawn first, and may ask for more. A detail page adds its blocks one at a time. */
  const isDrawn = () =>
    page.evaluate(async quiet => {
      // What waits for a frame comes first: on a busy machine that takes longer than the moment.
      await new Promise(done => requestAnimationFrame(() => requestIdleCallback(done, { timeout: 1000 })));
      const isGrowing = document.querySelector('[data-testid=growingBlocks]') !== null;
      return !isGrowing && performance.now() - (globalThis as Home).drawnAt! > quiet;
    }, QUIET_MS);
  return async () => {
    lastChange = Date.now();
    await expect
      .poll(
        async () => {
          if (!(await isDrawn())) return ['still drawing'];
          return Date.now() - lastChange < QUIET_MS ? ['ended just now'] : [...running.values()];
        },
        { message: 'the page comes to rest', intervals: [50], timeout: 30_000 },
      )
      .toEqual([]);
  };
}

const rests = new WeakMap<Page, () => Promise<void>>();
/** Waits until the page has loaded and drawn everything. */
export const rest = (page: Page) => rests.get(page)!();

/** Starts the app on the More tab, which is the quickest: it loads no listings. */
export async function startApp(page: Page, scene: Omit<Scene, 'world'>) {
  rests.set(page, await watchLoading(page));
  await open(page, '/more', scene);
  await page.getByRole('tablist').waitFor();
}

/** Opens the visit's page in the running app and waits until it has loaded. */
export async function openVisit(page: Page, visit: PlannedVisit, scene: Omit<Scene, 'world'>) {
  world ??= createWorld();
  await page.evaluate(
    ({ given, target: [route, params] }) => {
      const { store, go } = window.testDoor;
      if (given) store.dispatch(given);
      go(route, params);
    },
    { given: visit.given?.({ ...scene, world }), target: visit.target({ ...scene, world }) },
  );
  await rest(page);
  await expect.soft(page.getByRole('progressbar'), 'loaders end').toHaveCount(0, { timeout: 10_000 });
  expect(await currentRoute(page), 'the open page').toBe(visit.route);
}

/** Keeps what the app holds now for `leaveVisit`. */
export async function rememberStart(page: Page) {
  await rest(page);
  await page.evaluate(() => {
    const home = globalThis as Home;
    home.start = { state: window.testDoor.store.getState(), stored: { ...localStorage } };
  });
}

/** Closes the page and forgets what it left in the store and the storage, so that the next one is as if alone. */
export async function leaveVisit(page: Page) {
  await leaveTo(page, routes.MORE_PAGE_SCREEN);
  await rest(page);
  expect(await currentRoute(page), 'the page once all others have closed').toBe(routes.MORE_PAGE_SCREEN);
  await expect(page.locator('[aria-modal], [data-testid=passingBanner]'), 'what stays above').toHaveCount(0);
  await page.evaluate(() => {
    const { start } = globalThis as Home;
    localStorage.clear();
    Object.assign(localStorage, start!.stored);
    window.testDoor.store.dispatch({ type: 'persist/REHYDRATE', key: 'root', payload: start!.state });
  });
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
    // Rows and pictures have come into view.
    await rest(page);
    await expect
      .poll(() =>
        page.locator('img').evaluateAll(all => all.every(img => (img as HTMLImageElement).complete)),
      )
      .toBe(true);
    await page.screenshot({
      path: `${folder}/${name.replace(/\W+/g, '-')}-${width}.png`,
      animations: 'disabled',
    });
  }
  await page.setViewportSize(SCREEN);
}

/** Opens a page that does nothing by itself over the one that shows. */
export async function coverVisit(page: Page) {
  await goTo(page, routes.WALLET_CONTACT_PAGE_ROUTE);
  await rest(page);
  expect(await currentRoute(page), 'the page on top').toBe(routes.WALLET_CONTACT_PAGE_ROUTE);
}
