import type { Page } from '@playwright/test';
import { expect } from '../support/test';
import { sweep } from './rounds';
import { test } from './test';
import { leaveVisit, openVisit } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** What changes by itself: times, visitors, and which photo of a gallery shows. */
const MOVING = /timer|\d+[smhd] |\d [سد]( |$)|\d\d:\d\d|people are viewing|يشاهدون هذا|photo|gallery|- img/i;
/** News that comes once, with what belongs to it. */
const NEWS = /^( *)- alert.*\n(\1 +.*\n)*/gm;
/** How far ahead a list has made its rows depends on when they came, so those far below the screen don't count. */
const hideFarRows = (page: Page) =>
  page.locator('[style*="contain:"]').evaluateAll(rows => {
    for (const row of rows) if (row.getBoundingClientRect().top > 2 * innerHeight) row.ariaHidden = 'true';
  });
const said = async (page: Page) => {
  await hideFarRows(page);
  const lines = (await page.locator('body').ariaSnapshot()).replace(NEWS, '').split('\n');
  return lines
    .filter(line => !MOVING.test(line))
    .join('\n')
    .replace(/- text:|['":-]/g, '')
    .split(/\s+/)
    .join(' ');
};

for (const language of ['ar', 'en'] as const)
  sweep(language, `says the same however the answers are written (${language})`, async seen => {
    const { page, backEnd, visit, scene } = seen;
    // A tab stays open, and asks for nothing anew.
    if (visit.hasTabs) return;
    const usual = await said(page);
    await leaveVisit(page);
    await backEnd.fault('', { otherwise: true });
    await openVisit(page, visit, scene);
    expect.soft(await said(page)).toEqual(usual);
  });
