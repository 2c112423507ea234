// Somebody comes back the next day, and the connection only claims to be there: what showed stays until there is something newer.
import type { Page } from '@playwright/test';
import { expect } from '../support/test';
import { sweep } from './rounds';
import { test } from './test';
import { rest } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** The words in sight. Numbers count down, and a page on which nothing stands may say so in another way. */
const wordsOn = (page: Page) =>
  page.evaluate(() => {
    const words: string[] = [];
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const box = node.parentElement;
      const text = node.textContent?.trim();
      const isHidden = box?.closest('[aria-hidden=true], script, style, [data-testid=outcome]');
      if (text && !/\d/.test(text) && !isHidden && box?.checkVisibility()) words.push(text);
    }
    return words;
  });

/** Moves the clock on from now. */
const setClock = (page: Page, hours: number) =>
  page.evaluate(hours => {
    const home = globalThis as { now?: () => number };
    home.now ??= Date.now;
    const { now } = home;
    Date.now = () => now() + hours * 3_600_000;
  }, hours);

const turn = (page: Page, visibility: 'hidden' | 'visible') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibility);

sweep('en', 'stays for somebody who returns the next day', async ({ page, backEnd }) => {
  const before = await wordsOn(page);
  const lost = async () => {
    const now = await wordsOn(page);
    return before.filter(text => !now.includes(text));
  };
  await backEnd.fault('', { delayMs: 400, status: 500 });
  await turn(page, 'hidden');
  await setClock(page, 24);
  await turn(page, 'visible');
  await page.waitForTimeout(250);
  expect.soft(await lost(), 'gone while it is asked for').toEqual([]);
  await rest(page);
  expect.soft(await lost(), 'gone after a failure').toEqual([]);
  await backEnd.mend();
  await setClock(page, 0);
});
