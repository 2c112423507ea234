// Measures the app in a browser on a processor slowed four times, beside a floor: a bare page of the same frameworks
// that fetches the same answer and writes it down as plain lines. Prints the medians of five runs; the long way through
// the results is gone once.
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
const { serve } = require('../sandbox/serve.ts');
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

/** Opens a page as at a first visit on a slow phone, lets `use` measure it, and closes it. */
async function visit(path, use, stored = {}) {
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

/** What the app asked for its first page, for the floor to ask the same. */
let question;

async function firstHome() {
  const scripts = [];
  const app = await visit('/', async page => {
    page.on(
      'response',
      response => response.request().resourceType() === 'script' && scripts.push(response.body()),
    );
    const asked = page.waitForRequest(request => request.url().includes(SEARCH));
    const time = await page.evaluate(card => window.shown(card), CARD);
    const request = await asked;
    question = { url: request.url(), headers: request.headers(), body: request.postData() };
    await Promise.all(scripts);
    return time;
  });
  const floor = await visit('/floor.html', page => page.evaluate(line => window.shown(line), LINE), {
    question: JSON.stringify(question),
  });
  const bytes = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
  return { app, floor, ratio: app / floor, script: bytes / 1000 };
}

/**
 * Flings through the results three times; the first time brings them page by page. To look for blank rows takes time
 * of its own, so the second round looks and the others are timed.
 */
const fling = () =>
  visit('/', async (page, devTools) => {
    await page.evaluate(card => window.shown(card), CARD);
    await page.waitForTimeout(1000);
    await page.evaluate(() => {
      for (let box = document.elementFromPoint(195, 500); box; box = box.parentElement)
        if (getComputedStyle(box).overflowY === 'auto') window.list = box;
      // Behind the rows lies only what is as high as the whole list; a row that waits to be drawn is busy.
      const isBare = y => {
        const found = document.elementFromPoint(195, y);
        return !found || found.offsetHeight > 2 * innerHeight || found.closest('[aria-busy=true]') !== null;
      };
      window.blank = 0;
      const look = () => {
        if (window.isWatched && [250, 450, 650].some(isBare)) window.blank++;
        requestAnimationFrame(look);
      };
      look();
    });
    let pages = 0;
    page.on('response', response => response.url().includes(SEARCH) && pages++);
    const heaps = [];
    let way = 0;
    let task = 0;
    for (let round = 0; round < 3; round++) {
      await page.evaluate(isWatched => Object.assign(window, { isWatched, tasks: [] }), round === 1);
      for (let gone = 0; round ? gone < way : pages < HOMES / 16; gone += STEP) {
        await devTools.send('Input.synthesizeScrollGesture', {
          x: 195,
          y: 500,
          yDistance: -STEP,
          speed: SPEED,
          gestureSourceType: 'mouse',
        });
        if (!round) way += STEP;
      }
      if (round !== 1)
        task = Math.max(task, ...(await page.evaluate(() => window.tasks.map(({ duration }) => duration))));
      await devTools.send('HeapProfiler.collectGarbage');
      heaps.push((await devTools.send('Runtime.getHeapUsage')).usedSize);
      await page.evaluate(() => window.list.scrollTo(0, 0));
    }
    return { task, blank: await page.evaluate(() => window.blank), growth: heaps[2] / heaps[1] };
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
    question: JSON.stringify(question),
  });
  return { app, floor, more: app - floor };
}

/** Types the name of a city into the place search, as quickly as people do. */
const type = () =>
  visit('/search-revamp-route', async page => {
    const input = page.locator('input').first();
    await input.waitFor();
    await page.waitForTimeout(3000);
    let requests = 0;
    page.on('request', request => request.url().includes('/places/') && requests++);
    await input.focus();
    await page.evaluate(() => {
      window.tasks = [];
    });
    await page.keyboard.type('الرياض', { delay: 120 });
    const task = await page.evaluate(() => Math.max(0, ...window.tasks.map(({ duration }) => duration)));
    await page.waitForTimeout(2000);
    return { task, requests };
  });

const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

async function medians(measure) {
  const runs = [];
  for (let turn = 0; turn < RUNS; turn++) runs.push(await measure());
  return Object.fromEntries(Object.keys(runs[0]).map(name => [name, median(runs.map(found => found[name]))]));
}

const report = (what, value, limit, unit) =>
  console.log(`${value <= limit ? '  ' : '! '}${what}: ${+value.toFixed(2)} ${unit}, at most ${limit}`);

try {
  const first = await medians(firstHome);
  console.log(`first home ${first.app | 0} ms, floor ${first.floor | 0} ms`);
  report('first home, by the floor', first.ratio, 2, 'times');
  report('script for the first screen', first.script, 900, 'kB');
  const chips = await medians(chip);
  console.log(`new results ${chips.app | 0} ms, floor ${chips.floor | 0} ms`);
  report('new results after a tap, beyond the floor', chips.more, 150, 'ms');
  const typed = await medians(type);
  report('longest task for a letter in the place search', typed.task, 50, 'ms');
  report('requests for a pause', typed.requests, 1, '');
  const flung = await fling();
  report(`longest task in a fling through ${HOMES} homes`, flung.task, 100, 'ms');
  report('frames with blank rows', flung.blank, 0, '');
  report('heap after the third fling, by the second', flung.growth, 1.1, 'times');
} finally {
  await chrome.close();
  await close();
}
