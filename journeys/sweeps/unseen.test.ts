// What nobody sees costs nothing: a phone's battery lasts no longer than the busiest page beneath the one in front.
import { routes } from '../../src/services/names/routes';
import { expect } from '../support/test';
import { endlessOutOfView, workBeneath } from './findings';
import { sweep } from './rounds';
import { test } from './test';
import { coverVisit } from './visiting';

test.use({ trace: 'off', keepsSessions: true });
test.slow();

const softly = expect.configure({ soft: true });

sweep('en', 'rests once nobody sees it', async ({ page, backEnd, visit }) => {
  // What shows is looked at once a second.
  await softly.poll(() => endlessOutOfView(page), 'moves out of view').toEqual([]);
  // It is the page that covers all others here.
  if (visit.route === routes.WALLET_CONTACT_PAGE_ROUTE) return;
  // A map that is covered early still comes to the end of its loading.
  await expect(page.locator('[data-testid=map][aria-busy=true]')).toHaveCount(0);
  await coverVisit(page);
  await backEnd.steer('DELETE', 'sockets');
  expect.soft(await workBeneath(page), 'goes on beneath another page').toEqual([]);
  expect.soft(await backEnd.steer('GET', 'sockets'), 'said to the auction server').toEqual([]);
});
