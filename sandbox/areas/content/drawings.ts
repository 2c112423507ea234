import sharp from 'sharp';
import { escaped, fontFile } from '../../server/page';
import type { Ask } from '../../server/route';
import { pictureAt } from '../../world/pictures';

type Language = Ask['language'];
/**
 * A text by the middle of its height; across, `x` is its left end (0), its middle (0.5) or its right end (1).
 * Without `y` it belongs to a column, which stands in the middle.
 */
type Line = {
  text: string;
  size: number;
  isStrong?: boolean;
  ink: string;
  x: number;
  y?: number;
  at: number;
};

/** Pixels to a point. */
const DENSITY = 3;
/** Between the texts of a column. */
const GAP = 10;
const FAMILIES = { en: 'Jost', ar: 'Noto Kufi Arabic' };

/** Broken at the space that is nearest to the middle. */
function inTwo(text: string) {
  const middle = text.length / 2;
  const spaces = [...text.matchAll(/ /g)].map(({ index }) => index);
  const [at = text.length] = spaces.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return `${text.slice(0, at)}\n${text.slice(at + 1)}`;
}

/** Shapes and words as pixels, the way a content service holds banners: phones draw no letters that an SVG brings along. */
async function drawing(
  language: Language,
  width: number,
  height: number,
  shapes: string,
  lines: Line[],
  room = width - 24,
) {
  const write = ({ size, isStrong, ink }: Line, text: string) =>
    sharp({
      text: {
        text: `<span foreground="${ink}" line_height="0.8">${escaped(text)}</span>`,
        font: `${FAMILIES[language]} ${isStrong ? 'Semi-Bold' : ''} ${size}`,
        fontfile: fontFile(`${language}-${isStrong ? 600 : 400}`),
        dpi: 72 * DENSITY,
        rgba: true,
      },
    })
      .png()
      .toBuffer({ resolveWithObject: true });
  const drawn = lines.map(async line => {
    const widest = Math.round(room * DENSITY);
    let { data, info } = await write(line, line.text);
    // What is too long is broken where a column has the height for it, else made smaller.
    if (info.width > widest && line.y === undefined && height > 100)
      ({ data, info } = await write(line, inTwo(line.text)));
    return sharp(data)
      .resize({ width: widest, withoutEnlargement: true })
      .toBuffer({ resolveWithObject: true });
  });
  const texts = await Promise.all(drawn);
  const column = texts.reduce((sum, { info }) => sum + info.height + GAP * DENSITY, -GAP * DENSITY);
  let below = (height * DENSITY - column) / 2;
  const words = lines.map(({ x, y, at }, i) => {
    const { data: input, info } = texts[i] as (typeof texts)[number];
    const top = y === undefined ? below : y * DENSITY - info.height / 2;
    below += info.height + GAP * DENSITY;
    return { input, left: Math.round(x * DENSITY - at * info.width), top: Math.round(top) };
  });
  const ground = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${shapes}</svg>`;
  return sharp(Buffer.from(ground), { density: 72 * DENSITY })
    .composite(words)
    .webp({ quality: 90, effort: 2 })
    .toBuffer();
}

const [INK, QUIET] = ['#161A33', '#5B6078'];

/** A title and a text, and at their end a picture with a round edge. */
export async function banner(
  language: Language,
  title: string,
  text: string,
  { width = 375, height = 180, scene = 'villa-2-dusk' } = {},
) {
  const isMirrored = language === 'ar';
  const side = Math.round(width * 0.4);
  // 20 points before the words, 24 between them and the picture.
  const room = width - side - 44;
  const [x, at] = isMirrored ? [width - 20, 1] : [20, 0];
  const size = `width=${side * DENSITY},height=${height * DENSITY},quality=90`;
  const picture = await pictureAt(`/banners/1/${scene}.jpg/${size}`);
  const photo = await sharp(picture?.body).jpeg({ quality: 92 }).toBuffer();
  const shapes =
    `<rect width="${width}" height="${height}" fill="#EEEFFC"/>` +
    `<g ${isMirrored ? '' : `transform="translate(${width - side})"`}>` +
    `<image width="${side}" height="${height}" href="data:image/jpeg;base64,${photo.toString('base64')}"/>` +
    `<path ${isMirrored ? `transform="matrix(-1 0 0 1 ${side} 0)"` : ''} fill="#EEEFFC" ` +
    `d="M-1 0H${height / 6}Q${-height / 6} ${height / 2} ${height / 6} ${height}H-1z"/></g>`;
  const lines = [
    { text: title, size: 19, isStrong: true, ink: INK, x, at },
    { text, size: 13, ink: QUIET, x, at },
  ];
  return drawing(language, width, height, shapes, lines, room);
}

const FRAME = '<rect x=".5" y=".5" width="193" height="84" rx="12" fill="#fff" stroke="#E6E7F0"/>';

/** A name and what it stands for. Pages show licences in this size, and partners in half of it. */
export const logo = (language: Language, name: string, text: string, isLicence: boolean) =>
  drawing(language, 194, 85, FRAME, [
    {
      text: name,
      size: isLicence ? 24 : text ? 28 : 40,
      isStrong: true,
      ink: '#3A3FC4',
      x: 97,
      y: text ? 30 : 42,
      at: 0.5,
    },
    ...(text ? [{ text, size: isLicence ? 13 : 19, ink: QUIET, x: 97, y: 61, at: 0.5 }] : []),
  ]);

/** A partner's name alone, for chips and rows. */
export async function wordmark(language: Language, name: string) {
  const [width, height] = [132, 48];
  const line = { text: name, size: 32, isStrong: true, ink: '#3A3FC4', x: width / 2, y: height / 2, at: 0.5 };
  const { data, info } = await sharp(await drawing(language, width, height, '', [line]))
    .trim()
    .toBuffer({ resolveWithObject: true });
  const above = Math.max(0, Math.floor((height * DENSITY - info.height) / 2));
  return sharp(data).extend({ top: above, bottom: above, background: '#0000' }).webp().toBuffer();
}

/** A home behind an arch that stands on the lower edge, on whatever ground the page has. `near` hides its street. */
export async function arch(width: number, height: number, scene: string, near = 1) {
  const top = 12;
  const [side, tall] = [Math.min(width, Math.round(height * 1.25)), Math.round((height - top) * near)];
  const size = `width=${side * DENSITY},height=${tall * DENSITY},quality=90`;
  const picture = await pictureAt(`/banners/1/${scene}.jpg/${size}`);
  const photo = await sharp(picture?.body).jpeg({ quality: 92 }).toBuffer();
  const [x, round] = [(width - side) / 2, side / 2];
  const shapes =
    `<clipPath id="arch"><path d="M${x} ${height}V${top + round}a${round} ${round} 0 0 1 ${side} 0V${height}z"/></clipPath>` +
    `<image clip-path="url(#arch)" x="${x}" y="${top}" width="${side}" height="${tall}" href="data:image/jpeg;base64,${photo.toString('base64')}"/>`;
  return drawing('en', width, height, shapes, []);
}

/** An auctioneer's hammer on a white disc. */
export const hammer = () =>
  drawing(
    'en',
    40,
    40,
    '<circle cx="20" cy="20" r="20" fill="#fff"/>' +
      '<g transform="translate(9 9) scale(.92)" fill="none" stroke="#3A3FC4" stroke-width="1.75" ' +
      'stroke-linecap="round" stroke-linejoin="round"><path d="M13 10l7.4 7.4a2.1 2.1 0 0 1-3 3L10 13M3 21h7"/>' +
      '<path d="M6.8 15.8l-3.6-3.6a1 1 0 0 1 0-1.4L10.8 3.2a1 1 0 0 1 1.4 0l3.6 3.6a1 1 0 0 1 0 1.4l-7.6 7.6a1 1 0 0 1-1.4 0z"/></g>',
    [],
  );
