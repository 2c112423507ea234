/*
 * Checks how a wallet movement's status decides its texts, its identifier and the auction it
 * belongs to, and which deposits are still held. It also covers the summary of an auction's
 * movements and the file extension of an invoice. Entries carry only the fields a case needs.
 */
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import {
  auctionIdOf,
  getAmountStatus,
  getAuctionIDText,
  getHistoryID,
  getPopupAmountStatus,
  getPopupGroupHistoryAmountStatus,
  getStatusAndAmount,
  invoiceExtension,
  standingHolds,
} from './movements';

const { BLOCKED, ON_HOLD, REVERSED, DEBITED, CREDITED } = consts;
beforeEach(() => setI18nConfig('en'));

// A hold and a withdrawal are both identified by productId, but only the hold names an auction; a
// credit uses its own id. 'constructor' must be unknown, as it would not be if statuses were
// looked up as properties of a plain object.
test.each([
  [ON_HOLD, 'On hold', 9, 9],
  [consts.SMALL_CREDITED, 'Added', 1, undefined],
  [consts.WITHDRAW_INITIATE, 'Withdrawal requested', 9, undefined],
  [consts.RETURNED, undefined, undefined, undefined],
  ['constructor', undefined, undefined, undefined],
])('the title, identifier and auction of a movement that is %s', (status, ...expected) => {
  // Two different values show which field was read.
  const entry = { status, id: 1, productId: 9 };
  expect([getAmountStatus(status), getHistoryID(entry), auctionIdOf(entry)]).toEqual(expected);
});

test('a returned or debited deposit is worded by what it was for', () => {
  expect([
    getPopupAmountStatus(REVERSED),
    getPopupAmountStatus(REVERSED, true),
    getPopupGroupHistoryAmountStatus(REVERSED),
    getPopupGroupHistoryAmountStatus(REVERSED, '', true),
    getPopupGroupHistoryAmountStatus(DEBITED),
    getPopupGroupHistoryAmountStatus(DEBITED, consts.SUB_AUCTION_CLOSED_SOLD),
  ]).toEqual([
    'Amount returned',
    'Amount refunded',
    'Registration cancelled for property',
    'Not won: property',
    'Awaiting approval',
    'You won property',
  ]);
});

test('only holds that nothing has ended still stand, also after registering again', () => {
  // Read from the newest, the reversal 4 ends hold 2, but not hold 6, which came after it. The ids
  // '1' and 1 are the same product, because both become text in the key.
  const newestFirst = [
    { id: 6, status: BLOCKED, productId: 1 },
    { id: 5, status: CREDITED },
    { id: 4, status: REVERSED, productId: '1' },
    { id: 3, status: ON_HOLD, productId: 2 },
    { id: 2, status: BLOCKED, productId: 1 },
  ];
  expect(standingHolds(newestFirst).map(({ id }) => id)).toEqual([6, 3]);
  // Dates say more than the order of the list.
  const dated = newestFirst.map(entry => ({ ...entry, createdAt: `2027-03-0${entry.id}T12:00:00Z` }));
  // The list now runs oldest first, so the result holds only if the dates restore the order.
  expect(standingHolds(dated.reverse()).map(({ id }) => id)).toEqual([6, 3]);
});

test('a booking’s deposit is not that of the auction with the same id', () => {
  const ofBooking = { productId: 1, productType: consts.PRODUCT_TYPE_MASTERPLAN };
  const hold = { ...ofBooking, status: ON_HOLD };
  const auctionHold = { productId: 1, status: BLOCKED };
  expect([getAuctionIDText(hold), auctionIdOf(hold)]).toEqual(['For booking', undefined]);
  // The reversal ends the hold of booking 1 only; the kind of deposit is part of the key, so
  // auction 1 still stands.
  expect(standingHolds([{ ...ofBooking, status: REVERSED }, hold, auctionHold])).toEqual([auctionHold]);
});

test('a captured deposit leads the summary of an auction', () => {
  const hold = { status: BLOCKED, amount: 10 };
  const captured = { status: consts.TRANSACTION_STATUS_CAPTURED, amount: 20 };
  expect(getStatusAndAmount(false, [hold])).toMatchObject(hold);
  // Winning changes the status alone; the amount is still that of the first movement.
  expect(getStatusAndAmount(true, [hold])).toMatchObject({ status: captured.status, amount: 10 });
  // The captured deposit leads although it comes second.
  expect(getStatusAndAmount(false, [hold, captured])).toMatchObject(captured);
});

// The query is cut off first, so its "b.exe" does not count. An extension must be letters and
// digits up to the end of the path, and the percent signs in the last one rule it out.
test.each([
  ['https://files.example/a.png?name=b.exe', 'png'],
  ['https://files.example/invoices/7', 'pdf'],
  ['https://files.example/a.%2F..%2Fb', 'pdf'],
])('the invoice at %s is saved as %s', (address, extension) => {
  expect(invoiceExtension(address)).toBe(extension);
});
