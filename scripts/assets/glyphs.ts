import { readFile } from 'node:fs/promises';
import sharp from 'sharp';

export const root = new URL('../../', import.meta.url);
export const text = (path: string) => readFile(new URL(path, root), 'utf8');

/** Where a shape is drawn: `own/NAME` here, `filled/NAME` and `NAME` in the icon set. */
const fileOf = (shape: string) => {
  const [kind, name] = shape.includes('/') ? shape.split('/') : ['outline', shape];
  return kind === 'own'
    ? `src/assets/glyphs/${name}.svg`
    : `node_modules/@tabler/icons/icons/${kind}/${name}.svg`;
};

const GRID = 24;
const FINE = 10;
/** Small marks, such as a cross, keep some air around them. */
const SMALLEST = 14;

/** The square that just holds what is drawn, so that a glyph's size is the size that one sees. */
async function boxOf(drawing: string) {
  const side = GRID * FINE;
  const large = drawing
    .replaceAll('currentColor', '#000')
    .replace(/width="24"\s+height="24"/, `width="${side}" height="${side}"`);
  const { info } = await sharp(Buffer.from(large)).trim().toBuffer({ resolveWithObject: true });
  const { width, height, trimOffsetLeft = 0, trimOffsetTop = 0 } = info;
  const box = Math.max(SMALLEST, Math.max(width, height) / FINE);
  const start = (offset: number, length: number) =>
    Number(((length / 2 - offset) / FINE - box / 2).toFixed(1));
  return [start(trimOffsetLeft, width), start(trimOffsetTop, height), box, box].join(' ');
}

/** The square that a shape fills, its path, and whether it is filled instead of outlined. */
export type Shape = readonly [box: string, path: string, isFilled?: boolean];

export async function shapeOf(name: string): Promise<Shape> {
  const drawing = await text(fileOf(name));
  const paths = [...drawing.matchAll(/<path(?! stroke="none" d="M0 0)[^>]*? d="([^"]+)"/g)].map(
    ([, path]) => path,
  );
  if (!paths.length) throw new Error(`${name} has no path`);
  const path = paths.join('').replace(/ (?=[-a-zA-Z])|(?<=[a-zA-Z]) /g, '');
  const box = await boxOf(drawing);
  return /<svg[^>]+fill="currentColor"/.test(drawing) ? [box, path, true] : [box, path];
}

/** The module that `Glyph` draws from. */
export async function glyphModule() {
  const glyphs: Record<string, string> = JSON.parse(await text('src/assets/glyphs.json'));
  const names = [...new Set(Object.values(glyphs))].sort();
  const shapes = await Promise.all(names.map(async name => [name, await shapeOf(name)] as const));
  return `// Made by scripts/assets.ts from src/assets/glyphs.json. Most outlines are Tabler Icons (MIT licence).

/** The square that a shape fills, its path, and whether it is filled instead of outlined. */
type Shape = readonly [box: string, path: string, isFilled?: boolean];

export const shapes = ${JSON.stringify(Object.fromEntries(shapes), null, 2)} satisfies Record<string, Shape>;

/** The shape that each glyph name stands for. */
export const glyphMap = ${JSON.stringify(glyphs, null, 2)} as const satisfies Record<string, keyof typeof shapes>;

export type GlyphName = keyof typeof glyphMap;
`;
}
