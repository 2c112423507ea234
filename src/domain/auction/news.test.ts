import { consts } from '#/services/names/consts';
import { type AuctionMoment, bidNews, getToastDescriptionText, NEWS_RULES } from './news';

const me = { id: 1, phoneNumber: '500000001' };
const mine = (amount: number) => ({ amount, phoneNumber: me.phoneNumber });
const theirs = (amount: number) => ({ amount, phoneNumber: '500000002' });

const auction = { id: 2, AuctionSlabs: [], bidStartingPrice: 400, endDate: '2027-03-14T12:00:00Z' };
const at = (highestBid?: number, rest: Omit<AuctionMoment, 'auction'> = {}, more = {}): AuctionMoment => ({
  auction: { ...auction, highestBid, ...more },
  ...rest,
});
const later = { endDate: '2027-03-14T12:05:00Z' };
const told = { ...later, isExtended: true };
const stepless = { AuctionSlabs: undefined, maximumBidIncrement: 100 };

type Row = [string, before: AuctionMoment, now: AuctionMoment, onPage: string[], onBidScreen: string[]];
test.each<Row>([
  ['a bid of somebody else', at(440), at(480, { topBid: theirs(480) }), ['newBid'], ['newBid']],
  ['a bid where no slabs are told', at(440, {}, stepless), at(540, {}, stepless), ['newBid'], ['newBid']],
  ['the first bid', at(), at(440, { topBid: theirs(440) }), [], ['newBid']],
  ['the first bid, at the opening price', at(), at(400, { topBid: theirs(400) }), ['newBid'], ['newBid']],
  ['my own bid, told by the room', at(440), at(480, { topBid: mine(480) }), [], []],
  ['my own bid, as I placed it', at(440), at(480, { placed: 480 }), [], []],
  ['an older bid that arrives late', at(520, { placed: 520 }), at(480, { placed: 520 }), [], []],
  [
    'being outbid',
    at(480, { placed: 480 }),
    at(520, { placed: 480, topBid: theirs(520) }),
    ['newBid', 'outBid'],
    ['newBid', 'outBid'],
  ],
  [
    'being outbid after a restart',
    at(480, { topBid: mine(480) }),
    at(520, { topBid: theirs(520) }),
    ['newBid', 'outBid'],
    ['newBid', 'outBid'],
  ],
  [
    'being outbid in the last minutes, which comes with their extension',
    at(480, { placed: 480 }),
    at(520, { placed: 480 }, told),
    ['extended', 'outBid'],
    ['extended', 'outBid'],
  ],
  ['an extension', at(440), at(440, {}, told), ['extended'], ['extended']],
  [
    'a start that was put off, and the end with it',
    at(undefined, {}, { status: consts.UPCOMING }),
    at(undefined, {}, { status: consts.UPCOMING, ...told }),
    [],
    [],
  ],
  ['an end that came after an extension', at(440), at(440, {}, { status: consts.PAST, ...told }), [], []],
  [
    'being outbid by the last bid, which comes with the end',
    at(480, { placed: 480 }),
    at(520, { placed: 480, topBid: theirs(520) }, { status: consts.PAST }),
    [],
    [],
  ],
  ['an end that comes sooner', at(440, {}, later), at(440, {}, { isExtended: true }), [], []],
  ['a new end without an extension', at(440), at(440, {}, later), [], ['extended']],
  [
    'the same end, written differently',
    at(440),
    at(440, {}, { endDate: '2027-03-14T12:00:00.000Z' }),
    [],
    [],
  ],
  ['another auction', at(440), at(900, {}, { id: 3 }), [], []],
  ['its id sent as text', at(440), at(480, {}, { id: '2' }), ['newBid'], ['newBid']],
  ['the first answer about the bids', { auction: { id: 2, highestBid: 400 } }, at(440), [], []],
])('%s', (_, before, now, onPage, onBidScreen) => {
  expect(bidNews(before, now, me, NEWS_RULES.page)?.toasts ?? []).toEqual(onPage);
  expect(bidNews(before, now, me, NEWS_RULES.bidScreen)?.toasts ?? []).toEqual(onBidScreen);
});

test('a new bid sounds, also with an extension in the same change', () => {
  const now = at(480, { topBid: theirs(480) }, told);
  expect(bidNews(at(440), now, me, NEWS_RULES.page)).toEqual({ toasts: ['extended'], hasSound: true });
});

test('an extension tells how much is left, not how much it added', () =>
  expect(getToastDescriptionText('extended', { leftOverServerMs: 290_000 })).toMatch(/\D4\D+50\D/));
