// The results: asking for others, opening one, finding a place, and flinging through them.
import {
  CARD,
  heap,
  LINE,
  longestTask,
  medians,
  report,
  SEARCH,
  visit,
  visitFloor,
  visitQuietly,
} from './measure.mjs';

const HOMES = 300;
const LIST = '[data-testid="results"]';
/** How far one fling goes, and how fast in points a second: seven to eight homes. */
const [STEP, SPEED] = [5000, 4000];
/** What follows the first cards, such as the late pages, is over by then. */
const REST = 3000;

/** From a tap to new rows. */
const refetch = (button, row) => async page => {
  await page.evaluate(selector => window.shown(selector), row);
  await page.waitForTimeout(REST);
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
const floorAgain = () => visitFloor(refetch('[role=button]', LINE));

/** From a tap on a kind of home to the new results, against the floor asking again. */
async function chip() {
  const app = await visitQuietly('/', refetch('[role=checkbox]', CARD));
  const floor = await floorAgain();
  return { app, floor, more: app - floor };
}

/** From a tap on a card to its listing's price and first picture, against the floor asking again. */
async function open() {
  const app = await visitQuietly('/', async page => {
    await page.evaluate(card => window.shown(card), CARD);
    await page.waitForTimeout(REST);
    return page.evaluate(async card => {
      const start = performance.now();
      document.querySelector(`${card} [role=link]`).click();
      const shown = await Promise.all([
        window.shown('[data-testid=detailPrice]', ({ textContent }) => /\d/.test(textContent)),
        window.shown('[data-testid=detailPage] img', ({ naturalWidth, style, width }) => {
          return naturalWidth && width > innerWidth / 2 && style.visibility !== 'hidden';
        }),
      ]);
      return Math.max(...shown) - start;
    }, CARD);
  });
  const floor = await floorAgain();
  return { app, floor, ratio: app / floor };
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
          x: 195,
          y: 500,
          yDistance: -way * STEP,
          speed: SPEED,
          gestureSourceType: 'mouse',
        });
        if ((await place()) === before) throw new Error(`The list is stuck at ${before} points.`);
      }
      const found = { task: await longestTask(page), heap: await heap(devTools) };
      // That collection is the benchmark's own.
      await page.waitForTimeout(200);
      await longestTask(page);
      return found;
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

/** Types the name of a city into the place search, as quickly as people do, and waits for what it finds. */
const type = () =>
  visit('/search-revamp-route', async page => {
    const input = page.locator('input').first();
    await input.waitFor();
    await page.waitForTimeout(REST);
    let requests = 0;
    page.on('request', request => request.url().includes('/places/') && requests++);
    await input.focus();
    await longestTask(page);
    await page.keyboard.type('الرياض', { delay: 120 });
    await page.waitForTimeout(2000);
    return { task: await longestTask(page), requests };
  });

export const lists = {
  async chip() {
    const { app, floor, more } = await medians(chip);
    console.log(`new results ${app | 0} ms, floor ${floor | 0} ms`);
    report('new results after a tap, beyond the floor', more, 150, 'ms');
  },
  async open() {
    const { app, floor, ratio } = await medians(open);
    console.log(`price and picture of a listing ${app | 0} ms, floor ${floor | 0} ms`);
    report("a listing's price and first picture after a tap, by the floor", ratio, 2, 'times');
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
