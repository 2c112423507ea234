import {
  AND,
  areEqual,
  dynamicHeight,
  getNetOfAllCondition,
  getUniqueData,
  getVariable,
  hp,
  isNonEmpty,
  moderateScale,
  nf,
  OR,
  scale,
  sortedTernary,
  verticalScale,
  wp,
  wpx,
} from './operators';

jest.mock('#/platform/device', () => ({
  device: { size: { width: 414, height: 896 }, density: 3, notch: 'notch' },
}));

test('operators give one of their operands', () => {
  expect([getVariable(0, 5), getVariable('', 'x'), OR(null, 0), AND(0, 'x'), AND('a', 'x')]).toEqual([
    5,
    'x',
    0,
    0,
    'x',
  ]);
  expect(sortedTernary(undefined, 1, 2)).toBe(2);
  expect([[], [1, 0], undefined].map(getNetOfAllCondition)).toEqual([true, false, undefined]);
});

test('what counts as something', () => {
  expect([0, 'a', [1], { a: 1 }].every(isNonEmpty)).toBe(true);
  expect(['', [], {}, null, undefined].some(isNonEmpty)).toBe(false);
  expect(getUniqueData([{ id: 1 }, { id: '1' }, { id: 2 }])).toHaveLength(2);
  expect([areEqual([1, 2], [2, 1]), areEqual([1], [1, 2])]).toEqual([true, false]);
});

test('sizes of a design follow the window', () => {
  expect(moderateScale(16)).toBeCloseTo(16.832);
  expect([nf(14), wp('50%'), hp(100), wpx(10), dynamicHeight(15, 35, 45)]).toEqual([19, 207, 896, 10, 35]);
  expect([scale(375), verticalScale(667)]).toEqual([414, 896]);
});
