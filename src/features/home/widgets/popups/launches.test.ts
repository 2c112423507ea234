/*
 * Pins down which stored counts make the pop-up due: '3' gives launch 4, while '1' gives nothing.
 */
import { popupLaunch } from './launches';

test.each([
  [null, 1],
  ['null', 1],
  ['0', 1],
  ['1', undefined],
  ['2', undefined],
  ['3', 4],
  ['6', 7],
  ['many', undefined],
])('a stored count of %s makes the pop-up due: %s', (stored, launch) => {
  expect(popupLaunch(stored)).toBe(launch);
});
