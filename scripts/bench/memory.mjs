// What pages leave behind once they are closed.
import { go, heap, load, report, visit, world } from './measure.mjs';

const { BROKERS_AUCTIONS } = load('../../sandbox/areas/auctions/seeds.ts');
const [FIRST, ALL] = [10, 30];

const PAGE = '[data-testid=detailPage]';
const homes = world.listings.filter(({ status }) => status === 'available');

/** A listing and an auction in turn, never the same one again. */
const pageAt = index =>
  index % 2
    ? ['AUCTION_DETAILS_PAGE_ROUTE', { params: { auctionId: BROKERS_AUCTIONS[(index - 1) / 2] } }]
    : ['PROPERTY_DETAIL_PAGE_ROUTE', { params: { id: homes[index].id } }];

const left = () =>
  visit(
    '/more',
    async (page, devTools) => {
      /** What is there once all that follows a visit has passed. */
      const look = async () => {
        await page.waitForTimeout(5000);
        return {
          heap: await heap(devTools),
          timers: await page.evaluate(() => window.timers.size),
          listeners: await page.evaluate(
            () =>
              [...window.testDoor.auctionClients.values()]
                .flatMap(client => Object.values(client._callbacks))
                .flat().length,
          ),
        };
      };
      let early;
      for (let index = 0; index < ALL; index++) {
        if (index === FIRST) early = await look();
        await go(page, ...pageAt(index));
        await page.getByTestId('detailPrice').or(page.getByRole('timer')).first().waitFor();
        await page.waitForTimeout(1500);
        await page.goBack();
        await page.locator(PAGE).waitFor({ state: 'detached' });
      }
      const late = await look();
      return {
        growth: late.heap / early.heap,
        timers: late.timers - early.timers,
        listeners: late.listeners - early.listeners,
      };
    },
    // Speed doesn't matter here.
    { slowdown: 1 },
  );

export const memory = {
  async memory() {
    const { growth, timers, listeners } = await left();
    report(`heap after ${ALL} listings and auctions, by that after ${FIRST}`, growth, 1.15, 'times');
    report('timers that they left', timers, 0, 'timers');
    report('listeners that they left on sockets', listeners, 0, 'listeners');
  },
};
