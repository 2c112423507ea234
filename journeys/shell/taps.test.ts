import type { Locator, Page } from '@playwright/test';
import { AUCTIONS, biddingIdOf } from '../../sandbox/areas/auctions/seeds';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import { SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { button } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, open, settled, signedIn, standStill, test } from '../support/test';

/** Taps one place twice, whatever lies there by then. The page does it itself: a busy machine would stretch the pause. */
async function doubleTap(page: Page, button: Locator) {
  await button.click({ trial: true });
  const { x, y, width, height } = (await button.boundingBox())!;
  await page.evaluate(
    async ([clientX, clientY]) => {
      for (const pause of [0, 160]) {
        await new Promise(done => setTimeout(done, pause));
        const target = document.elementFromPoint(clientX, clientY)!;
        const changedTouches = [new Touch({ identifier: 1, target, clientX, clientY })];
        const init = { bubbles: true, cancelable: true, changedTouches };
        target.dispatchEvent(new TouchEvent('touchstart', { ...init, touches: changedTouches }));
        target.dispatchEvent(new TouchEvent('touchend', init));
        target.dispatchEvent(new MouseEvent('click', { ...init, clientX, clientY, detail: 1 }));
      }
    },
    [x + width / 2, y + height / 2] as const,
  );
}

const plot = { id: DEVELOPMENTS.masterPlan + 9, compoundId: DEVELOPMENTS.masterPlan };

for (const [name, next, sign, dialogs, route, params] of [
  ['Reserve', 'Continue', 'Continue', 1, routes.PLOT_DETAIL_PAGE, { params: plot }],
  [
    'Place a bid',
    'Place a bid',
    /^Raise/,
    0,
    routes.AUCTION_DETAILS_PAGE_ROUTE,
    { params: { auctionId: AUCTIONS.live } },
  ],
] as const)
  test(`a double tap on "${name}" doesn't press "${next}", which comes to lie there`, async ({
    page,
    backEnd,
  }) => {
    await signedIn(page, backEnd);
    await openAt(page, route, params);
    await doubleTap(page, button(page, name));
    await page.getByRole('button', { name: sign }).last().waitFor();
    await button(page, next).click({ trial: true });
    await expect(page.getByRole('dialog')).toHaveCount(dialogs);
  });

test('a double click with a mouse selects no text of the page that comes up', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await openAt(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.detailed } });
  await page.getByRole('button', { name: 'Call', exact: true }).last().dblclick();
  await expect(page.getByTestId('sellerInfo')).toBeVisible();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
});

test('a double tap on a button that closes its page presses nothing in the bar that was beneath', async ({
  page,
}) => {
  await open(page, '/', { language: 'en' });
  await page.getByRole('button', { name: 'Search', exact: true }).click();
  await doubleTap(page, page.getByRole('button', { name: 'Show homes' }));
  await page.getByRole('button', { name: 'Add', exact: true }).click({ trial: true });
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a double tap that changes between list and map presses nothing in the one that comes up', async ({
  page,
}) => {
  await open(page, '/', { language: 'en' });
  await button(page, 'Map').click();
  // Its middle comes to lie between two buttons, its text on one.
  await doubleTap(page, button(page, 'List').getByText('List'));
  await button(page, 'Sort').click({ trial: true });
  await doubleTap(page, button(page, 'Map'));
  await button(page, 'List').click({ trial: true });
});

test('a double tap that takes an entry away leaves the one that moves into its place', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const hearts = page.getByRole('button', { name: 'Save', exact: true });
  for (let row = 0; row < 3; row++) await hearts.first().click();
  const saved = page.getByRole('button', { name: 'Saved', exact: true }).filter({ visible: true });
  await expect(saved).toHaveCount(3);
  await goTo(page, routes.FAVORITE_PAGE_ROUTE);
  await doubleTap(page, saved.first());
  await expect(saved).toHaveCount(2);
});

test('a double tap that takes the last entry away opens none of those that move down into its place', async ({
  page,
  backEnd,
}) => {
  const { token } = await signedIn(page, backEnd);
  const entityIds = [AUCTIONS.live, AUCTIONS.own].map(auction => ({
    id: biddingIdOf(auction),
    propIdentityType: 95,
  }));
  await backEnd.ask(SAVE_FAV_URL, { type: consts.FOLLOWED_AUCTION, entityIds }, token);
  await openAt(page, routes.REGISTERED_AUCTIONS_PAGE_ROUTE, { isFollowedPage: true });
  const bells = page.getByRole('button', { name: 'Stop following the auction' });
  await expect(bells).toHaveCount(2);
  await bells.first().hover();
  await page.mouse.wheel(0, 3000);
  await expect(bells.first()).not.toBeInViewport();
  await doubleTap(page, bells.last());
  await settled(page);
  await expect(page.getByRole('tab', { name: 'Live' })).toBeVisible();
});

test('a tap on the open tab leads to the top of its list, one that leads back to it does not', async ({
  page,
}) => {
  await open(page, '/', { language: 'en' });
  const search = page.getByRole('tab', { name: 'Search' });
  const title = page.getByRole('heading', { name: /^Homes for sale/ });
  const heart = page.getByRole('button', { name: 'Save', exact: true }).nth(4);
  await heart.scrollIntoViewIfNeeded();
  await expect(title).not.toBeInViewport();
  await search.click();
  await expect(title).toBeInViewport();

  await heart.scrollIntoViewIfNeeded();
  await button(page, 'Add').click();
  await search.click();
  await expect(heart).toBeInViewport();
  await page.getByRole('tab', { name: 'Projects' }).click();
  await doubleTap(page, search);
  await expect(heart).toBeInViewport();
});

test('a double tap that closes a filter opens nothing beneath it', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const auctions = page.getByRole('tab', { name: 'Auctions' });
  await auctions.click();
  await button(page, 'Seller').click();
  await doubleTap(page, page.getByTestId('panelShade'));
  await settled(page);
  await expect(page.getByTestId('panelShade')).toHaveCount(0);
  await expect(auctions).toBeVisible();
});

test('a tap on its way as the pages move down or up presses nothing', async ({ page }) => {
  await open(page, '/', { language: 'en' });
  const villa = page.getByRole('checkbox', { name: 'Villa / townhouse', exact: true });
  await standStill(villa);
  for (const onLine of [false, true]) {
    // In the page itself, or a busy machine would tap too late.
    await villa.evaluate(async (element, onLine) => {
      const { top } = element.getBoundingClientRect();
      Object.defineProperty(navigator, 'onLine', { value: onLine, configurable: true });
      dispatchEvent(new Event(onLine ? 'online' : 'offline'));
      while (element.getBoundingClientRect().top === top) await new Promise(requestAnimationFrame);
      const { x: clientX, y: clientY } = element.getBoundingClientRect();
      element.dispatchEvent(new MouseEvent('click', { clientX, clientY, bubbles: true, detail: 1 }));
    }, onLine);
    await expect(villa).not.toBeChecked();
  }
  await villa.click();
  await expect(villa).toBeChecked();
});

test('a tap that closes a hint presses nothing beneath it', async ({ page }) => {
  await openAt(page, routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: AUCTIONS.upcoming } });
  const hint = button(page, 'Got it');
  await hint.click({ trial: true });
  const { x, y } = (await page
    .getByRole('button', { name: 'Register', includeHidden: true })
    .last()
    .boundingBox())!;
  await page.touchscreen.tap(x + 40, y + 20);
  await expect(hint).toHaveCount(0);
  await button(page, 'Register').click({ trial: true });
});
