import { consts } from './names/consts';
import { readAnswer } from './readAnswer';

test('amounts and times become numbers, and states the words that the app compares', () => {
  const told = {
    AuctionSlabs: [{ startBid: '0', bidIncrement: '40.00' }],
    leftOverServerMs: '60000',
    serverTime: '1804248000000',
    totalBidder: '3',
    count: '0',
    nonPremium: '0',
    bankAccount: '0810',
    parkingCount: '1',
    phoneNumber: '500000001',
    subStatusType: 'SUB_AUCTION_CLOSED_SOLD',
    status: 'ON-HOLD',
    title: 'Live',
    endDate: '2026-01-15 09:00:00',
  };
  expect(readAnswer(told)).toEqual({
    AuctionSlabs: [{ startBid: 0, bidIncrement: 40 }],
    leftOverServerMs: 60_000,
    serverTime: 1_804_248_000_000,
    totalBidder: 3,
    count: 0,
    nonPremium: 0,
    bankAccount: '0810',
    parkingCount: '1',
    phoneNumber: '500000001',
    subStatusType: consts.SUB_AUCTION_CLOSED_SOLD,
    status: consts.ON_HOLD,
    title: 'Live',
    endDate: '2026-01-15T09:00:00',
  });
  expect(readAnswer({ status: 'PARTLY_PAID' })).toEqual({ status: 'PARTLY_PAID' });
});

const body = {
  count: 0,
  bidStartingPrice: '440.50',
  phone: '500000001',
  title: '',
  files: { images: null },
  rows: [null, { labels: null }],
};

test.each([
  [false, [{ labels: undefined }]],
  [true, [null, { labels: undefined }]],
])('null fields become undefined at any depth; keeping gaps in lists: %p', (keepGaps, rows) => {
  expect(readAnswer(body, keepGaps)).toStrictEqual({
    count: 0,
    bidStartingPrice: 440.5,
    phone: '500000001',
    title: '',
    files: { images: undefined },
    rows,
  });
});
