/**
 * The palette that every colour on screen comes from. Text in `ink`, `quiet`, `muted`, `accent`, `green`, `gold` and
 * `red` reads well (4.5 : 1) on white, on `page` and on the tint of its own hue; white reads well on the same tones.
 */
export const tone = {
  ink: '#161A33',
  night: '#2B2F52',
  slate: '#40455F',
  quiet: '#5B6078',
  muted: '#676C84',
  faint: '#8A8FA6',
  edge: '#C9CBDA',
  line: '#E6E7F0',
  mist: '#EEEFF5',
  page: '#F5F5F9',
  white: '#FFFFFF',
  clear: 'transparent',

  accentDeep: '#292D93',
  accent: '#3A3FC4',
  accentSoft: '#9EA1E6',
  accentLine: '#D5D7F7',
  accentTint: '#EEEFFC',

  greenDeep: '#07573A',
  green: '#0B7A4B',
  greenSoft: '#6FBF97',
  greenLine: '#BFE3CF',
  greenTint: '#E7F6EE',

  gold: '#8A5A0B',
  amber: '#DE9A24',
  goldLine: '#F5DDA2',
  goldTint: '#FFF4DC',

  redDeep: '#8F1A2A',
  red: '#C2273A',
  redSoft: '#E79AA4',
  redLine: '#F3C9CF',
  redTint: '#FDECEE',

  /** Between accent and green, and between accent and red: for places and people that need hues of their own. */
  sea: '#225C88',
  plum: '#7E3380',
} as const;

/** A tone of the family with an opacity from 0 to 1. */
export const faded = (colour: string, opacity: number) =>
  `${colour}${Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0')}`;

/** The colours of a linear gradient. */
export type Gradient = readonly [string, string, ...string[]];
