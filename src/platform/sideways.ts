import { isRTL } from './direction';

/**
 * Where a horizontal scroller stands, counted from the start of the line; the same turns such a place into what
 * `scrollTo` takes. From right to left a browser counts below zero.
 */
export const fromStart = (x: number, _whole: number, _seen: number) => (isRTL() ? -x : x);

/** A mouse can't swipe. */
export const hasMouse = () => globalThis.matchMedia?.('(hover: hover)').matches === true;
