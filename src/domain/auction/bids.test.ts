import {
  bidCost,
  bidTotals,
  formatBidTime,
  highestBidCost,
  incrementOf,
  isMine,
  nextBid,
  perSqm,
} from './bids';
import type { AuctionRecord } from './records';

const auction: AuctionRecord = {
  highestBid: 440,
  bidStartingPrice: 400,
  AuctionSlabs: [
    { startBid: 0, endBid: 900, bidIncrement: 40 },
    { startBid: 900, endBid: 2000, bidIncrement: 60 },
  ],
  maximumBidIncrement: 100,
  comissionBidder: 2.5,
  vatBidder: 15,
  landArea: 50,
};

test.each<[string, Partial<AuctionRecord>, next: number, increment: number]>([
  ['within a slab', {}, 480, 40],
  ['where two slabs meet, the first counts', { highestBid: 900 }, 940, 40],
  ['in the second slab', { highestBid: 901 }, 961, 60],
  ['above all slabs', { highestBid: 5000 }, 5100, 100],
  ['without slabs', { AuctionSlabs: undefined }, 540, 100],
  ['before the first bid', { highestBid: undefined }, 440, 40],
  ["the centre's first bid", { highestBid: undefined, isZaruvaAuction: true }, 400, 40],
])('the next bid %s', (_, changes, next, increment) => {
  const changed = { ...auction, ...changes };
  expect([nextBid(changed), incrementOf(changed)]).toEqual([next, increment]);
});

test('a bid costs its commission and the tax on that', () => {
  expect(bidCost(auction, 480)).toEqual({ commission: 12, vat: 1.8, total: 493.8 });
  expect(bidCost(auction, 440)).toEqual({ commission: 11, vat: 1.65, total: 452.65 });
  expect(bidCost({ ...auction, comissionBidder: 0 }, 480).commission).toBe(12);
  // Halves of a halala go up, however the processor writes 61.5.
  expect(bidCost({ comissionBidder: 10, vatBidder: 15 }, 41).vat).toBe(0.62);
  expect(highestBidCost(750.25)).toEqual({ rate: 2.5, commission: 18.76, total: 768.76 });
  expect(highestBidCost(800, { comissionBidder: 1 })).toEqual({ rate: 1, commission: 8, total: 808 });
});

test('a square metre has a price only where the area is known', () => {
  expect(perSqm(480, 50)).toBe(9.6);
  expect([perSqm(480, 0), perSqm(480), perSqm(undefined, 50)]).toEqual([undefined, undefined, undefined]);
});

test('an own bid is known by the phone, and an empty one is nobody’s', () => {
  const me = { id: 7, phoneNumber: '500000001' };
  expect(isMine({ phoneNumber: '500000001', userId: 9 }, me)).toBe(true);
  expect(isMine({ phoneNumber: '500000002', userId: 7 }, me)).toBe(false);
  expect(isMine({ userId: '7' }, me)).toBe(true);
  expect(isMine({ phoneNumber: '' }, { phoneNumber: '' })).toBe(false);
  expect(isMine({ phoneNumber: '500000001' }, null)).toBe(false);
});

test('a bid’s age is told by the server’s clock, its first seconds as now', () => {
  const now = Date.parse('2027-03-14T12:00:00Z');
  expect(formatBidTime('2027-03-14T11:59:40Z', now)).toBe('الآن');
  // The server's clock may be a moment behind the bid.
  expect(formatBidTime('2027-03-14T12:00:03Z', now)).toBe('الآن');
  expect(formatBidTime('2027-03-14T11:55:00Z', now)).toBe('منذ 5 دقائق');
});

test('the totals tell who is still active only when some have left', () => {
  expect(bidTotals({ totalBidder: 3, activeBidder: 3, noOfPlacedBids: 1 })).toEqual({
    bidders: 'عدد المزايدين: 3',
    bids: 'عدد المزايدات: 1',
  });
  expect(bidTotals({ totalBidder: 12, activeBidder: 5 }).bidders).toBe('عدد المزايدين: 12 (النشطون: 5)');
});
