// Measures the app in a browser on a processor slowed four times, beside a floor: a bare page of the same frameworks
// that fetches the same answer and writes it down as plain lines. Prints the medians of five runs, of all measures or
// of those named: `npm run bench -- chip typing`.
import { cpSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { gzipSync } from 'node:zlib';
import { findBrowser } from './browser.mjs';
import { browser, build, EXPO, install, run } from './ready.mjs';

const RUNS = Number(process.env.RUNS ?? 5);
const SLOWDOWN = 4;
const HOMES = 300;
const FOLDER = 'node_modules/.cache/bench';
const CARD = '[data-testid="virediroCard"]';
const LIST = '[data-testid="results"]';
const LINE = '[role=listitem]';
const SEARCH = '/search/listings';
/** How far one fling goes, and how fast in points a second: seven to eight homes. */
const [STEP, SPEED] = [5000, 4000];

install();
await browser();
build();
rmSync(FOLDER, { recursive: true, force: true });
cpSync('dist', FOLDER, { recursive: true });
run(
  `npx expo export:embed --platform web --dev false --entry-file scripts/floor.tsx --bundle-output ${FOLDER}/floor.js`,
  EXPO,
);
writeFileSync(
  `${FOLDER}/floor.html`,
  `<!doctype html><meta charset="utf-8"><style>html, body, #root { height: 100%; margin: 0; display: flex; flex: 1 }</style>
  <div id="root"></div><script src="/floor.js" defer></script>`,
);

const { register } = await import('tsx/cjs/api');
register();
const require = createRequire(import.meta.url);
const { serve } = require('../sandbox/server/serve.ts');
const { createWorld } = require('../sandbox/world/world.ts');
const { address, close } = await serve(createWorld(), { app: FOLDER });
const { chromium } = await import('@playwright/test');
const chrome = await chromium.launch({ executablePath: findBrowser() });

/** What stands in every page: its long tasks, and the moment when an element first shows. */
const WATCH = () => {
  window.tasks = [];
  new PerformanceObserver(list => window.tasks.push(...list.getEntries())).observe({ type: 'longtask' });
  window.shown = (selector, isIt = () => true) =>
    new Promise(done => {
      const look = () => {
        if (![...document.querySelectorAll(selector)].some(isIt)) return requestAnimationFrame(look);
        requestAnimationFrame(() => setTimeout(() => done(performance.now())));
      };
      look();
    });
};

/** What a person has who is past the first run. */
const root = JSON.stringify({
  userInfoReducer: JSON.stringify({ isOnBoardingScreenRender: false, isOpenOnBoardingTab: 1 }),
  _persist: JSON.stringify({ version: -1, rehydrated: true }),
});

/** Opens a page with an empty cache on a slow phone, lets `use` measure it, and closes it. */
async function visit(path, use, stored = { root }) {
  const context = await chrome.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ar-SA',
  });
  try {
    const page = await context.newPage();
    await page.addInitScript(WATCH);
    await page.addInitScript(record => Object.assign(localStorage, record), stored);
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await page.goto(address + path, { waitUntil: 'commit' });
    return await use(page, devTools);
  } finally {
    await context.close();
  }
}

/** The longest task since the last look. Browsers tell only of those over 50 ms: without one it is 0. */
const longestTask = page =>
  page.evaluate(() => Math.max(0, ...window.tasks.splice(0).map(({ duration }) => duration)));

/** What the app asks for its first page, for the floor to ask the same. This visit also warms the back end up. */
const question = await visit('/', async page => {
  const request = await page.waitForRequest(request => request.url().includes(SEARCH));
  await page.evaluate(card => window.shown(card), CARD);
  return JSON.stringify({ url: request.url(), headers: request.headers(), body: request.postData() });
});

async function firstHome() {
  const scripts = [];
  const app = await visit('/', async page => {
    const note = response => response.request().resourceType() === 'script' && scripts.push(response.body());
    page.on('response', note);
    const time = await page.evaluate(card => window.shown(card), CARD);
    // The late pages are fetched from now on.
    page.off('response', note);
    await Promise.all(scripts);
    return time;
  });
  const floor = await visit('/floor.html', page => page.evaluate(line => window.shown(line), LINE), {
    question,
  });
  const bytes = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
  return { app, floor, ratio: app / floor, script: bytes / 1000 };
}

/** Flings through the results three times: down while they come page by page, back up, and down again. */
const fling = () =>
  visit('/', async (page, devTools) => {
    await page.evaluate(card => window.shown(card), CARD);
    await page.waitForTimeout(1000);
    await page.evaluate(selector => {
      const { top, bottom } = document.querySelector(selector).getBoundingClientRect();
      // Rows run out at an edge first; behind them lies only what is as high as the whole list.
      const isBare = y => document.elementFromPoint(8, y).offsetHeight > 2 * innerHeight;
      Object.assign(window, { blank: 0, tasks: [] });
      const look = () => {
        if ([top + 50, bottom - 2].some(isBare)) window.blank++;
        requestAnimationFrame(look);
      };
      look();
    }, LIST);
    let pages = 0;
    page.on('response', response => response.url().includes(SEARCH) && pages++);
    const place = () => page.evaluate(list => document.querySelector(list).scrollTop, LIST);

    async function round(way, isDone) {
      while (!(await isDone())) {
        const before = await place();
        await devTools.send('Input.synthesizeScrollGesture', {
          ...{ x: 195, y: 500, yDistance: -way * STEP, speed: SPEED },
          gestureSourceType: 'mouse',
        });
        if ((await place()) === before) throw new Error(`The list is stuck at ${before} points.`);
      }
      const task = await longestTask(page);
      await devTools.send('HeapProfiler.collectGarbage');
      const { usedSize: heap } = await devTools.send('Runtime.getHeapUsage');
      // That collection is the benchmark's own.
      await page.waitForTimeout(200);
      await longestTask(page);
      return { task, heap };
    }
    const first = await round(1, () => pages >= HOMES / 16);
    const end = await place();
    const second = await round(-1, async () => (await place()) <= 0);
    const third = await round(1, async () => (await place()) >= end - 1);
    return {
      task: Math.max(first.task, second.task, third.task),
      blank: await page.evaluate(() => window.blank),
      growth: third.heap / second.heap,
    };
  });

/** From a tap on a kind of home to the new results, against the floor asking again. */
async function chip() {
  const refetch = (button, row) => async page => {
    await page.evaluate(selector => window.shown(selector), row);
    await page.waitForTimeout(3000);
    return page.evaluate(
      async ([button, row]) => {
        const old = new Set(document.querySelectorAll(row));
        const start = performance.now();
        document.querySelector(button).click();
        return (await window.shown(row, found => !old.has(found))) - start;
      },
      [button, row],
    );
  };
  const app = await visit('/', refetch('[role=checkbox]', CARD));
  const floor = await visit('/floor.html', refetch('[role=button]', LINE), {
    question,
  });
  return { app, floor, more: app - floor };
}

/** Types the name of a city into the place search, as quickly as people do, and waits for what it finds. */
const type = () =>
  visit('/search-revamp-route', async page => {
    const input = page.locator('input').first();
    await input.waitFor();
    await page.waitForTimeout(3000);
    let requests = 0;
    page.on('request', request => request.url().includes('/places/') && requests++);
    await input.focus();
    await longestTask(page);
    await page.keyboard.type('الرياض', { delay: 120 });
    await page.waitForTimeout(2000);
    return { task: await longestTask(page), requests };
  });

const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

async function medians(measure) {
  const runs = [];
  for (let turn = 0; turn < RUNS; turn++) runs.push(await measure());
  return Object.fromEntries(Object.keys(runs[0]).map(name => [name, median(runs.map(found => found[name]))]));
}

const report = (what, value, limit, unit) =>
  console.log(`${value <= limit ? '  ' : '! '}${what}: ${+value.toFixed(2)} ${unit}, at most ${limit}`);

const MEASURES = {
  async start() {
    const { app, floor, ratio, script } = await medians(firstHome);
    console.log(`first home ${app | 0} ms, floor ${floor | 0} ms`);
    report('first home, by the floor', ratio, 2, 'times');
    report('script for the first screen', script, 800, 'kB');
  },
  async chip() {
    const { app, floor, more } = await medians(chip);
    console.log(`new results ${app | 0} ms, floor ${floor | 0} ms`);
    report('new results after a tap, beyond the floor', more, 150, 'ms');
  },
  async typing() {
    const { task, requests } = await medians(type);
    report('longest long task from the first letter to the places found', task, 50, 'ms');
    report('requests for a pause', requests, 1, 'request');
  },
  async fling() {
    const { task, blank, growth } = await medians(fling);
    report(`longest long task in three flings through ${HOMES} homes`, task, 100, 'ms');
    report('blank rows', blank, 0, 'frames');
    report('heap after the third fling, by the second', growth, 1.1, 'times');
  },
};

try {
  const named = process.argv.slice(2);
  for (const name of named.length ? named : Object.keys(MEASURES)) await MEASURES[name]();
} finally {
  await chrome.close();
  await close();
}
