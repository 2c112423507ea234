import type { Page } from '@playwright/test';
import { AUCTIONS, biddingIdOf, GROUPS } from '../../sandbox/areas/auctions/seeds';
import type { AuctionNumber } from '../../src/domain/auction/records';
import { AUCTION_SPECIFIC_PROPERTIES, AUCTION_WITHDRAWAL_URL } from '../../src/services/endpoints/auctions';
import { routes } from '../../src/services/names/routes';
import { button } from '../support/find';
import { atRest } from '../support/map';
import { goTo, start } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';
import { toBids } from '../support/toBids';

const go = (page: Page, auctionId: AuctionNumber, more?: object) =>
  goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId, ...more } });
const steer = (backEnd: BackEnd, id: AuctionNumber, command: string, more?: object) =>
  backEnd.steer('POST', 'auction', { id, do: command, ...more });

/** Starts the app, opens the auction, and waits until the app has entered the auction's room. */
async function follow(page: Page, backEnd: BackEnd, auctionId: AuctionNumber) {
  await start(page);
  await go(page, auctionId);
  await isFollowed(backEnd, auctionId);
}
const isFollowed = (backEnd: BackEnd, auctionId: AuctionNumber) =>
  expect
    .poll(() => backEnd.steer('GET', `sockets?room=${biddingIdOf(auctionId)}`))
    .toContainEqual(expect.objectContaining({ event: 'auction:room' }));

test.slow();

test('one auction after another: nothing of the first shows in the second', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.live);
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('480 SAR', { exact: true }).first()).toBeVisible();

  await page.goBack();
  await go(page, AUCTIONS.upcoming);
  await expect(button(page, 'Register')).toBeVisible();
  await expect(page.getByText('Starts in')).toBeVisible();
  await expect(page.getByText('480 SAR')).toHaveCount(0);
  await isFollowed(backEnd, AUCTIONS.upcoming);
  await steer(backEnd, AUCTIONS.live, 'bid');

  // The first bid after the start gets no notice, the second gets one, and the bid on the other auction none.
  await steer(backEnd, AUCTIONS.upcoming, 'start');
  await expect(page.getByText('Ends in')).toBeVisible();
  await steer(backEnd, AUCTIONS.upcoming, 'bid');
  await expect(page.getByText(/440 SAR/).first()).toBeVisible();
  await steer(backEnd, AUCTIONS.upcoming, 'bid');
  await expect(page.getByText(/New highest bid/)).toHaveCount(1);
});

test('what the highest bid costs stays open while others bid, and follows them', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.live);
  const costs = page.getByRole('dialog', { name: 'What the highest bid costs' });
  await page.getByRole('button', { name: 'What the highest bid costs' }).click();
  for (const amount of ['480 SAR', '520 SAR']) {
    await steer(backEnd, AUCTIONS.live, 'bid');
    await expect(costs).toContainText(amount);
  }
});

test('the price over an open photo follows the bids', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.asset);
  await page.getByTestId('mediaCarousel').getByRole('button').first().click();
  for (const amount of ['2,240 SAR', '2,280 SAR']) {
    await steer(backEnd, AUCTIONS.asset, 'bid');
    await expect(page.getByTestId('gallery')).toContainText(amount);
  }
});

test('the pulse of a live auction shows nothing between the end of a ring and the next', async ({ page }) => {
  await start(page);
  await go(page, AUCTIONS.live);
  const ends = () =>
    page.evaluate(() =>
      document.getAnimations().flatMap(animation => {
        const { target } = animation.effect as KeyframeEffect;
        if (animation.effect?.getTiming().iterations !== Infinity || !target) return [];
        animation.currentTime = 1599.92;
        return Number(getComputedStyle(target).opacity);
      }),
    );
  await button(page, 'Place a bid').waitFor();
  expect(await ends()).toContain(0);
});

test('an auction that closes tells the winner, and its page can no longer be bid on', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.own);
  await expect(page.getByTestId('auctionStatusAlert')).toContainText('on hold');
  await steer(backEnd, AUCTIONS.own, 'close');
  await expect(page.getByRole('heading', { name: 'Congratulations, you won!' })).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByText(/^Ended on/).last()).toBeVisible();
  await expect(page.getByTestId('auctionStatusAlert')).not.toContainText('on hold');
  await expect(page.getByRole('button', { name: 'Place a bid' })).toHaveCount(0);
});

test('an auction that its seller edits is left, and comes back as it is then', async ({ page, backEnd }) => {
  await follow(page, backEnd, AUCTIONS.live);
  await button(page, 'Got it').click();
  await steer(backEnd, AUCTIONS.live, 'edit');
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toBeVisible();
  await page.route(`**${AUCTION_SPECIFIC_PROPERTIES}*`, async route => {
    const response = await route.fetch();
    const { data, ...body } = await response.json();
    await route.fulfill({ response, json: { ...body, data: { ...data, description: 'With a new roof' } } });
  });
  // The notice goes by itself once the seller has finished.
  await steer(backEnd, AUCTIONS.live, 'endEdit');
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toHaveCount(0);
  await expect(button(page, 'Place a bid')).toBeVisible();
  await expect(page.getByText('With a new roof')).toBeVisible();

  await steer(backEnd, AUCTIONS.live, 'edit');
  await button(page, 'Got it').click();
  await expect(page.getByTestId('detailPage')).toHaveCount(0);
  // Whoever opens it meanwhile learns it too.
  await go(page, AUCTIONS.live);
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toBeVisible();
});

test('while a group is edited nobody bids on its homes, and afterwards they can again', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.asset);
  await toBids(page);
  await steer(backEnd, GROUPS.centre, 'edit');
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toBeVisible();
  await expect(page.getByText('Your next bid')).toHaveCount(0);
  await steer(backEnd, GROUPS.centre, 'endEdit');
  await expect(page.getByRole('heading', { name: 'This auction is being updated' })).toHaveCount(0);
  await toBids(page);
  await expect(button(page, 'Place a bid')).toBeEnabled();
});

test('an auction that nobody knows leads to all others', async ({ page }) => {
  await start(page);
  await go(page, 99_999);
  await expect(page.getByRole('heading', { name: 'This auction is no longer available' })).toBeVisible();
  // A reload forgets which auction was open.
  await goTo(page, routes.GROUP_AUCTION_PAGE_ROUTE);
  await expect(page.getByText('Please open it again from the list of auctions.')).toBeVisible();
  await button(page, 'All auctions').click();
  await expect(page.getByRole('tab', { name: 'Auctions' })).toHaveAttribute('aria-selected', 'true');
});

test('a rental contract opens where it was pressed, though the one above it closes', async ({ page }) => {
  await start(page);
  await go(page, AUCTIONS.live);
  await button(page, 'Got it').click();
  const contract = (number: number) => page.getByRole('button', { name: `Title deed ${number}:` });
  await page.getByTestId('detailBlocks').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(contract(3)).toBeInViewport({ timeout: 500 });
  }).toPass();
  await contract(1).click();
  await contract(3).scrollIntoViewIfNeeded();
  const top = async () => (await contract(3).boundingBox())?.y;
  const before = await top();
  await contract(3).click();
  await expect(contract(1)).toHaveAttribute('aria-expanded', 'false');
  expect(await top()).toBeCloseTo(before ?? 0, 0);
});

test('whoever holds the highest bid cannot leave; others get their deposit back', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.asset);
  // The page says nothing about what happens to the other auctions of the group.
  await steer(backEnd, AUCTIONS.assetWithoutBids, 'unapprove', { status: 'withdrawn' });
  await steer(backEnd, AUCTIONS.assetUpcoming, 'cancel');
  const withdraw = async () => {
    await button(page, 'More options').click();
    await button(page, 'Withdraw').click();
    await button(page, 'Yes').click();
  };
  await backEnd.fault(AUCTION_WITHDRAWAL_URL, { body: { status: false }, times: 1 });
  await withdraw();
  await expect(page.getByText('You could not withdraw')).toHaveCount(1);

  await steer(backEnd, AUCTIONS.asset, 'bid', { phoneNumber: '500000001' });
  await withdraw();
  await expect(page.getByRole('heading', { name: 'You hold the highest bid' })).toBeVisible();
  await button(page, 'Got it').click();
  await backEnd.fault(AUCTION_WITHDRAWAL_URL, { body: { status: false, data: {} }, times: 1 });
  await withdraw();
  await expect(page.getByText('You could not withdraw')).toHaveCount(1);
  await button(page, 'Got it').click();

  await steer(backEnd, AUCTIONS.asset, 'bid');
  await withdraw();
  await expect(page.getByText('Withdrawal confirmed')).toBeVisible();
  await expect(page.getByTestId('auctionStatusAlert')).toHaveCount(0);
});

test('a bid placed while the server took no connections shows once it does', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.live);
  await expect(page.getByText('440 SAR', { exact: true }).first()).toBeVisible();
  await backEnd.steer('POST', 'sockets/drop', { seconds: 2, refuse: true });
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText('480 SAR', { exact: true }).first()).toBeVisible();
  const types = async () => (await backEnd.requests('/socket-log')).map(({ query }) => query.type);
  await expect.poll(async () => (await types()).filter(type => type === 'auction_room')).toHaveLength(2);
  // The room reports the next bid again, and the page shows one notice for it.
  await steer(backEnd, AUCTIONS.live, 'bid');
  await expect(page.getByText(/has bid 520\sSAR/)).toHaveCount(1);
  await expect.poll(types).toEqual(expect.arrayContaining(['auction_room', 'disconnect', 'bid_create']));
});

test('an auction that is opened without a connection loads once that is back', async ({ page, context }) => {
  await start(page);
  await go(page, AUCTIONS.live);
  await button(page, 'Got it').click();
  // If the connection ended while the map's script loads, the test would report an error.
  await atRest(page);
  await context.setOffline(true);
  await go(page, AUCTIONS.upcoming);
  await expect(button(page, 'Try again')).toBeVisible();
  await context.setOffline(false);
  await expect(button(page, 'Register')).toBeVisible();
});

test('a guest follows an auction, signs in for it, and finds their own part in it', async ({
  page,
  backEnd,
}) => {
  await follow(page, backEnd, AUCTIONS.own);
  await button(page, 'Got it').click();
  await expect(page.getByTestId('auctionStatusAlert')).toHaveCount(0);
  await button(page, 'Follow the auction').click();
  await page.getByLabel('Mobile number').pressSequentially('500000001');
  await page.getByRole('button', { name: 'Continue' }).last().click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(button(page, 'Stop following the auction')).toBeVisible();
  await expect(page.getByTestId('auctionStatusAlert')).toContainText('on hold');
});

test('an auction that is taken off the market leads to the others', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await follow(page, backEnd, AUCTIONS.live);
  await steer(backEnd, AUCTIONS.live, 'unapprove', { status: 'withdrawn' });
  await expect(page.getByRole('heading', { name: 'This auction was withdrawn' })).toBeVisible();
  await button(page, 'Explore auctions').click();
  await expect(page.getByRole('tab', { name: 'Auctions' })).toHaveAttribute('aria-selected', 'true');
});
