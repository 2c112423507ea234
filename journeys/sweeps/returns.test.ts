// Somebody comes back hours later, and the connection only claims to be there: what showed stays until there is something newer.
import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { expect } from '../support/test';
import { sweep } from './rounds';
import { test } from './test';
import { rest } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** After so long, every page asks again. */
const AWAY_MS = 4 * 3_600_000;

/** Time passes here, or nothing stands here: after a failure nobody knows whether that is still so. */
const MAY_GO =
  '[aria-hidden=true], [role=timer], [data-testid=empty], [data-testid=banner], [data-testid=passingBanner]';

/**
 * Goes to another app and comes back. The returned function tells which words have been missing since, if only for a moment.
 */
async function comeBack(page: Page) {
  await page.evaluate(
    ([away, mayGo]) => {
      const words = () => {
        const found: string[] = [];
        const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
        for (let node = walker.nextNode(); node; node = walker.nextNode()) {
          const box = node.parentElement;
          const text = node.textContent?.trim();
          if (text && !/\d/.test(text) && !box?.closest(mayGo) && box?.checkVisibility()) found.push(text);
        }
        return new Set(found);
      };
      const turn = (value: 'hidden' | 'visible') => {
        Object.defineProperty(document, 'visibilityState', { value, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      };
      const before = words();
      const lost = new Set<string>();
      const now = Date.now;
      turn('hidden');
      Date.now = () => now() + away;
      turn('visible');
      let frame = requestAnimationFrame(function look() {
        for (const word of before.difference(words())) lost.add(word);
        frame = requestAnimationFrame(look);
      });
      Object.assign(globalThis, {
        endVisit() {
          cancelAnimationFrame(frame);
          Date.now = now;
          return [...lost];
        },
      });
    },
    [AWAY_MS, MAY_GO] as const,
  );
  return () => page.evaluate(() => (globalThis as unknown as { endVisit: () => string[] }).endVisit());
}

sweep('en', 'stays for somebody who comes back', async ({ page, backEnd, visit }) => {
  // It closes by itself.
  if (visit.route === routes.COMMISSION_THANKS_PAGE_ROUTE) return;
  await backEnd.fault('', { delayMs: 200, status: 500 });
  const missed = await comeBack(page);
  await rest(page);
  expect.soft(await missed(), 'gone while it was asked for, or after that had failed').toEqual([]);
  await backEnd.mend();
});
