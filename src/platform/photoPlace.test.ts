import { wipePlace } from './photoPlace';

/** A photo's beginning: its Exif record has the maker's name and the place, 24° 42′ N. */
function photo(isLittle: boolean, hasPlace = true) {
  const bytes = new Uint8Array(160);
  const view = new DataView(bytes.buffer);
  const record = 12;
  const short = (at: number, value: number) => view.setUint16(record + at, value, isLittle);
  const long = (at: number, value: number) => view.setUint32(record + at, value, isLittle);
  const row = (at: number, tag: number, type: number, count: number, value: number) => {
    short(at, tag);
    short(at + 2, type);
    long(at + 4, count);
    long(at + 8, value);
  };
  view.setUint32(0, 0xffd8ffe1);
  view.setUint16(4, 140);
  view.setUint32(6, 0x45786966);
  view.setUint16(record, isLittle ? 0x4949 : 0x4d4d);
  short(2, 42);
  long(4, 8);
  short(8, 2);
  row(10, 0x010f, 2, 4, 0x41424300);
  row(22, hasPlace ? 0x8825 : 0x8769, 4, 1, 40);
  short(40, 1);
  row(42, 2, 5, 2, 60);
  for (const [at, value] of [24, 1, 42, 1].entries()) long(60 + 4 * at, value);
  return bytes;
}

test.each([true, false])('the place leaves a photo, and nothing else does (little endian: %s)', isLittle => {
  const bytes = photo(isLittle);
  expect(wipePlace(bytes)).toBe(true);
  const expected = photo(isLittle);
  expected.fill(0, 12 + 42, 12 + 54);
  expected.fill(0, 12 + 60, 12 + 76);
  expect(bytes).toEqual(expected);
});

test.each([
  ['without a place', photo(true, false)],
  ['cut off in its record', photo(true).slice(0, 40)],
  ['of another kind', new Uint8Array([0x89, 0x50, 0x4e, 0x47])],
])('a photo %s stays as it is', (_, bytes) => {
  const before = bytes.slice();
  expect(wipePlace(bytes)).toBe(false);
  expect(bytes).toEqual(before);
});
