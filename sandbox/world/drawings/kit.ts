/*
 * Turns numbers and colours into SVG markup and sets the scene in which the pictures are drawn.
 * stageOf joins dice, hour and light into a Stage; drawing code calls the shape helpers, which
 * return plain strings; layers and times join these, and sheet wraps the result into a finished
 * svg. The fills written as url(#glass) and the like work only inside sheet, because it defines
 * the gradients with those ids.
 */
import { type Dice, dice } from '../dice';

/** Everything is drawn on a sheet of this size; what matters stands between 60 and 420, as cards cut the rest. */
export const WIDTH = 720;
export const HEIGHT = 480;

/**
 * Blends two colours, with share 0 giving the first and 1 the second. Both must be written as #
 * and six hex digits: a url(#glass) does not parse and would count as black without any error.
 */
export const mix = (from: string, to: string, share: number) => {
  const [a, b] = [from, to].map(colour => Number.parseInt(colour.slice(1), 16)) as [number, number];
  // Blends one channel and puts it back in its place. Black and white at 0.5 give 127.5, rounded
  // to 128, so the result is #808080. A share outside 0 to 1 could spill into the neighbouring
  // channel.
  const part = (shift: number) => {
    const [low, high] = [(a >> shift) & 255, (b >> shift) & 255];
    return Math.round(low + (high - low) * share) << shift;
  };
  // Leading zeros are lost in toString, so a colour with little red would come out too short
  // without the padding.
  return `#${(part(16) | part(8) | part(0)).toString(16).padStart(6, '0')}`;
};
export const darker = (colour: string, share = 0.15) => mix(colour, '#2A1F3D', share);
export const lighter = (colour: string, share = 0.3) => mix(colour, '#FFFFFF', share);

/**
 * One decimal is kept to shorten the markup. Strings passed as d or points are not rounded.
 */
const r = (value: number) => Math.round(value * 10) / 10;

/**
 * Negative sizes become 0, as SVG does not allow them; widths computed from others can thus shrink
 * to nothing.
 */
export const rect = (x: number, y: number, w: number, h: number, fill: string, round = 0, more = '') =>
  `<rect x="${r(x)}" y="${r(y)}" width="${r(Math.max(0, w))}" height="${r(Math.max(0, h))}" fill="${fill}"${round ? ` rx="${r(round)}"` : ''} ${more}/>`;
export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
export const stroke = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${r(width)}" ${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${r(x)}" cy="${r(y)}" rx="${r(rx)}" ry="${r(ry)}" fill="${fill}" ${more}/>`;
export const polygon = (points: string, fill: string, more = '') =>
  `<polygon points="${points}" fill="${fill}" ${more}/>`;
export const group = (inside: string, more: string) => `<g ${more}>${inside}</g>`;
/** Things from the back to the front; what isn't there is left out. */
export const layers = (...things: (string | false)[]) => things.filter(Boolean).join('');
/**
 * The count may be a fraction and is rounded; a negative one draws nothing. A callback may return
 * false to leave out its turn.
 */
export const times = (count: number, draw: (i: number) => string | false) =>
  layers(...Array.from({ length: Math.max(0, Math.round(count)) }, (_, i) => draw(i)));

/**
 * Spreads the stops evenly: five colours land at 0, 25, 50, 75 and 100%. It needs at least two,
 * since a single one would divide by zero.
 */
const gradient = (id: string, stops: string[], more = 'x1="0" y1="0" x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${more}>${stops.map((colour, i) => `<stop offset="${r((i / (stops.length - 1)) * 100)}%" stop-color="${colour}"/>`).join('')}</linearGradient>`;
const glow = (id: string, colour: string, opacity: number) =>
  `<radialGradient id="${id}"><stop offset="0" stop-color="${colour}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;

/** What the hour does to a picture. */
const hours = {
  morning: {
    sky: ['#9CC7E6', '#D8E6EC', '#FBE7CF'],
    sun: [604, 214, 30, '#FFF3D6'],
    wall: ['#FFD9A8', 0.1],
    ground: ['#FFD9A8', 0.12],
    glass: ['#7FA9C0', '#C9DCE0'],
  },
  day: {
    sky: ['#8FC1EA', '#C6E0F3', '#EEF6F8'],
    sun: [566, 108, 26, '#FFF9E3'],
    wall: ['#FFFFFF', 0.04],
    ground: ['#FFFFFF', 0.02],
    glass: ['#6E9DB8', '#B7D3DF'],
  },
  noon: {
    sky: ['#7FB6E2', '#BFDDF0', '#F6F0E0'],
    sun: [176, 92, 26, '#FFFBEA'],
    wall: ['#FFF3D8', 0.08],
    ground: ['#FFE9B8', 0.1],
    glass: ['#5F8FAA', '#A9CAD8'],
  },
  dusk: {
    sky: ['#34387A', '#6F5591', '#C97F8E', '#F5B183', '#F9CDA0'],
    sun: [588, 268, 36, '#FFE0B5'],
    wall: ['#C98A7A', 0.16],
    ground: ['#33285A', 0.46],
    glass: ['#565C8E', '#A98BA0'],
  },
} as const;

export type Hour = keyof typeof hours;
export const isHour = (name: string): name is Hour => name in hours;

export interface Stage extends Dice {
  hour: Hour;
  /** Chance that is the same for all pictures of one home: its first throw decides how it is built or furnished. */
  home: Dice;
  /** The number in the picture's name: floors, or which of several rooms. */
  number: number;
  evening: boolean;
  sun: readonly [x: number, y: number, radius: number, colour: string];
  /** The colour of a wall in the light of the hour, and that of plants and ground, which darken first. */
  lit: (colour: string) => string;
  dim: (colour: string) => string;
}

/**
 * The hour is not part of either seed, so a home starts from the same dice at every hour. Numbers
 * from 0 to 30 give seeds of their own; with 31 the seed would equal that of the next id with
 * number 0.
 */
export const stageOf = (id: number, number: number, hour: Hour): Stage => {
  const { sun, wall, ground } = hours[hour];
  return {
    ...dice(id * 31 + number),
    home: dice(id),
    hour,
    number,
    evening: hour === 'dusk',
    sun,
    lit: colour => mix(colour, wall[0], wall[1]),
    dim: colour => mix(colour, ground[0], ground[1]),
  };
};

export const sheet = (
  { hour }: Stage,
  inside: string,
  { width, height }: { width: number; height: number },
) => {
  const { sky, sun, glass } = hours[hour];
  // The viewBox keeps the drawing size whatever width and height are asked for, and slice fills
  // the frame by cutting what sticks out. A square thus shows only x from 120 to 600.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${WIDTH} ${HEIGHT}" preserveAspectRatio="xMidYMid slice"><defs>${[
    gradient('sky', [...sky]),
    gradient('glass', [...glass], 'x1="0" y1="0" x2="1" y2="1"'),
    gradient('lamp', ['#FFE9B0', '#FFC66B']),
    gradient('pool', ['#A5E3EA', '#4FB3C8']),
    glow('halo', sun[3], 0.75),
    glow('warm', '#FFC978', 0.65),
    glow('shadow', '#2A1F3D', 0.34),
  ].join('')}</defs>${inside}</svg>`;
};
