import { consts } from '#/services/names/consts';
import { listingMenu } from '#/services/names/listingStatus';
import { advertiserOf, commentsLabel, expiryOf, occupiedLines, referenceOf, statusLabel } from './card';
import { asksForText } from './deactivation';
import { hasChanged } from './filters';
import { menuRows } from './menu';
import type { MyListing } from './records';

const listing = (status: number, own: MyListing = {}): MyListing => ({
  postPropertyId: '700001',
  expiredAt: '2027-03-01T00:00:00Z',
  ...own,
  general: { subStatusTypeId: status, propertyStatusTypeId: status, propertyFor: 'sale', ...own.general },
});
const window = (minutes: number) => ({
  serverTime: '2027-01-01T10:00:00Z',
  disableTime: `2027-01-01T10:0${minutes}:30Z`,
});
const {
  MESSAGE_CLICK: comments,
  EDIT_PROPERTY_CLICK: edit,
  REFRESH_CLICK: refresh,
  ACTIVATE_DEACTIVATE_CLICK: toggle,
  ASSIGN_TO_SUBUSER: assign,
  ASSIGN_TO_ME: takeBack,
  MARK_AS_SOLD: sold,
  MARK_AS_RENTED: rented,
} = listingMenu;
const active = listing(505, { general: { propertyFor: undefined } });
const rental = listing(505, { general: { propertyFor: undefined, expectedRent: 60_000, price: 65_000 } });
const assignedRental = listing(505, { userInfo: { subuser: { id: 6 } }, general: { propertyFor: 'rent' } });

test.each([
  ['active, for an owner', listing(505), false, [comments, edit, refresh, sold, toggle]],
  ['active, for a broker', listing(505), true, [comments, edit, refresh, assign, sold, toggle]],
  ['an assigned rental', assignedRental, true, [comments, edit, refresh, assign, takeBack, rented, toggle]],
  ['under review, with time to edit', listing(59, window(1)), true, [comments, edit]],
  ['under review, without', listing(59, window(0)), true, [comments]],
  ['inactive', listing(510), true, [comments, edit, toggle]],
  ['rejected', listing(506), true, [comments, edit, toggle]],
  ['expired', listing(515), true, [comments, refresh, sold]],
  ['a draft', listing(511), true, []],
  ['active, for an unknown purpose', active, false, [comments, edit, refresh, sold, rented, toggle]],
  ['active, with a rent alone', rental, false, [comments, edit, refresh, rented, toggle]],
])('the menu of a listing that is %s', (_, item, mayAssign, rows) => {
  expect(menuRows(item, mayAssign)).toEqual(rows);
});

test('a listing that is gone is called sold or rented, by the tabs', () => {
  const tabs = [
    { statusTypeId: 505, statusType: 'Active' },
    { statusTypeId: 513, statusType: 'Sold' },
  ];
  const gone = (main: number) => listing(512, { general: { propertyStatusTypeId: main } });
  expect([listing(505), gone(513), gone(514), {}].map(item => statusLabel(tabs, item))).toEqual([
    'Active',
    'Sold',
    '',
    '',
  ]);
});

test('the comments also know sold and rented by one name, and take the later one', () => {
  const [both, sold] = [
    { statusTypeId: 512, statusType: 'Sold or rented' },
    { statusTypeId: 513, statusType: 'Sold' },
  ];
  const gone = listing(512, { general: { propertyStatusTypeId: 513 } });
  expect([[both], [both, sold], [sold, both], []].map(tabs => commentsLabel(tabs, gone))).toEqual([
    'Sold or rented',
    'Sold',
    'Sold or rented',
    '',
  ]);
});

test.each([
  [listing(505), '700001', true],
  [listing(515, { general: { listingReference: 'R1' } }), 'R1', true],
  [listing(510, { general: { listingReference: '' } }), '700001', false],
  [listing(505, { postPropertyId: 700_001 as never }), '', false],
])('reference and expiry, case %#', (item, reference, expires) => {
  expect([referenceOf(item), Boolean(expiryOf(item))]).toEqual([reference, expires]);
});

test.each([
  ['نورة سعد الحربي', 'نورة'],
  ['عبد الله القحطاني', 'عبد الله'],
  ['عبدالله القحطاني', 'عبدالله'],
  ['Abdul Rahman Saad', 'Abdul Rahman'],
  ['Abd Al Aziz Saad', 'Abd Al Aziz'],
  ['Abd Allah Saad', 'Abd Allah'],
  [undefined, ''],
])('%s advertises as %s', (fullName, name) => {
  expect(advertiserOf({ userInfo: { fullName } })).toMatchObject({ name });
});

test('the role shows only for the three lister types', () => {
  const userInfo = { fullName: 'Noura Saad', role: 'Owner' };
  const postedAs = (role: number) => advertiserOf({ userInfo, general: { postedAs: role } });
  expect(postedAs(consts.PROPERTY_ADD_BY_OWNER)).toEqual({ name: 'Noura', role: 'Owner' });
  expect(postedAs(1)).toEqual({ name: 'Noura', role: undefined });
});

test.each([
  ['Sold (12 days) (twice)', ['Sold ', '(12 days) ']],
  ['Sold', ['Sold', '']],
])('the note %p has two lines', (note, lines) => expect(occupiedLines(note)).toEqual(lines));

test.each([
  [[], [], undefined],
  [[1, 2], [], true],
  [[1, 2], [1, 2], false],
  [[1, 3], [1, 2], true],
])('choosing %p over %p is a change: %p', (chosen, stored, changed) => {
  expect(hasChanged(chosen, stored)).toBe(changed);
});

test.each([
  [{ id: String(consts.DEACTIVATE_OTHERS) }, true],
  [{ id: 9, slug: 'reason_other' }, true],
  [{ id: 9, slug: 'sold-by-another' }, false],
])('the reason %j asks for a text: %p', (reason, asks) => expect(asksForText(reason)).toBe(asks));
