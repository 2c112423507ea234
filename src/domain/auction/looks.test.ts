import { restart, setDirection } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { type CardPlace, cardBadge, cardTags, groupDates } from './card';
import { type BadgeFacts, bidderText, biddingValues, getAuctionStatusMessage } from './looks';
import type { AuctionItem } from './records';

function speak(language: 'ar' | 'en') {
  setDirection(language === 'ar' ? 'rtl' : 'ltr');
  restart();
  setI18nConfig(language);
}
beforeEach(() => speak('en'));

const item: AuctionItem = { id: 7, type: 'single', bidDeposit: 500 };
const { SUB_AUCTION_CLOSED_SOLD: sold, SUB_AUCTION_CLOSED_UNSOLD: unsold } = consts;
const centre = { auction_type: 'zaruva-online', sellerSlug: 'au-zaruva' };
const open = { auctionRegistrationDetails: { isRegistrationOpen: true } };
const held = { transactionStatus: 'on_hold' };
const taken = { transactionStatus: 'captured' };
const back = { transactionStatus: 'refunded' };

const HELD = '500 SAR on hold';
const ENDED = 'This auction has ended';
const CANCELLED = 'This auction was cancelled';
const WON = 'You won the auction';
const DETAILS = 'View details';
test.each<[CardPlace, string, Partial<AuctionItem>, string | undefined]>([
  ['list', 'live', {}, DETAILS],
  ['list', 'upcoming', {}, undefined],
  ['list', 'upcoming', open, 'Registration is open'],
  ['list', 'upcoming', { type: 'hybrid' }, 'Registration is open'],
  ['list', 'past', {}, ENDED],
  ['list', 'past', held, HELD],
  ['list', 'past', { ...taken, subStatusType: sold }, WON],
  ['list', 'past', { ...taken, subStatusType: unsold }, ENDED],
  ['list', 'past', back, '500 SAR returned'],
  ['list', 'cancel', {}, CANCELLED],
  ['list', 'unheard of', {}, undefined],
  ['followed', 'past', held, ENDED],

  ['registered', 'upcoming', held, HELD],
  ['registered', 'upcoming', { ...held, bidDeposit: undefined }, undefined],
  ['registered', 'live', held, HELD],
  ['registered', 'live', {}, undefined],
  ['registered', 'past', held, HELD],
  ['registered', 'past', { ...held, subStatusType: unsold }, 'Your deposit is being returned'],
  ['registered', 'past', back, '500 SAR returned'],
  ['registered', 'past', taken, WON],
  ['registered', 'past', { ...taken, ...centre }, 'Awaiting approval'],
  ['registered', 'past', { ...taken, ...centre, subStatusType: sold }, WON],
  ['registered', 'past', { transactionStatus: 'new' }, ENDED],
  ['registered', 'past', {}, undefined],
  ['registered', 'cancel', held, CANCELLED],

  ['interest', 'upcoming', { ...held, ...open }, HELD],
  ['interest', 'upcoming', open, 'Registration is open'],
])('on a card, %s and %s: %j', (place, status, facts, text) => {
  expect(cardBadge({ ...item, status, ...facts }, place, true)?.statusMessage).toBe(text);
});

test('a guest reads nothing about deposits', () => {
  expect(cardBadge({ ...item, status: 'past', ...held }, 'list', false)?.statusMessage).toBe(ENDED);
});

const date = '2027-03-14T12:00:00Z';
test.each<[string, Partial<BadgeFacts>, string]>([
  ['upcoming', held, HELD],
  ['live', held, HELD],
  ['past', { ...held, subStatusType: unsold }, 'It was not sold. Your deposit is being returned.'],
  ['past', held, HELD],
  ['past', { ...back, refundedOn: date }, '500 SAR returned on 14 Mar 2027'],
  ['past', taken, WON],
  ['past', { ...taken, isZaruvaOnline: true }, 'Awaiting approval'],
  ['past', { transactionStatus: 'new' }, ''],
  ['cancel', { ...back, cancelRefundedOn: date }, '500 SAR returned on 14 Mar 2027'],
  ['cancel', {}, ''],
])('on its page, %s: %j', (status, facts, text) => {
  const { statusMessage, date } = getAuctionStatusMessage({ status, bidDeposit: 500, ...facts }) ?? {};
  expect([statusMessage, date].filter(Boolean).join(' ')).toBe(text);
});

test('Arabic says what became of a deposit, then its amount, then when', () => {
  speak('ar');
  const onPage = getAuctionStatusMessage({ status: 'past', bidDeposit: 500, ...back, refundedOn: date });
  expect(`${onPage?.statusMessage} ${onPage?.date}`).toBe('أُعيد إليك 500 ر.س في 14 مارس 2027');
  expect(cardBadge({ ...item, status: 'past', ...held }, 'list', true)?.statusMessage).toBe('تم حجز 500 ر.س');
});

const opening = { bidStartingPrice: 400 };
const bid = { ...opening, currentHighestBid: 1440 };
test.each<[string, Partial<AuctionItem>, string, string]>([
  ['upcoming', opening, 'Opening price', '400'],
  ['upcoming', {}, 'Deposit from', '500'],
  ['live', bid, 'Highest bid', '1,440'],
  ['live', { ...bid, highestBid: 0 }, 'Highest bid', '1,440'],
  ['live', opening, 'Opening price', '400'],
  ['past', bid, 'Highest bid', '1,440'],
  ['past', opening, 'Opening price', '400'],
  ['cancel', bid, 'Highest bid', '1,440'],
  ['live', { ...bid, type: 'online', sDepAmt: 250 }, 'Deposit from', '250'],
])('%s with %j', (status, facts, title, price) => {
  const auction = { ...item, status, ...facts };
  expect(biddingValues(auction, auction.type === 'online')).toMatchObject({ priceTitle: title, price });
});

test.each<[CardPlace, Partial<AuctionItem>, string[]]>([
  ['list', centre, []],
  ['list', { type: 'online' }, ['zaruva.online']],
  ['registered', { ...centre, status: 'past', subStatusType: sold }, ['zaruva.sold', 'zaruva.zaruva']],
  ['registered', { sellerSlug: 'au-selvar-group' }, ['auction.private']],
  ['followed', centre, ['zaruva.zaruva']],
  ['followed', { auctionType: 'selvar-online' }, ['auction.private']],
  ['followed', {}, ['zaruva.online']],
])('labels, %s: %j', (place, facts, tags) => {
  expect(cardTags({ ...item, ...facts }, place)).toEqual(tags);
});

test.each<[string, Partial<AuctionItem>, string]>([
  ['upcoming', { duration: 1 }, 'Starts on 14 Mar 2027 (1 day)'],
  ['live', { duration: 10 }, 'Started on 14 Mar 2027 (10 days)'],
  ['past', { duration: 2 }, 'Started on 14 Mar 2027'],
  ['upcoming', { duration: 5, durationUnit: 'hours' }, 'Starts on 14 Mar 2027'],
  ['cancel', { duration: 2, cancelDate: '2027-03-15T12:00:00Z' }, 'Cancelled on 15 Mar 2027'],
])('a group that is %s: %j', (status, facts, text) => {
  expect(groupDates({ ...item, status, startDate: date, ...facts })).toBe(text);
});

test('Arabic has an order and plurals of its own', () => {
  speak('ar');
  const deposit = { ...item, ...held, status: 'live' };
  expect(cardBadge(deposit, 'registered', true)?.statusMessage).toBe('تم حجز 500 ر.س');
  expect([0, 1, 7].map(bidderText)).toEqual(['', 'عدد المزايدين: 1', 'عدد المزايدين: 7']);
  const days = [1, 2, 3, 11].map(duration =>
    groupDates({ ...item, status: 'upcoming', startDate: date, duration }).replace(/.*\(|\)/g, ''),
  );
  expect(days).toEqual(['يوم واحد', 'يومان', '3 أيام', '11 يومًا']);
});
