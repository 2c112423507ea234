import type { Page } from '@playwright/test';
import { expect } from '../support/test';
import { sweep } from './rounds';
import { test } from './test';
import { leaveVisit, openVisit } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

/** What changes by itself: times, visitors, and which photo of a gallery shows. */
const MOVING = /timer|\d+[smhd] |\d\d:\d\d|people are viewing|photo|gallery|- img/i;
const said = async (page: Page) => {
  const lines = (await page.locator('body').ariaSnapshot()).split('\n').filter(line => !MOVING.test(line));
  return lines
    .join('\n')
    .replace(/- text:|['":-]/g, '')
    .split(/\s+/)
    .join(' ');
};

sweep('en', 'says the same however the answers are written', async ({ page, backEnd, visit, scene }) => {
  // A tab stays open, and asks for nothing anew.
  if (visit.hasTabs) return;
  const usual = await said(page);
  await leaveVisit(page);
  await backEnd.fault('', { otherwise: true });
  await openVisit(page, visit, scene);
  expect.soft(await said(page)).toEqual(usual);
});
