// A link or a message opens an auction over anything, also over another one.
import type { Page } from '@playwright/test';
import { AUCTIONS, biddingIdOf } from '../../sandbox/areas/auctions/seeds';
import { AUCTION_DETAILS_URL, PLACE_BID_URL } from '../../src/services/endpoints/auctions';
import { PAYMENT_CHECKOUT_URL } from '../../src/services/endpoints/payments';
import { DEV_AUCTION_REGISTRATION_WALLET } from '../../src/services/endpoints/wallet';
import { routes } from '../../src/services/names/routes';
import { payUnseen } from '../payments/steps';
import { button, heading } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';
import { toBids } from '../support/toBids';

const OWNER = '500000001';
const RESIDENT = '500000005';
const { live: FIRST, liveWithoutBids: OTHER, upcoming: TO_COME } = AUCTIONS;
const auction = (auctionId: number) => ({ params: { auctionId } });

/** The auctions and the amounts that the app has bid. */
const sentBids = async (backEnd: BackEnd) =>
  (await backEnd.requests(PLACE_BID_URL)).map(({ body }) => {
    const { tempAuctionId, amount } = body as { tempAuctionId: number; amount: number };
    return [tempAuctionId, amount];
  });
const strangerBids = (backEnd: BackEnd, id: number) => backEnd.steer('POST', 'auction', { id, do: 'bid' });
const isFollowed = async (backEnd: BackEnd, id: number) => {
  const said: { event: string }[] = await backEnd.steer('GET', `sockets?room=${biddingIdOf(id)}`);
  return said.length > 0 && said.at(-1)?.event !== 'auction:exit';
};

/** Waits until the next bid is `amount`, opens its confirmation, and returns the button that places it. */
async function bid(page: Page, amount: string) {
  const inFront = page.locator(':not([aria-hidden=true] *)');
  await expect(page.getByText(amount, { exact: true }).and(inFront)).toBeVisible();
  await button(page, 'Place a bid').click();
  const question = page.getByRole('dialog', { name: 'Confirm your bid' });
  await expect(question).toContainText(`${amount}?`);
  return question.getByRole('button', { name: /^Bid / });
}

test('each of two open auctions has its own price, room and bids', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, OWNER);
  await openAt(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(FIRST));
  await toBids(page);
  await expect(button(page, 'Place a bid')).toBeEnabled();

  await test.step('whoever goes back at once finds the first one, whatever still comes', async () => {
    await backEnd.fault(AUCTION_DETAILS_URL, { delayMs: 1500, times: 1 });
    const late = page.waitForResponse(response => response.url().endsWith(AUCTION_DETAILS_URL + OTHER));
    await goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(OTHER));
    await page.waitForURL(/auction-details?-page/);
    await page.goBack();
    await late;
    await bid(page, '480 SAR');
    await button(page, 'Cancel').click();
  });

  await goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(OTHER));
  await toBids(page);
  await expect.poll(() => isFollowed(backEnd, OTHER)).toBe(true);
  await expect.poll(() => isFollowed(backEnd, FIRST)).toBe(false);
  await strangerBids(backEnd, FIRST);
  await Promise.all([
    expect(page.getByRole('alert').filter({ hasText: 'New highest bid' })).toContainText('440 SAR'),
    strangerBids(backEnd, OTHER),
  ]);
  await (await bid(page, '480 SAR')).click();
  await expect.poll(() => sentBids(backEnd)).toHaveLength(1);

  // Back at the first auction, the page knows the bid that came meanwhile, and shows new bids again.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await button(page, 'Back').click();
  await expect.poll(() => isFollowed(backEnd, FIRST)).toBe(true);
  await bid(page, '520 SAR');
  await strangerBids(backEnd, FIRST);
  await (await bid(page, '560 SAR')).click();
  await expect
    .poll(() => sentBids(backEnd))
    .toEqual([
      [OTHER, 480],
      [FIRST, 560],
    ]);
});

test('a guest signs in on the auction that covers a bid, registers for it, and finds the bid again', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await openAt(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(FIRST));
  await button(page, 'Got it').click();
  await toBids(page);
  await expect(button(page, 'Place a bid')).toBeEnabled();

  await goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(TO_COME));
  await button(page, 'Register').click();
  await button(page, 'Sign in to continue').click();
  await page.getByLabel('Mobile number').fill(OWNER);
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await button(page, 'Register now').click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(heading(page, 'You are registered')).toBeVisible();
  await button(page, 'Done').click();
  await expect(button(page, 'Registered')).toBeDisabled();
  const [registered] = await backEnd.requests(DEV_AUCTION_REGISTRATION_WALLET);
  expect(registered?.body).toMatchObject({ auctionId: TO_COME });

  await button(page, 'Back').click();
  await (await bid(page, '480 SAR')).click();
  await expect.poll(() => sentBids(backEnd)).toEqual([[FIRST, 480]]);
});

test('a deposit that was paid beneath a link to the same auction is held once', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, RESIDENT);
  await openAt(page, routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE, { auctionId: FIRST });
  await button(page, 'Place a bid').click();
  await button(page, 'Hold the deposit').click();
  await page.getByRole('radio', { name: /card/i }).click();
  await button(page, 'Continue to payment').click();
  await payUnseen(page, backEnd);

  await goTo(page, routes.AUCTION_DETAILS_PAGE_ROUTE, auction(FIRST));
  await button(page, 'Place a bid').click();
  await expect(page.getByRole('dialog')).toContainText('You are registered');
  await button(page, 'Done').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Close').click();
  // The bank's page has gone meanwhile.
  await button(page, 'Back').click();
  await expect(page.getByRole('dialog', { name: 'Confirm your bid' })).toContainText('480 SAR');
  expect(await backEnd.requests(PAYMENT_CHECKOUT_URL)).toHaveLength(1);
});
