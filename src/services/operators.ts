import { useEffect, useRef } from 'react';
import { device } from '#/platform/device';

// Legacy, like the shared defaults and the design sizes below: new code uses none of these.
// Function forms of the language's operators. They do not short-circuit.

export const sortedTernary = <A, B>(condition: unknown, a: A, b: B) => (condition ? a : b);
export const getVariable = <A, B>(value: A, fallback: B) => value || fallback;
export const OR = getVariable;
export const AND = <A, B>(a: A, b: B) => a && b;
export const AND_THREE = <A, B, C>(a: A, b: B, c: C) => a && b && c;
export const getNetOfAllCondition = (conditions?: readonly unknown[]) => conditions?.every(Boolean);

/** Shared defaults; nobody writes into them. */
export const EMPTY_STRING = '';
export const SPACE = ' ';
export const EMPTY_OBJECT: Readonly<Record<string, never>> = Object.freeze({});
export const EMPTY_ARRAY: readonly never[] = Object.freeze([]);

/** True for any number, and for a string, array or object that is not empty. */
export const isNonEmpty = (value: unknown) =>
  typeof value === 'object' && value !== null
    ? Object.keys(value).length > 0
    : value !== undefined && value !== null && value !== '';

const keyOf = (entry: unknown) =>
  typeof entry === 'object' && entry && 'id' in entry ? String(entry.id) : entry;
/** Removes duplicate values, and records with a duplicate id. */
export const getUniqueData = <T>(list: readonly T[]) => [
  ...new Map(list.map(entry => [keyOf(entry), entry])).values(),
];
/** Whether two lists hold the same values. */
export const areEqual = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every(entry => b.includes(entry));

/** A random integer between the bounds, both inclusive. */
export const getRndInteger = (min: number, max: number) => Math.floor(Math.random() * (max - min + 1)) + min;

// Design sizes, scaled to the window at start-up.

const { width, height } = device.size;
const onPixel = (size: number) => Math.round(size * device.density) / device.density;
const share = (whole: number) => (percent: number | string) =>
  onPixel((whole * Number.parseFloat(String(percent))) / 100);

export const scale = (size: number) => (size * width) / 375;
export const verticalScale = (size: number) => (size * height) / 667;
export const moderateScale = (size: number, factor = 0.5) => size + (scale(size) - size) * factor;
export const nf = (size: number) => Math.round(onPixel(verticalScale(size)));
export const wp = share(width);
export const hp = share(height);
export const wpx = (size: number, design = 414) => (size * width) / design;
export const hpx = (size: number, design = 896) => (size * height) / design;

/** One of three sizes: for a plain top edge, for one with a notch, for one with an island. */
export const dynamicHeight = (plain: number, notch: number, island: number) =>
  ({ none: plain, notch, island })[device.notch];

/** The pictures at the top of a listing's page. */
export const getPropertyDetailCarousalHeight = (windowWidth = device.size.width) =>
  Math.round(windowWidth * 0.75);

/** True during the calling component's first render. */
export function useFirstRender() {
  const first = useRef(true);
  useEffect(() => {
    first.current = false;
  }, []);
  return first.current;
}
