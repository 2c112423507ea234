import type { Locator } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { GET_NOTIFY_LEAD } from '../../src/services/endpoints/requirements';
import { routes } from '../../src/services/names/routes';
import { openAt } from '../support/openAt';
import { expect, signedIn, standStill, test } from '../support/test';

test.use({ viewport: { width: 320, height: 640 } });

async function boxOf(element: Locator) {
  const box = await element.boundingBox();
  if (!box) throw new Error(`${element} has no place`);
  return { ...box, end: box.x + box.width, foot: box.y + box.height, middle: box.x + box.width / 2 };
}

const LONG = 'What you should know before you buy a home that is still being built';

for (const [beside, route, params, title, end] of [
  ['a word', routes.UNIT_FILTER_PAGE_ROUTE, { compoundId: DEVELOPMENTS.mixedProject }, 'Filters', 'Reset'],
  ['a button', routes.NEW_HEADER_WEBVIEW, { headerTitle: LONG }, LONG, undefined],
] as const)
  test(`a title stands in the middle beside ${beside}, and covers no button`, async ({ page, server }) => {
    await openAt(page, route, { url: `${server}/pages/links`, ...params });
    const heading = page.getByRole('heading', { name: title });
    await expect(heading).toBeVisible();
    await standStill(heading);
    const name = await boxOf(heading);
    expect(Math.abs(name.middle - 160)).toBeLessThan(1);
    expect(name.foot).toBeLessThanOrEqual(52);
    expect(name.x).toBeGreaterThan((await boxOf(page.getByRole('button', { name: 'Back' }))).end);
    if (end) expect(name.end).toBeLessThan((await boxOf(page.getByRole('button', { name: end }))).x);
  });

test('news of an agent leaves the header free', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await backEnd.fault(GET_NOTIFY_LEAD, { body: { status: true, data: { requirementId: 1, brokerId: 1 } } });
  await openAt(page, routes.HELP_SUPPORT_PAGE_ROUTE);
  const news = page.getByRole('alert').filter({ hasText: 'New agents match your requirement' });
  await expect(news).toBeVisible();
  await standStill(news);
  expect((await boxOf(news)).y).toBeGreaterThan(52);
});
