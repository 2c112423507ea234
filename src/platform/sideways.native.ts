import { isRTL } from './direction';

/** Phones count from the left end in both directions. */
export const fromStart = (x: number, whole: number, seen: number) => (isRTL() ? whole - seen - x : x);

/** Their own paging stops at each page. */
export const STOPS = { row: undefined, page: undefined };

export const hasMouse = () => false;
