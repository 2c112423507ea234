// Servers may send ids and amounts as texts, and lists under other names. Every page must still say the same.
import type { Page } from '@playwright/test';
import { expect } from '../support/test';
import { sweep } from './rounds';
import { test } from './test';
import { leaveVisit, openVisit } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** What changes by itself: times, visitors, and which photo of a gallery shows. */
const MOVING = /timer|\d+[smhd] |\d [سد]( |$)|\d:\d\d|people are viewing|يشاهدون هذا|photo|gallery|- img/i;
/** A notice that shows only once, with the lines inside it. */
const NEWS = /^( *)- alert.*(\n\1 +.*)*/gm;
const ROW = '[style*="contain:"]';
/** A list draws its rows in small steps. Waits until the missing rows would stand far below the screen. */
const makeRows = (page: Page) =>
  page.waitForFunction(row => {
    const rooms = [...document.querySelectorAll(`${row} + :not(${row})`)].map(room =>
      room.getBoundingClientRect(),
    );
    return rooms.every(({ top, height }) => !height || top > 2.5 * innerHeight);
  }, ROW);
/**
 * Hides the rows far below the screen, because a list doesn't always draw the same number of them. Returns
 * how many rows each list keeps. The second reading gets these numbers as `near`, because a time that fills
 * one more line moves the rows.
 */
const hideFarRows = (page: Page, near?: number[]) =>
  page.evaluate(
    ([row, near]) => {
      const lists = new Set([...document.querySelectorAll(row)].map(({ parentElement }) => parentElement));
      return [...lists].map((list, at) => {
        const rows = [...(list?.children ?? [])].filter(child => child.matches(row));
        const isNear = (child: Element) => child.getBoundingClientRect().top < 2 * innerHeight;
        const count = near?.[at] ?? rows.filter(isNear).length;
        for (const far of rows.slice(count)) far.ariaHidden = 'true';
        return count;
      });
    },
    [ROW, near] as const,
  );
async function read(page: Page, nearRows?: number[]) {
  await makeRows(page);
  const near = await hideFarRows(page, nearRows);
  const lines = (await page.locator('body').ariaSnapshot()).replace(NEWS, '').split('\n');
  const said = lines
    .filter(line => !MOVING.test(line))
    .join('\n')
    .replace(/- text:|['":-]/g, '')
    .trim()
    .split(/\s+/)
    .join(' ');
  return { said, near };
}

for (const language of ['ar', 'en'] as const)
  sweep(language, `says the same however the answers are written (${language})`, async seen => {
    const { page, backEnd, visit, scene } = seen;
    // The page of a tab stays open, and doesn't load its data again.
    if (visit.hasTabs) return;
    const usual = await read(page);
    await leaveVisit(page);
    await backEnd.fault('', { otherwise: true });
    await openVisit(page, visit, scene);
    expect.soft((await read(page, usual.near)).said).toEqual(usual.said);
  });
