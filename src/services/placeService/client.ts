import { afterAwake } from '#/platform/awake';
import { isRTL } from '#/platform/direction';
import type { Point } from '#/platform/mapTypes';
import { consts } from '../names/consts';
import { withoutNulls } from '../readAnswer';

export type Degrees = string | number;
export type LatLon = { lat?: Degrees; lon?: Degrees };
export type LatLng = { lat: number; lng: number };

export type Place = { point: Point; name?: string };
/** A row of a suggestion list; `retrieve` fetches the place behind it. */
export type Suggestion = { name: string; retrieve: () => Promise<Place | undefined> };
/** Places near a point come first. */
export type FindPlaces = (text: string, near?: Point) => Promise<Suggestion[]>;

export type Route = { line: Point[]; metres: number; seconds: number };
/** Resolves to the HTTP status when there is no route; rejects when no readable response comes. */
export type Directions = (from: Point, to: Point) => Promise<Route | { status: number }>;

const TIMEOUT = 10_000;

export const language = () => (isRTL() ? consts.AR : consts.EN);

/**
 * A GET, or a POST when there is a body. The outside services get none of the app's headers.
 * Rejects when no response comes or its body is not JSON.
 */
export async function fetchJson<Body>(url: string, body?: object) {
  const limit = new AbortController();
  const release = afterAwake(TIMEOUT, () => limit.abort());
  const post = body && {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  };
  try {
    const response = await fetch(url, { ...post, signal: limit.signal });
    const data: Body = withoutNulls(JSON.parse(await response.text())) ?? {};
    return { status: response.status, ok: response.ok, data };
  } finally {
    release();
  }
}

/** The two numbers as a point, when both are there. */
export const pointOf = ([longitude, latitude]: readonly (number | undefined)[] = []) =>
  Number.isFinite(longitude) && Number.isFinite(latitude) ? ([longitude, latitude] as Point) : undefined;
