// What all measures share: the built app beside its floors, and a browser on a slowed processor.
import { copyFileSync, cpSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { findBrowser } from '../browser.js';
import { browser, build, EXPO, install, run } from '../ready.mjs';

const RUNS = Number(process.env.RUNS ?? 5);
const SLOWDOWN = 4;
const SCREEN = { width: 390, height: 844 };
const FOLDER = 'node_modules/.cache/bench';
export const CARD = '[data-testid="virediroCard"]';
export const LINE = '[role=listitem]';
export const SEARCH = '/search/listings';

install();
await browser();
build();
rmSync(FOLDER, { recursive: true, force: true });
cpSync('dist', FOLDER, { recursive: true });
run(
  `npx expo export:embed --platform web --dev false --entry-file scripts/bench/floor.tsx --bundle-output ${FOLDER}/floor.js`,
  EXPO,
);
writeFileSync(
  `${FOLDER}/floor.html`,
  `<!doctype html><meta charset="utf-8"><style>html, body, #root { height: 100%; margin: 0; display: flex; flex: 1 }</style>
  <div id="root"></div><script src="/floor.js" defer></script>`,
);
copyFileSync('scripts/bench/bareMap.html', `${FOLDER}/bareMap.html`);
for (const part of ['', '-shared', '-worker'])
  copyFileSync(`node_modules/maplibre-gl/dist/maplibre-gl${part}.mjs`, `${FOLDER}/maplibre-gl${part}.mjs`);

const { register } = await import('tsx/cjs/api');
register();
/** Loads a module of the app or of its local back end. */
export const load = createRequire(import.meta.url);
const { serve } = load('../../sandbox/server/serve.ts');
export const world = load('../../sandbox/world/world.ts').createWorld();
const { address, close } = await serve(world, { app: FOLDER });
const { chromium } = await import('@playwright/test');
const chrome = await chromium.launch({ executablePath: findBrowser() });

export async function end() {
  await chrome.close();
  await close();
}

/** Steers the local back end. */
export async function steer(method, path, body) {
  const response = await fetch(`${address}/sandbox/${path}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${method} ${path}: ${await response.text()}`);
  return response.json();
}

/**
 * What stands in every page: its long tasks, its running timers, and the moment when an element first shows. One that
 * takes a minute counts as missing.
 */
const WATCH = () => {
  window.tasks = [];
  new PerformanceObserver(list => window.tasks.push(...list.getEntries())).observe({ type: 'longtask' });
  window.shown = (selector, isIt = () => true) =>
    new Promise((done, fail) => {
      const last = performance.now() + 60_000;
      const look = () => {
        if ([...document.querySelectorAll(selector)].some(isIt))
          requestAnimationFrame(() => setTimeout(() => done(performance.now())));
        else if (performance.now() > last) fail(new Error(`${selector} never shows.`));
        else requestAnimationFrame(look);
      };
      look();
    });
  window.timers = new Set();
  const { setInterval: begin, clearInterval: end } = window;
  window.setInterval = (...timer) => {
    const id = begin(...timer);
    window.timers.add(id);
    return id;
  };
  window.clearInterval = id => {
    window.timers.delete(id);
    end(id);
  };
};

/** What somebody's phone holds who is past the first run and its hints. */
export const stored = (slices = {}) => ({
  root: JSON.stringify({
    ...Object.fromEntries(Object.entries(slices).map(([name, state]) => [name, JSON.stringify(state)])),
    userInfoReducer: JSON.stringify({
      isOnBoardingScreenRender: false,
      isOpenOnBoardingTab: 1,
      ...slices.userInfoReducer,
    }),
    userFlagReducer: JSON.stringify({ isAuctionCoachMarkVisible: false }),
    _persist: JSON.stringify({ version: -1, rehydrated: true }),
  }),
});

/** Opens a page with an empty cache on a slow phone, lets `use` measure it, and closes it. */
export async function visit(path, use, { holds = stored(), slowdown = SLOWDOWN } = {}) {
  const context = await chrome.newContext({
    viewport: SCREEN,
    hasTouch: true,
    locale: 'ar-SA',
  });
  try {
    const page = await context.newPage();
    await page.addInitScript(WATCH);
    await page.addInitScript(record => Object.assign(localStorage, record), holds);
    const devTools = await context.newCDPSession(page);
    // Time in which the thread waits for a core of a busy machine doesn't count.
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await page.goto(address + path, { waitUntil: 'commit' });
    return await use(page, devTools);
  } finally {
    await context.close();
  }
}

const { userAgent } = await (await chrome.newBrowserCDPSession()).send('Browser.getVersion');

/**
 * The same without the test library's page, which follows every request and script and so slows the app down, more than
 * a floor: for what people wait for. `page` knows `evaluate` and `waitForTimeout`.
 */
export async function visitQuietly(path, use, { holds = stored() } = {}) {
  const tool = await chrome.newBrowserCDPSession();
  const { browserContextId } = await tool.send('Target.createBrowserContext');
  try {
    const { targetId } = await tool.send('Target.createTarget', { url: 'about:blank', browserContextId });
    const { sessionId } = await tool.send('Target.attachToTarget', { targetId, flatten: false });
    const answers = new Map();
    tool.on('Target.receivedMessageFromTarget', ({ message }) => {
      const { id, result, error } = JSON.parse(message);
      answers.get(id)?.(error ? { exceptionDetails: error } : result);
    });
    const send = async (method, params) => {
      const id = answers.size + 1;
      const answer = new Promise(done => answers.set(id, done));
      const message = JSON.stringify({ id, method, params });
      await tool.send('Target.sendMessageToTarget', { sessionId, message });
      const { exceptionDetails, ...result } = await answer;
      if (exceptionDetails) throw new Error(`${method}: ${JSON.stringify(exceptionDetails)}`);
      return result;
    };
    const call = (what, told) => `(${what})(${JSON.stringify(told)})`;
    const page = {
      evaluate: async (what, told) => {
        const how = { expression: call(what, told), awaitPromise: true, returnByValue: true };
        return (await send('Runtime.evaluate', how)).result.value;
      },
      waitForTimeout: time => new Promise(done => setTimeout(done, time)),
    };
    const hold = call(record => Object.assign(localStorage, record), holds);
    await send('Page.enable');
    await send('Page.addScriptToEvaluateOnNewDocument', { source: `${call(WATCH)};${hold}` });
    await send('Emulation.setDeviceMetricsOverride', { ...SCREEN, deviceScaleFactor: 1, mobile: false });
    await send('Emulation.setUserAgentOverride', { userAgent, acceptLanguage: 'ar-SA' });
    await send('Emulation.setTouchEmulationEnabled', { enabled: true });
    await send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await send('Page.navigate', { url: address + path });
    return await use(page);
  } finally {
    await tool.send('Target.disposeBrowserContext', { browserContextId });
    await tool.detach();
  }
}

/** Opens a page of the app over the one that shows. */
export async function go(page, route, params) {
  await page.evaluate(() => window.shown('[role=tablist]'));
  await page.evaluate(([route, params]) => window.testDoor.go(route, params), [route, params]);
}

/** The longest task since the last look. Browsers tell only of those over 50 ms: without one it is 0. */
export const longestTask = page =>
  page.evaluate(() => Math.max(0, ...window.tasks.splice(0).map(({ duration }) => duration)));

/** For how many milliseconds the main thread has worked so far. */
export async function worked(devTools) {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return 1000 * metrics.find(({ name }) => name === 'TaskDuration').value;
}

/** The memory that scripts hold, in bytes, once nothing unused is left in it. */
export async function heap(devTools) {
  await devTools.send('HeapProfiler.collectGarbage');
  return (await devTools.send('Runtime.getHeapUsage')).usedSize;
}

/** What the app asks for its first page, for the floor to ask the same. This visit also warms the back end up. */
const question = await visit('/', async page => {
  const request = await page.waitForRequest(request => request.url().includes(SEARCH));
  await page.evaluate(card => window.shown(card), CARD);
  return JSON.stringify({ url: request.url(), headers: request.headers(), body: request.postData() });
});

/** Opens the floor of lists. */
export const visitFloor = use => visitQuietly('/floor.html', use, { holds: { question } });

const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

export async function medians(measure) {
  const runs = [];
  for (let turn = 0; turn < RUNS; turn++) runs.push(await measure());
  return Object.fromEntries(Object.keys(runs[0]).map(name => [name, median(runs.map(found => found[name]))]));
}

/** Prints what was measured. Beyond its limit it is marked, and the command fails at its end. */
export function report(what, value, limit, unit) {
  const isHeld = value <= limit;
  if (!isHeld) process.exitCode = 1;
  console.log(`${isHeld ? '  ' : '! '}${what}: ${+value.toFixed(2)} ${unit}, at most ${limit}`);
}
