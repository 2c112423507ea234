import { dice } from '../../../world/dice';
import { countries } from '../../../world/geography';
import type { District, Point, Text } from '../../../world/records';

/** What the outside services can find: a shop, a school, a district. */
export type Spot = { id: string; type: string; name: Text; point: Point; district: District };

/** The names of each type's places in every district; # stands for the district's name. */
const NAMES: Record<string, [en: string, ar: string][]> = {
  store: [
    ['# Plaza', '# بلازا'],
    ['# Supermarket', 'أسواق #'],
    ['# Bookshop', 'مكتبة #'],
    ['# Date Market', 'سوق تمور #'],
    ['# Bakery', 'مخابز #'],
  ],
  restaurant: [
    ['# Grill', 'مشويات #'],
    ['# Mandi House', 'بيت مندي #'],
    ['# Coffee', 'قهوة #'],
    ['# Seafood', 'أسماك #'],
    ['# Shawarma', 'شاورما #'],
  ],
  mosque: [
    ['# Grand Mosque', 'جامع # الكبير'],
    ['Al Noor Mosque, #', 'مسجد النور، #'],
    ['Al Taqwa Mosque, #', 'مسجد التقوى، #'],
    ['Al Huda Mosque, #', 'مسجد الهدى، #'],
    ['Al Salam Mosque, #', 'مسجد السلام، #'],
  ],
  hospital: [
    ['# Hospital', 'مستشفى #'],
    ['# Health Centre', 'مركز # الصحي'],
  ],
  school: [
    ['# Primary School', 'ابتدائية #'],
    ['# Secondary School', 'ثانوية #'],
    ['# International School', 'مدارس # العالمية'],
  ],
};

const DEGREE = 111_320;
export const metresBetween = ([ax, ay]: Point, [bx, by]: Point) =>
  Math.hypot((ax - bx) * Math.cos((ay * Math.PI) / 180), ay - by) * DEGREE;

/** Each type's places are spread all around the district's centre. */
function spotsOf(district: District): Spot[] {
  const { id, centre, outline, name } = district;
  const { between, next } = dice(id);
  const places = Object.entries(NAMES).flatMap(([type, names]) => {
    const turn = next();
    return names.map(([en, ar], index): Spot => {
      const edge = outline[
        Math.floor((turn + index / names.length) * outline.length) % outline.length
      ] as Point;
      const share = between(0.25, 0.75);
      const along = (axis: 0 | 1) =>
        Number((centre[axis] + (edge[axis] - centre[axis]) * share + between(-0.001, 0.001)).toFixed(5));
      const own = { en: en.replace('#', name.en), ar: ar.replace('#', name.ar) };
      return { id: `${type}-${id}-${index}`, type, name: own, point: [along(0), along(1)], district };
    });
  });
  return [{ id: `district-${id}`, type: 'district', name, point: centre, district }, ...places];
}

export const spots = countries
  .flatMap(({ cities }) => cities.flatMap(city => city.districts))
  .flatMap(spotsOf);

/** Those of the spots that lie within `radius` metres of a point, nearest first. */
export const around = (list: Spot[], point: Point, radius: number) =>
  list
    .map(spot => ({ spot, metres: metresBetween(spot.point, point) }))
    .filter(({ metres }) => metres <= radius)
    .sort((a, b) => a.metres - b.metres)
    .map(({ spot }) => spot);

export const ofType = (wanted?: string) => spots.filter(({ type }) => type === wanted);

/** Degrees: about 1.3 km. */
const CELL = 0.012;

/** A place of a type for each cell around a point that has none close by, as at a town's edge. They have no entry in the search. */
function outskirts(type: string, [x, y]: Point, known: Spot[]) {
  const district = around(ofType('district'), [x, y], 15_000)[0]?.district;
  const names = Object.hasOwn(NAMES, type) ? NAMES[type] : undefined;
  if (!district || !names) return [];
  const cells = [-1, 0, 1].flatMap(dx =>
    [-1, 0, 1].map((dy): Point => [Math.round(x / CELL) + dx, Math.round(y / CELL) + dy]),
  );
  return cells.flatMap(([column, row]): Spot[] => {
    if (around(known, [column * CELL, row * CELL], 1000).length) return [];
    const { between, pick, whole } = dice(column * 31_337 + row * 7 + type.charCodeAt(0) * type.length);
    const [[en, ar], branch] = [pick(names), whole(2, 9)];
    const name = {
      en: `${en.replace('#', district.name.en)} ${branch}`,
      ar: `${ar.replace('#', district.name.ar)} ${branch}`,
    };
    const point = [column, row].map(cell => Number(((cell + between(-0.4, 0.4)) * CELL).toFixed(5))) as Point;
    return [{ id: `${type}-${column}-${row}`, type, name, point, district }];
  });
}

/** The places of a type within `radius` metres of a point, nearest first. */
export function nearby(type = '', point: Point, radius: number) {
  const known = around(ofType(type), point, 5000 + radius);
  return around([...known, ...outskirts(type, point, known)], point, radius);
}

/** The spots whose name or address holds every word of a text, districts first. */
export function named(text = '') {
  const words = text
    .toLowerCase()
    .split(/[\s,،]+/)
    .filter(Boolean);
  const matches = spots.filter(({ name, district: { city } }) => {
    const known = [name, city.name, city.country.name]
      .flatMap(({ en, ar }) => [en.toLowerCase(), ar])
      .join(' ');
    return words.length > 0 && words.every(word => known.includes(word));
  });
  return matches.sort((a, b) => Number(b.type === 'district') - Number(a.type === 'district'));
}

/** The outside services take the language from the query. */
export const inLanguage = (text: Text, language?: string) => (language === 'ar' ? text.ar : text.en);

export const withCity = ({ name, district }: Spot, language?: string) =>
  inLanguage(
    { en: `${name.en}, ${district.city.name.en}`, ar: `${name.ar}، ${district.city.name.ar}` },
    language,
  );
