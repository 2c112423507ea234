import type { Point } from '#/platform/mapTypes';

/** Decodes an encoded polyline: zigzag-coded differences of latitude and longitude, five bits a character. */
export function decodePolyline(text: string): Point[] {
  const points: Point[] = [];
  let at = 0;
  const next = () => {
    let [value, shift, chunk] = [0, 0, 0];
    do {
      chunk = text.charCodeAt(at++) - 63;
      value |= (chunk & 31) << shift;
      shift += 5;
    } while (chunk >= 32);
    return value & 1 ? ~(value >> 1) : value >> 1;
  };
  for (let latitude = 0, longitude = 0; at < text.length; ) {
    latitude += next();
    longitude += next();
    points.push([longitude / 1e5, latitude / 1e5]);
  }
  return points;
}
