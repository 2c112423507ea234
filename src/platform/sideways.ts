import type { ViewStyle } from 'react-native';
import { isRTL } from './direction';

/**
 * Where a horizontal scroller stands, counted from the start of the line; the same turns such a place into what
 * `scrollTo` takes. From right to left a browser counts below zero.
 */
export const fromStart = (x: number, _whole: number, _seen: number) => (isRTL() ? -x : x);

/** Where a row stops: at each page, however quick the swipe was. */
export const STOPS = {
  row: { scrollSnapType: 'x mandatory' },
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' },
} as object as { row: ViewStyle; page: ViewStyle };

/** A mouse can't swipe. */
export const hasMouse = () => globalThis.matchMedia?.('(hover: hover)').matches === true;
