/** How many bytes a number of each Exif type takes. */
const SIZES = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const [JPEG, EXIF, PLACE] = [0xffd8, 0x45786966, 0x8825];

/** A photo has its Exif record, of at most 64 kB, near its beginning. */
export const PLACE_WITHIN = 2 ** 17;

/** Wipes out where a JPEG photo was taken, in these very bytes. False if it doesn't say so. */
export function wipePlace(photo: Uint8Array) {
  const view = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  try {
    if (view.getUint16(0) !== JPEG) return false;
    let part = 2;
    while (view.getUint32(part + 4) !== EXIF) {
      // The picture itself has begun.
      if (view.getUint8(part) !== 0xff || view.getUint8(part + 1) === 0xda) return false;
      part += 2 + view.getUint16(part + 2);
    }
    return wipeIn(photo, view, part + 10);
  } catch {
    // It ends in the middle of its record.
    return false;
  }
}

/** All positions within the record count from its `start`. */
function wipeIn(photo: Uint8Array, view: DataView, start: number) {
  const isLittle = view.getUint8(start) === 0x49;
  const short = (at: number) => view.getUint16(start + at, isLittle);
  const long = (at: number) => view.getUint32(start + at, isLittle);
  const wipe = (at: number, size: number) => photo.fill(0, start + at, start + at + size);
  const rows = (table: number) => Array.from({ length: short(table) }, (_, row) => table + 2 + 12 * row);

  const place = rows(long(4)).find(row => short(row) === PLACE);
  if (place === undefined) return false;
  for (const row of rows(long(place + 8))) {
    const size = (SIZES[short(row + 2)] ?? 0) * long(row + 4);
    if (size > 4) wipe(long(row + 8), size);
    wipe(row, 12);
  }
  return true;
}
