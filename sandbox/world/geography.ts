/*
 * Builds the tree of countries, cities, zones and districts from plain rows, once, when the module
 * loads. Districts get their outlines first, and those of zones and cities are joined from them.
 * Children point back to their parents, so the tree is circular and can't be written as JSON.
 */
import { joined, outlinesOf } from './outlines';
import { countryRows, zoneNames } from './places';
import type { City, Country, District, Point, Ring, Zone } from './records';

/**
 * The plain mean of each axis, rounded to five decimals. An empty list gives NaN.
 */
const middle = (points: Point[]): Point =>
  [0, 1].map(axis => {
    const mean = points.reduce((sum, point) => sum + (point[axis] ?? 0), 0) / points.length;
    return Math.round(mean * 1e5) / 1e5;
  }) as Point;

const makeCountry = ({ id, name, cities }: (typeof countryRows)[number]): Country => {
  const country: Country = { id, name, cities: [] };
  // One iterator for the whole country. It is read once per district below, so both walks must
  // keep the same order of cities and districts.
  const outlines = outlinesOf(
    cities.flatMap(city =>
      city.districts.map(([, , lon, lat]) => ({ point: [lon, lat] as Point, city: city.id })),
    ),
  ).values();
  country.cities = cities.map(({ districts, region, popular = false, ...row }) => {
    const centre = middle(districts.map(([, , lon, lat]) => [lon, lat]));
    const picture = `${row.scene}-1-${row.id % 2 ? 'dusk' : 'day'}.jpg`;
    const city: City = {
      id: row.id,
      name: row.name,
      region,
      country,
      centre,
      popular,
      picture,
      outline: [],
      zones: [],
      districts: [],
    };
    const zones = new Map<number, Zone>();
    city.districts = districts.map(([en, ar, lon, lat, landPrice, zoneId], i): District => {
      const part = zoneId && zoneNames[zoneId];
      // The first district of a zone creates it; centre and outline are provisional until all
      // districts exist.
      if (part && !zones.has(zoneId)) {
        const zoneName = { en: `${part.en} ${city.name.en}`, ar: `${part.ar} ${city.name.ar}` };
        zones.set(zoneId, { id: zoneId, name: zoneName, centre, outline: [] });
      }
      return {
        id: row.id * 100 + i + 1,
        name: { en, ar },
        city,
        zone: zones.get(zoneId ?? 0),
        centre: [lon, lat],
        landPrice,
        outline: outlines.next().value as Ring,
      };
    });
    // Membership is tested by identity, so districts must hold the very object from the map.
    for (const zone of zones.values()) {
      const own = city.districts.filter(district => district.zone === zone);
      zone.centre = middle(own.map(district => district.centre));
      zone.outline = joined(own.map(district => district.outline));
    }
    city.zones = [...zones.values()].sort((a, b) => a.id - b.id);
    city.outline = joined(city.districts.map(district => district.outline));
    return city;
  });
  return country;
};

/** Saudi Arabia first. Places never change, so all worlds share them. */
export const countries = countryRows.map(makeCountry);

/** How much of the market each city has. */
export const shares = new Map(
  countryRows.flatMap(({ cities }) => cities.map(({ id, share }) => [id, share])),
);
