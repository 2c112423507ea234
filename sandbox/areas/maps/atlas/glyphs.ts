import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { PbfWriter } from 'pbf';
import sharp from 'sharp';
import { fontFile } from '../../../server/page';

const { ceil, floor, min, sqrt } = Math;
/** The format wants letters of 24 pixels with a rim of 3; they are drawn finer to find their edges. */
const [EM, RIM, FINE] = [24, 3, 4];

/** A letter as a map draws it: each pixel tells how far it is from the outline. */
async function letter(font: Font, id: number) {
  const glyph = font.glyphForCodePoint(id);
  const path = glyph.path.scale(EM / font.unitsPerEm, -EM / font.unitsPerEm);
  const box = path.commands.length ? path.bbox : { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  const [left, top] = [floor(box.minX), floor(box.minY)];
  const [w, h] = [ceil(box.maxX) - left + 2 * RIM, ceil(box.maxY) - top + 2 * RIM];
  const [row, view] = [w * FINE, `${left - RIM} ${top - RIM} ${w} ${h}`];
  const svg = `<svg width="${row}" height="${h * FINE}" viewBox="${view}"><path d="${path.toSVG()}"/></svg>`;
  const ink = await sharp(Buffer.from(svg)).extractChannel('alpha').raw().toBuffer();
  const isInk = (at: number) => (ink[at] ?? 0) > 127;
  const edge = [...ink.keys()].filter(at => isInk(at) !== isInk(at - 1) || isInk(at) !== isInk(at - row));
  const bitmap = new Uint8ClampedArray(w * h).map((_, i) => {
    let [x, y, least] = [((i % w) + 0.5) * FINE, (floor(i / w) + 0.5) * FINE, Infinity];
    for (const at of edge) least = min(least, ((at % row) - x) ** 2 + (floor(at / row) - y) ** 2);
    return 191 + ((isInk(y * row + x) ? 32 : -32) * sqrt(least)) / FINE;
  });
  // Rounded down for Arabic, so that joined letters leave no gap.
  const advance = floor((glyph.advanceWidth * EM) / font.unitsPerEm + (id < 0x600 ? 0.5 : 0));
  const fields = new PbfWriter();
  if (edge.length) fields.writeBytesField(2, new Uint8Array(bitmap));
  for (const [tag, value] of Object.entries({ 1: id, 3: w - 2 * RIM, 4: h - 2 * RIM, 7: advance }))
    fields.writeVarintField(Number(tag), value);
  fields.writeSVarintField(5, left);
  fields.writeSVarintField(6, -top - 26);
  return fields.finish();
}

/** 256 letters from `first` on, in the app's own faces: browsers and phones read the same files. */
export async function glyphs(weight: string, first: number) {
  const font = create(readFileSync(fontFile(`${first < 0x600 ? 'en' : 'ar'}-${weight}`) as string)) as Font;
  const ids = font.characterSet.filter(id => id >= first && id < first + 256);
  const [stack, file] = [new PbfWriter(), new PbfWriter()];
  for (const bytes of await Promise.all(ids.map(id => letter(font, id)))) stack.writeBytesField(3, bytes);
  file.writeBytesField(1, stack.finish());
  return Buffer.from(file.finish());
}
