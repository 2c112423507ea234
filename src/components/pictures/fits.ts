import type { PhotoFit } from '#/platform/photoTypes';

/** How the resize modes of the platform's own pictures are called here. */
export const FITS = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
} as const satisfies Record<string, PhotoFit>;
export type ResizeMode = keyof typeof FITS;
