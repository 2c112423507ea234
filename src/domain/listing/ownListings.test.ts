import { consts } from '#/services/names/consts';
import { checkAgainBeforeEdit, getStatus, isShowOptionToEdit } from './ownListings';
import { getChipDynamicUI, getSoldRentProperty, lookOf, type Standing, standingOf } from './statuses';

const at = (minute: number) => `2024-03-07T10:${String(minute).padStart(2, '0')}:00Z`;

test.each([
  ['active', isShowOptionToEdit(505), true],
  ['expired', isShowOptionToEdit(515, at(0), at(30)), false],
  ['under review, the window still open', isShowOptionToEdit(59, at(0), at(1)), true],
  ['under review, the window closed', isShowOptionToEdit(59, at(1), at(1)), false],
  ['under review, no window told', isShowOptionToEdit(59), false],
])('editing a listing that is %s', (_, offered, expected) => {
  expect(offered).toBe(expected);
});

test('the time to edit runs on the phone’s clock since the listing was loaded', () => {
  const since = (minutes: number) =>
    checkAgainBeforeEdit(59, {
      serverTime: at(0),
      disableTime: at(30),
      localTimeWhenAPIhit: Date.now() - minutes * 60_000,
    });
  expect([since(29), since(30)]).toEqual([true, false]);
  expect([checkAgainBeforeEdit(505), checkAgainBeforeEdit(59)]).toEqual([true, false]);
});

test('a status is found by number or text, the later name wins, and an unknown one looks plain', () => {
  const list = [
    { statusTypeId: 505, statusType: 'Active' },
    { statusTypeId: '505', statusType: 'Live' },
  ];
  expect([getStatus(list, '505'), getStatus(list, 1), getStatus()]).toEqual(['Live', '', '']);
  expect([getSoldRentProperty('513'), getSoldRentProperty(505)]).toEqual([true, false]);
  expect(lookOf('booking', 1)).toEqual(lookOf('tag', 'project'));
});

test('a reservation of one’s own is blue, that of others orange', () => {
  const own = (standing: Standing) => ({ isOwn: true, standing });
  const colours = [{}, own('reserved'), own('held'), { isBlue: true }].map(
    about => getChipDynamicUI('reserved', about).colour,
  );
  expect(colours).toEqual([
    'ORANGE_SELECTED_PLOT',
    'COLOR_BLUE_400',
    'ORANGE_SELECTED_PLOT',
    'COLOR_BLUE_400',
  ]);
});

const { STATUS_AVAILABLE, PRE_RESERVED, RESERVED } = consts;
test.each([
  ['available', 9999, 'free'],
  ['reserved', 9999, 'reserved'],
  ['reserved', PRE_RESERVED, 'held'],
  ['rented', STATUS_AVAILABLE, 'sold'],
  ['residential', STATUS_AVAILABLE, 'free'],
  ['residential', String(RESERVED), 'reserved'],
  [undefined, 513, 'sold'],
  [undefined, 9999, 'unknown'],
])('a plot tagged "%s" with the status %s is %s', (type, statusTypeId, standing) => {
  expect(standingOf({ tags: [{ type: 'sale' }, { type }], statusTypeId })).toBe(standing);
});
