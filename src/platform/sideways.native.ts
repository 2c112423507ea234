import { isRTL } from './direction';

/** Phones count from the left end in both directions. */
export const fromStart = (x: number, whole: number, seen: number) => (isRTL() ? whole - seen - x : x);

export const hasMouse = () => false;
