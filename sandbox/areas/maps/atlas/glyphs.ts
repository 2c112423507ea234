import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { PbfWriter } from 'pbf';
import sharp from 'sharp';
import { fontFile } from '../../../server/page';

// The glyph format: letters of 24 pixels with a border of 3, in files of 256.
const FONT_SIZE = 24;
const BORDER = 3;
const RANGE_SIZE = 256;
/** How far below the top of a line its baseline lies. */
const ASCENT = 26;
/** A pixel's value on the outline, and its change with each pixel of distance. */
const ON_OUTLINE = 191;
const PER_PIXEL = 32;
const FIELDS = { id: 1, bitmap: 2, width: 3, height: 4, left: 5, top: 6, advance: 7 };

/** Letters are rasterised this many times finer, to find their edges. */
const OVERSAMPLING = 4;
const FIRST_ARABIC = 0x600;

type Box = { left: number; top: number; width: number; height: number };

/** A signed distance field: each pixel tells how far inside or outside the outline it lies. Undefined for a blank. */
async function distanceField(path: string, { left, top, width, height }: Box) {
  const row = width * OVERSAMPLING;
  const viewBox = [left, top, width, height].join(' ');
  const svg = `<svg width="${row}" height="${height * OVERSAMPLING}" viewBox="${viewBox}"><path d="${path}"/></svg>`;
  const alpha = await sharp(Buffer.from(svg)).extractChannel('alpha').raw().toBuffer();
  const isInk = (index: number) => (alpha[index] ?? 0) > 127;
  const edges = [...alpha.keys()]
    .filter(index => isInk(index) !== isInk(index - 1) || isInk(index) !== isInk(index - row))
    .map(index => ({ x: index % row, y: Math.floor(index / row) }));
  if (!edges.length) return undefined;

  const field = new Uint8ClampedArray(width * height).map((_, pixel) => {
    const x = ((pixel % width) + 0.5) * OVERSAMPLING;
    const y = (Math.floor(pixel / width) + 0.5) * OVERSAMPLING;
    let nearest = Infinity;
    for (const edge of edges) nearest = Math.min(nearest, (edge.x - x) ** 2 + (edge.y - y) ** 2);
    const distance = Math.sqrt(nearest) / OVERSAMPLING;
    return ON_OUTLINE + PER_PIXEL * (isInk(y * row + x) ? distance : -distance);
  });
  return new Uint8Array(field);
}

async function encodeGlyph(font: Font, codePoint: number) {
  const glyph = font.glyphForCodePoint(codePoint);
  const scale = FONT_SIZE / font.unitsPerEm;
  const path = glyph.path.scale(scale, -scale);
  const { minX, minY, maxX, maxY } = path.commands.length
    ? path.bbox
    : { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  const [left, top] = [Math.floor(minX), Math.floor(minY)];
  const [width, height] = [Math.ceil(maxX) - left, Math.ceil(maxY) - top];
  const bitmap = await distanceField(path.toSVG(), {
    left: left - BORDER,
    top: top - BORDER,
    width: width + 2 * BORDER,
    height: height + 2 * BORDER,
  });
  // Rounded down for Arabic, so that joined letters leave no gap.
  const round = codePoint < FIRST_ARABIC ? Math.round : Math.floor;

  const message = new PbfWriter();
  message.writeVarintField(FIELDS.id, codePoint);
  if (bitmap) message.writeBytesField(FIELDS.bitmap, bitmap);
  message.writeVarintField(FIELDS.width, width);
  message.writeVarintField(FIELDS.height, height);
  message.writeSVarintField(FIELDS.left, left);
  message.writeSVarintField(FIELDS.top, -top - ASCENT);
  message.writeVarintField(FIELDS.advance, round(glyph.advanceWidth * scale));
  return message.finish();
}

/** One glyph file, from the app's own fonts. Phones draw labels from such files only. */
export async function makeGlyphRange(weight: string, first: number) {
  const file = fontFile(`${first < FIRST_ARABIC ? 'en' : 'ar'}-${weight}`) as string;
  const font = create(readFileSync(file)) as Font;
  const codePoints = font.characterSet.filter(code => code >= first && code < first + RANGE_SIZE);
  const glyphs = await Promise.all(codePoints.map(code => encodeGlyph(font, code)));

  // The file's field 1 is a font stack, whose field 3 repeats for each glyph.
  const stack = new PbfWriter();
  for (const glyph of glyphs) stack.writeBytesField(3, glyph);
  const range = new PbfWriter();
  range.writeBytesField(1, stack.finish());
  return Buffer.from(range.finish());
}
