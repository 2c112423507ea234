import type { PhotoFit } from '#/platform/photoTypes';

/** React Native's `resizeMode` values as `Picture`'s `fit`. */
export const FITS = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
} as const satisfies Record<string, PhotoFit>;
export type ResizeMode = keyof typeof FITS;
