import { detailsOf } from './details';
import { holds } from './stored';

const STREET = { facingTypeId: 471, streetWidth: '20', position: 1 };

test.each([
  [
    'a number in another form',
    { price: 7000, builtUpArea: '137.00' },
    { price: '7000', builtUpArea: '137' },
    true,
  ],
  ['nothing for an empty field', { id: 5, buildYear: null }, { buildYear: '', streetInfo: [] }, true],
  ['no word of a box that is not ticked', {}, { residencyType: false }, true],
  ['more in its lists’ entries', { streetInfo: [{ ...STREET, id: 9 }] }, { streetInfo: [STREET] }, true],
  ['no answer yet', {}, { waterMeter: false }, false],
  ['no ground floor', {}, { PropertyFloor: '0' }, false],
  [
    'a photo more',
    { PropertyFiles: [{ name: 'a' }, { name: 'b' }] },
    { PropertyFiles: [{ name: 'a' }] },
    false,
  ],
  ['an answer that is taken back', { noOfPalmTrees: 4 }, { noOfPalmTrees: null }, false],
])('a section with %s: %j holds %j: %s', (_, stored, sent, expected) => {
  expect(holds(stored, sent)).toBe(expected);
});

test.each([0, '471', null])(
  'details with the facing %s, which no question asks for, stay as they are',
  facingTypeId => {
    const stored = {
      facingTypeId,
      price: 7000,
      buildYear: null,
      builtUpArea: '137.00',
      streetInfo: [STREET],
    };
    expect(holds(stored, detailsOf(stored))).toBe(true);
  },
);
