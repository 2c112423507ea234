import { PP_AMENITIES_URL } from './endpoints/posting';
import { CREATE_OR_EDIT_ACCOUNT_URL } from './endpoints/session';
import { ADD_UPDATE_SUBUSER_URL } from './endpoints/subUsers';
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

test('what people write is read where others see it; forms and files keep it as the server has it', () => {
  const title = 'Saad &amp; Sons&rsquo; &amp;lt;villa&amp;gt; &#1588;&#x642;&#1577; &constructor;';
  const told = { title, description: title, documents: [{ name: 'a&amp;b.pdf' }] };
  expect(readAnswer(told)).toEqual({ ...told, title: 'Saad & Sons’ &lt;villa&gt; شقة &constructor;' });
  for (const form of [PP_AMENITIES_URL, ADD_UPDATE_SUBUSER_URL, CREATE_OR_EDIT_ACCOUNT_URL])
    expect(readAnswer({ data: told }, false, form)).toEqual({ data: told });
});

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
