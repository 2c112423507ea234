// Auctions while many bid, and while nothing happens but the time.
import { go, load, longestTask, medians, report, steer, visit, visitQuietly, worked } from './measure.mjs';

const { AUCTIONS } = load('../../sandbox/areas/auctions/seeds.ts');

const SECONDS = 30;
const BIDS_A_SECOND = 20;

/** Strangers outbid each other while somebody looks at the auction. */
const bidding = () =>
  visitQuietly('/more', async page => {
    const auctionId = AUCTIONS.asset;
    await go(page, 'AUCTION_DETAILS_PAGE_ROUTE', { params: { auctionId } });
    await page.evaluate(() => window.shown('[role=timer]'));
    await page.waitForTimeout(5000);
    await longestTask(page);
    let last;
    for (let count = 0, start = Date.now(); count < SECONDS * BIDS_A_SECOND; count++) {
      await new Promise(done => setTimeout(done, start + (1000 * count) / BIDS_A_SECOND - Date.now()));
      last = (await steer('POST', 'auction', { id: auctionId, do: 'bid' })).bids.at(-1).amount;
    }
    await page.waitForTimeout(1000);
    const task = await longestTask(page);
    const bar = await page.evaluate(() => document.querySelector('[data-testid=detailPage]').textContent);
    return { task, missed: bar.includes(last.toLocaleString('en')) ? 0 : 1 };
  });

/** The list of auctions lies open, and its countdowns run. */
const rest = () =>
  visit('/auctions', async (page, devTools) => {
    await page.getByRole('timer').first().waitFor();
    await page.waitForTimeout(5000);
    const before = await worked(devTools);
    await page.waitForTimeout(10_000);
    return { share: ((await worked(devTools)) - before) / 100 };
  });

export const auctions = {
  async bids() {
    const { task, missed } = await medians(bidding);
    report(`longest long task in ${SECONDS} s with ${BIDS_A_SECOND} bids a second`, task, 50, 'ms');
    report('last bids that the page then lacks', missed, 0, 'bids');
  },
  async countdowns() {
    const { share } = await medians(rest);
    report('the main thread is busy while the auctions count down', share, 5, '%');
  },
};
