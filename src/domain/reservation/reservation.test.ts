/*
 * Checks who may reserve a unit or plot, what is said about one that is taken, and the texts and
 * analytics around it. User 7 is the person looking on in the first of these and the holder in the
 * second, so the rows differ in whose reservation it is. The current time is passed in, which
 * keeps the countdown cases independent of the clock.
 */
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { strings } from '#/services/texts';
import { bookingTags } from './booking';
import { holdTimeLeft, isReservable, reservationEvent } from './reservation';
import { getFormattedPhoneNumber, stringReplaceFunc, unitStatus } from './texts';

// The first hold lasts 3845 seconds; without the whole hour 245 remain, which is 4:05. A missing
// end counts as now and gives 0:00, whereas a past end gives undefined.
test.each([
  ['2027-01-01T01:04:05Z', '4:05'],
  [undefined, '0:00'],
  ['2026-12-31T23:59:00Z', undefined],
])('a hold that ends at %s has %s left', (expiryAt, left) => {
  expect(holdTimeLeft(expiryAt, Date.parse('2027-01-01T00:00:00Z'))).toBe(left);
});

// A free unit needs a price from the server. A held one needs the same user instead: user 7's own
// hold passes without a price, and user 8's fails despite having one.
test.each([
  [consts.STATUS_AVAILABLE, { price: 500 }, true],
  [consts.STATUS_AVAILABLE, undefined, false],
  [consts.PRE_RESERVED, { price: 500 }, false],
  [consts.PRE_RESERVED, { price: 500, userId: 8 }, false],
  [consts.PRE_RESERVED, { userId: 7 }, true],
  [consts.RESERVED, { userId: 7 }, false],
])(
  'a unit with status %s and the reservation %j can be reserved by user 7: %s',
  (status, reservation, expected) => {
    expect(isReservable({ id: 1, propertyInfo: { statusTypeId: status }, reservation }, 7)).toBe(expected);
  },
);

// A unit's event keeps the `property_type` it was given. A plot's is overwritten with the page it
// was reserved from, because that key is set after `eventData` is spread.
test.each([
  [{ fromCDP: true }, { property_type: 'villa' }],
  [{}, { placement: consts.CTA_VIEWS, property_type: consts.MDP_P }],
  [{ fromMDP: true }, { placement: consts.CTA_VIEWS, property_type: consts.MDP_PAGE }],
])('the events of a reservation with %j', (flags, own) => {
  const event = reservationEvent({ ...flags, eventData: { property_type: 'villa' } });
  expect(event).toEqual({ ...own, property_status: '' });
});

test('placeholders are filled only as whole words in capitals', () => {
  // An underscore joins words, so `MY_DAY` stays, but an Arabic letter directly before `DAY` does
  // not prevent the replacement.
  expect(stringReplaceFunc('DAY DAYS day MY_DAY خلالDAY CONTACT_NUM', '', '7')).toBe(
    '7 DAYS day MY_DAY خلال7 ',
  );
  // Inserted values are taken literally: a value that reads "DAY" is not filled again, and `$&`
  // does not act as a replacement pattern.
  expect(stringReplaceFunc('RESERVE_AMOUNT, DAY', 'DAY', '$&')).toBe('DAY, $&');
});

test.each([
  ['8000000001', '800 000 0001'],
  ['966800000001', '966 800 000001'],
  ['920000', '920000'],
])('the number %s reads %s', (phone, shown) => expect(getFormattedPhoneNumber(phone)).toBe(shown));

// The status replaces the first tag, "plot", and the rest stay. An empty status leaves the tags as
// they are.
test.each([
  ['reserved', ['plot', 'residential'], ['reserved', 'residential']],
  ['reserved', undefined, ['reserved']],
  ['', ['plot'], ['plot']],
])('a booking with the status "%s" and the tags %j', (currentStatus, tags, chips) => {
  expect(bookingTags({ id: 1, propertyId: 2, parentId: 3, currentStatus, propertyInfo: { tags } })).toEqual(
    chips,
  );
});

const { TAB_TYPE_SOLDID: SOLD, TAB_TYPE_RENTEDID: RENTED } = listingStatus;
// A hold that is not yet a reservation is never told as one's own, not even to user 7. For a
// reserved unit the id `'7'` matches the number 7, and a guest without an id owns nothing.
test.each([
  [consts.STATUS_AVAILABLE, 7, undefined, undefined],
  [consts.PRE_RESERVED, 7, undefined, ['unitReserved.unitAlreadyReserved', false]],
  [consts.RESERVED, '7', undefined, ['unitReserved.unitReservedText', true]],
  [consts.RESERVED, undefined, undefined, ['unitReserved.unitAlreadyReserved', false]],
  [SOLD, 7, undefined, ['unitReserved.unitSold', true]],
  [SOLD, 8, undefined, ['unitReserved.unitAlreadySold', false]],
  [RENTED, 7, consts.PROPERTY_RENT, ['unitReserved.unitRented', true]],
] as const)(
  'a unit of user 7 with status %s, as user %s sees it',
  (statusTypeId, userId, propertyFor, said) => {
    const unit = { id: 1, propertyInfo: { statusTypeId, propertyFor }, reservation: { userId: 7 } };
    // For an available unit `said` is undefined, so the case expects no status at all.
    expect(unitStatus(unit, userId)).toEqual(said && { text: strings(said[0]), isOwn: said[1] });
  },
);
