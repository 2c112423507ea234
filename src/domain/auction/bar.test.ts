import { consts } from '#/services/names/consts';
import { contactNumber, countdownText, footBar } from './bar';
import type { AuctionRecord } from './records';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const open = { isRegistrationOpen: true };
const closed = { isRegistrationOpen: false };

type Row = [string, AuctionRecord, isSignedIn: boolean, text: string, does: string, isActive: boolean];
test.each<Row>([
  [
    'registered',
    { isRegistered: true, auctionRegistrationDetails: open },
    true,
    'تم التسجيل',
    'register',
    false,
  ],
  ['open', { auctionRegistrationDetails: open }, true, 'التسجيل', 'register', true],
  [
    'open, of the centre',
    { auctionRegistrationDetails: open, isZaruvaAuction: true },
    true,
    'التسجيل للمزايدة',
    'register',
    true,
  ],
  ['a guest, not open yet', { auctionRegistrationDetails: closed }, false, 'التسجيل', 'notify', true],
  ['not open yet', { auctionRegistrationDetails: closed }, true, 'إشعار عند فتح التسجيل', 'notify', true],
  ['asked to be told', { isAuctionNotified: true }, true, 'سنُشعرك عند فتح التسجيل', 'notify', false],
])('what an upcoming auction offers: %s', (_, auction, isSignedIn, text, does, isActive) => {
  expect(footBar({ status: UPCOMING, ...auction }, { isSignedIn })?.button).toEqual({ text, does, isActive });
});

test.each<[string, AuctionRecord | 'guest', date: string, text: string, button: string | undefined]>([
  ['not open yet', {}, '2027-03-10', 'يبدأ التسجيل في', 'إشعار عند فتح التسجيل'],
  ['closed', {}, '2027-03-01', 'انتهى التسجيل', undefined],
  ['closed, for a guest', 'guest', '2027-03-01', 'انتهى التسجيل', undefined],
  ['closed, for who has registered', { isRegistered: true }, '2027-03-01', 'يبدأ خلال', 'تم التسجيل'],
])('before an auction, with its registration %s', (_, person, registrationStartDate, text, button) => {
  const isSignedIn = person !== 'guest';
  const auctionRegistrationDetails = { isRegistrationOpen: false, registrationStartDate };
  const leftOverMs = new Date('2027-03-05').getTime();
  const auction = { status: UPCOMING, ...(isSignedIn && person), auctionRegistrationDetails, leftOverMs };
  const bar = footBar(auction, { isSignedIn });
  expect(bar?.strip.text).toContain(text);
  expect(bar?.button?.text).toBe(button);
});

test.each<[string, AuctionRecord, hasEnded: boolean, look: string, canBid: boolean | undefined]>([
  ['live', { status: LIVE }, false, 'live', true],
  ['at the end of its time', { status: LIVE }, true, 'closed', undefined],
  ["the centre's, which ends it itself", { status: LIVE, isZaruvaAuction: true }, true, 'live', false],
  ['past', { status: PAST }, false, 'closed', undefined],
  ['cancelled', { status: CANCEL }, false, 'cancelled', undefined],
])('the bar of an auction: %s', (_, auction, hasEnded, look, canBid) => {
  const bar = footBar(auction, { isSignedIn: true }, { hasEnded });
  expect([bar?.strip.look, bar?.button?.isActive]).toEqual([look, canBid]);
});

test('beside the price stands the deposit or the price of a square metre', () => {
  const auction = { status: LIVE, highestBid: 440, bidStartingPrice: 400, bidDeposit: 500, landArea: 50 };
  const amounts = (changes: AuctionRecord) =>
    footBar({ ...auction, ...changes }, { isSignedIn: true })?.amounts.map(({ amount }) => amount);
  expect(amounts({})).toEqual(['440', '8.80']);
  expect(amounts({ landArea: 0 })).toEqual(['440']);
  expect(amounts({ isZaruvaAuction: true, highestBid: undefined })).toEqual(['400', '500']);
});

test.each([
  [[1, 4, 59, 54], 'يوم و4 س'],
  [[2, 0, 5, 0], 'يومين'],
  [[0, 4, 59, 54], '4 س 59 د 54 ث'],
  [[0, 0, 5, 3], '5 د 3 ث'],
  [[0, 0, 0, 3], '0 د 3 ث'],
  [[0, 0, 0, 0], ''],
  [[-1, -1, -1, 0], ''],
])(
  '%p days, hours, minutes and seconds are told as "%s"',
  ([days = 0, hours = 0, minutes = 0, seconds = 0], told) => {
    const left = { days, hours, minutes, seconds, timeLeft: '', isTimeLaps: false, isTimeError: false };
    expect(countdownText(left).replaceAll('\u00a0', ' ')).toBe(told);
  },
);

test('the call goes to the auction’s own number first, but only where the owner has one', () => {
  const owner = { managedByDetails: { phone: '0500' } };
  const group = { zaruvaAuctionInfo: { callingNumber: '920 000' } };
  expect(contactNumber({ ...owner, ...group, callingNumber: '800 1' })).toBe('8001');
  expect(contactNumber({ ...owner, ...group, callingNumber: 8001 as never })).toBe('8001');
  expect(contactNumber({ ...owner, ...group, callingNumber: '  ' })).toBe('920000');
  expect(contactNumber({ callingNumber: '8001' })).toBeUndefined();
});
