import sharp from 'sharp';
import { dice } from '../../sandbox/world/dice';
import { type Hour, sheet, stageOf } from '../../sandbox/world/drawings/kit';
import { scenes } from '../../sandbox/world/drawings/scenes';
import { tone } from '../../src/components/theme/colors';
import { shapeOf, text } from './glyphs';

type Home = { kind: keyof typeof scenes; hour?: Hour; seed?: number };
type Box = { x?: number; y?: number; width: number; height: number };

/** One of the drawn homes, cut to a box. */
const home = ({ kind, hour = 'day', seed = 1 }: Home, { x = 0, y = 0, width, height }: Box) => {
  const stage = stageOf(seed, 3, hour);
  return sheet(stage, scenes[kind](stage), { width, height }).replace('<svg ', `<svg x="${x}" y="${y}" `);
};

const svg = (width: number, height: number, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${inside}</svg>`;

/** A glyph in a square. */
async function sign(name: string, x: number, y: number, side: number, ink: string) {
  const [box, path, isFilled] = await shapeOf(name);
  const look = isFilled
    ? `fill="${ink}"`
    : `fill="none" stroke="${ink}" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round"`;
  return `<svg x="${x}" y="${y}" width="${side}" height="${side}" viewBox="${box}"><path d="${path}" ${look}/></svg>`;
}

const confetti = () => {
  const { between, pick } = dice(7);
  const colours = [tone.accent, tone.amber, tone.greenSoft, tone.redSoft, tone.accentSoft];
  return Array.from({ length: 26 }, (_, i) => {
    const turn = (i / 26) * Math.PI * 2;
    const [x, y] = [120 + Math.cos(turn) * between(88, 114), 92 + Math.sin(turn) * between(78, 90)];
    const [w, h] = pick([
      [8, 4],
      [5, 5],
      [4, 9],
    ]);
    return `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="1.5" fill="${pick(colours)}" transform="rotate(${between(0, 90)} ${x} ${y})"/>`;
  }).join('');
};

/** What an empty, failed or finished page shows: a home seen through an arch, and a sign of what happened. */
const spot = (place: Home, name: string, colour: string, extra?: 'confetti' | 'pale') => async () =>
  svg(
    240,
    192,
    [
      extra === 'confetti' ? confetti() : '',
      `<ellipse cx="120" cy="180" rx="92" ry="8" fill="${tone.ink}" opacity=".07"/>`,
      '<clipPath id="arch"><path d="M48 180V84a72 72 0 0 1 144 0v96z"/></clipPath>',
      `<g clip-path="url(#arch)">${home(place, { x: 48, y: 12, width: 144, height: 168 })}</g>`,
      extra === 'pale'
        ? `<path d="M48 180V84a72 72 0 0 1 144 0v96z" fill="${tone.line}" opacity=".78"/>`
        : '',
      `<path d="M48 180V84a72 72 0 0 1 144 0v96z" fill="none" stroke="${tone.white}" stroke-width="5"/>`,
      `<path d="M45 180V84a75 75 0 0 1 150 0v96z" fill="none" stroke="${tone.line}" stroke-width="1.5"/>`,
      `<circle cx="184" cy="146" r="31" fill="${tone.white}"/><circle cx="184" cy="146" r="26" fill="${colour}"/>`,
      await sign(name, 170, 132, 28, tone.white),
    ].join(''),
  );

/** A home that fills the whole picture. */
const view = (place: Home, width: number, height: number) => async () =>
  svg(width, height, home(place, { width, height }));

/** The same with round upper corners, to stand at the lower edge of a card. */
const band = (place: Home, width: number, height: number) => async () =>
  svg(
    width,
    height,
    `<clipPath id="band"><path d="M0 ${height}V${height * 0.5}a${height * 0.5} ${height * 0.5} 0 0 1 ${height * 0.5} ${-height * 0.5}H${width - height * 0.5}a${height * 0.5} ${height * 0.5} 0 0 1 ${height * 0.5} ${height * 0.5}V${height}z"/></clipPath><g clip-path="url(#band)">${home(place, { width, height })}</g>`,
  );

const veil = (
  id: string,
  stops: [offset: number, colour: string, opacity: number][],
  width: number,
  height: number,
) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.map(([offset, colour, opacity]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('')}</linearGradient><rect width="${width}" height="${height}" fill="url(#${id})"/>`;

/** A page's ground: homes at one end that fade into its colour. */
const ground = (place: Home, colour: string, at: 'top' | 'bottom') => async () => {
  const [width, height, part] = [390, 844, 260];
  const y = at === 'top' ? 0 : height - part;
  const stops: [number, string, number][] = [
    [0, colour, 0.35],
    [1, colour, 1],
  ];
  return svg(
    width,
    height,
    `<rect width="${width}" height="${height}" fill="${colour}"/>${home(place, { y, width, height: part })}<g transform="translate(0 ${y})${at === 'bottom' ? ` translate(0 ${part}) scale(1 -1)` : ''}">${veil('fade', stops, width, part)}</g>`,
  );
};

/** The brand's sign alone. */
const brand = (ink: string, side: number) => async () =>
  svg(side, side, await sign('own/selvar', 0, 0, side, ink));

/** Every picture file of the app, drawn at three times its size in points. */
export const pictures: Record<string, () => Promise<string>> = {
  saved: spot({ kind: 'villa', seed: 4 }, 'heart', tone.red),
  followed: spot({ kind: 'palace', seed: 2 }, 'gavel', tone.green),
  bookings: spot({ kind: 'townhouse', seed: 3 }, 'calendar-check', tone.accent),
  entries: spot({ kind: 'apartment', seed: 5 }, 'receipt', tone.accent),
  nothing: spot({ kind: 'residential-land', seed: 3 }, 'search', tone.accent),
  wrong: spot({ kind: 'villa', hour: 'dusk', seed: 9 }, 'alert-triangle', tone.gold),
  missing: spot({ kind: 'residential-land', hour: 'dusk', seed: 4 }, 'question-mark', tone.accent),
  failed: spot({ kind: 'apartment', hour: 'dusk', seed: 4 }, 'x', tone.red),
  done: spot({ kind: 'villa', hour: 'morning', seed: 8 }, 'check', tone.green),
  celebrated: spot({ kind: 'villa', hour: 'morning', seed: 8 }, 'check', tone.green, 'confetti'),
  thanks: spot({ kind: 'townhouse', hour: 'morning', seed: 6 }, 'heart', tone.accent),
  welcome: spot({ kind: 'palace', hour: 'morning', seed: 5 }, 'own/selvar', tone.accent),
  support: spot({ kind: 'office-space', seed: 3 }, 'headset', tone.green),
  identity: spot({ kind: 'villa', seed: 12 }, 'id', tone.accent),
  verified: spot({ kind: 'villa', hour: 'morning', seed: 12 }, 'rosette-discount-check', tone.green),
  late: spot({ kind: 'tower', hour: 'dusk', seed: 3 }, 'clock', tone.red),
  soon: spot({ kind: 'compound', hour: 'morning', seed: 3 }, 'clock', tone.accent),
  waiting: spot({ kind: 'townhouse', hour: 'dusk', seed: 8 }, 'hourglass', tone.accent),
  browse: spot({ kind: 'villa', hour: 'morning', seed: 16 }, 'search', tone.accent),
  unsuited: spot({ kind: 'apartment', hour: 'noon', seed: 6 }, 'home-off', tone.gold),
  brokers: spot({ kind: 'townhouse', seed: 9 }, 'users', tone.accent),
  post: spot({ kind: 'villa', hour: 'noon', seed: 14 }, 'plus', tone.accent),

  noPhoto: spot({ kind: 'villa', seed: 4 }, 'photo', tone.faint, 'pale'),

  homes: view({ kind: 'villa', seed: 4 }, 158, 108),
  matching: view({ kind: 'townhouse', hour: 'morning', seed: 6 }, 158, 108),
  auctions: view({ kind: 'palace', hour: 'dusk', seed: 2 }, 158, 108),
  plans: view({ kind: 'plots', seed: 2 }, 158, 108),
  districts: view({ kind: 'plots', seed: 5 }, 390, 84),
  deals: view({ kind: 'compound', hour: 'dusk', seed: 4 }, 390, 260),
  share: view({ kind: 'street', hour: 'morning', seed: 3 }, 360, 290),
  firstRun: view({ kind: 'street', hour: 'day', seed: 5 }, 390, 330),
  business: view({ kind: 'tower', hour: 'dusk', seed: 6 }, 350, 260),
  postBanner: band({ kind: 'villa', seed: 8 }, 146, 100),
  postStrip: band({ kind: 'townhouse', seed: 6 }, 136, 68),
  profile: ground({ kind: 'compound', hour: 'morning', seed: 3 }, tone.page, 'top'),
  mortgage: ground({ kind: 'compound', hour: 'day', seed: 5 }, tone.accentTint, 'bottom'),

  pin: async () =>
    svg(
      32,
      40,
      `<path d="M16 39C14 36.5 2 25 2 15.5a14 14 0 0 1 28 0C30 25 18 36.5 16 39z" fill="${tone.accent}" stroke="${tone.white}" stroke-width="1.5"/><circle cx="16" cy="15.5" r="5.5" fill="${tone.white}"/>`,
    ),
  brand: brand(tone.edge, 48),
  flag: async () =>
    (await text('src/assets/flag.svg')).replace('width="512" height="512"', 'width="24" height="24"'),
};

const SCALE = 3;
export const fileOf = async (draw: () => Promise<string>) =>
  sharp(Buffer.from(await draw()), { density: 72 * SCALE })
    .webp({ quality: 82, alphaQuality: 90 })
    .toBuffer();

const badge =
  (side: number, share: number, ink: string, under = '') =>
  async () => {
    const size = side * share;
    return svg(
      side,
      side,
      under + (await sign('own/selvar', (side - size) / 2, (side - size) / 2, size, ink)),
    );
  };
const accentGround = (round: number) =>
  `<linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#4F55DA"/><stop offset="1" stop-color="${tone.accentDeep}"/></linearGradient><rect width="1024" height="1024" rx="${round}" fill="url(#a)"/>`;

/** The app's own icon and start picture, as the phones' systems and browsers take them. */
export const appPictures: Record<string, () => Promise<Buffer>> = Object.fromEntries(
  Object.entries({
    icon: [1024, badge(1024, 0.52, tone.white, accentGround(0))],
    adaptive: [1024, badge(1024, 0.4, tone.white)],
    splash: [600, badge(600, 0.6, tone.accent)],
    notification: [96, badge(96, 0.92, tone.white)],
    favicon: [64, badge(1024, 0.62, tone.white, accentGround(230))],
  } as const).map(([name, [side, draw]]) => [
    name,
    async () =>
      sharp(Buffer.from(await draw()))
        .resize(side)
        .png({ compressionLevel: 9, palette: name !== 'icon' })
        .toBuffer(),
  ]),
);
