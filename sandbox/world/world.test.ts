/*
 * Checks a whole generated market for faults that no single record would show: its map, its ids
 * and links, its texts and its prices. One world, built from a fixed seed and moment while the
 * file loads, serves all the tests, so none of them may change it. Most tests collect the
 * offending records and expect an empty list, which makes a failure name the culprits.
 */
import { isDeepStrictEqual } from 'node:util';
import { dice } from './dice';
import { readAddress } from './pictures';
import type { Point, Ring } from './records';
import { UNTIDY } from './untidy';
import { createWorld } from './world';

const now = new Date('2026-03-01T09:00:00Z');
const world = createWorld(7, now);
const { cities, listings, projects, plans } = world;
const units = projects.flatMap(project => project.units);
/**
 * Object.keys gives the ids as strings, hence String(id) in the check below.
 */
const untidyIds = new Set(Object.values(UNTIDY).flatMap(Object.keys));
const isTidy = ({ id }: { id: number }) => !untidyIds.has(String(id));

/**
 * Counts how many edges a ray to the right of the point crosses; an odd number means inside.
 * Because of slice(1), ring[i] is the point before [bx, by]. The ring must end on its first point,
 * or its last edge is missed.
 */
const isInside = ([x, y]: Point, ring: Ring) =>
  ring.slice(1).reduce((inside, [bx, by], i) => {
    const [ax, ay] = ring[i]!;
    // A level edge has both ends on the same side of y, so the division by zero is never reached.
    return ay > y !== by > y && x < ax + ((y - ay) / (by - ay)) * (bx - ax) ? !inside : inside;
  }, false);

test('districts cover their city without gaps or overlaps', () => {
  const { between } = dice(3);
  const wrong = cities.flatMap(({ name, outline, zones, districts }) => {
    const [lons, lats] = [outline.flat().map(([lon]) => lon), outline.flat().map(([, lat]) => lat)];
    // Points are spread over the box around the city, so some may fall outside it, where no
    // district may claim them.
    const points = Array.from(
      { length: 200 },
      (): Point => [
        between(Math.min(...lons), Math.max(...lons)),
        between(Math.min(...lats), Math.max(...lats)),
      ],
    );
    return points.flatMap(point => {
      const inCity = outline.some(ring => isInside(point, ring)) ? 1 : 0;
      const inDistricts = districts.filter(district => isInside(point, district.outline)).length;
      const inZones = zones.filter(zone => zone.outline.some(ring => isInside(point, ring))).length;
      // Inside the city exactly one district must match: 0 is a gap, 2 an overlap. A city without
      // zones expects 0 zones everywhere.
      const isRight = inDistricts === inCity && inZones === (zones.length && inCity);
      return isRight ? [] : [{ city: name.en, point, inCity, inDistricts, inZones }];
    });
  });
  expect(wrong).toEqual([]);
});

test('everything for sale or rent lies in its district', () => {
  const lost = [...listings, ...units, ...projects, ...plans].filter(
    ({ point, district }) => !isInside(point, district.outline),
  );
  expect(lost).toEqual([]);
});

test('no home is offered twice', () => {
  // Points are arrays, which a Set would tell apart even when equal, so their text is compared.
  const places = new Set(listings.map(({ point }) => String(point)));
  expect(places.size).toBe(listings.length);
});

test('the same seed and moment give the same market, another seed another', () => {
  const again = createWorld(7, now);
  expect(isDeepStrictEqual(again.listings, listings)).toBe(true);
  expect(isDeepStrictEqual(again.projects, projects) && isDeepStrictEqual(again.plans, plans)).toBe(true);
  expect(createWorld(2, now).listings.map(({ price }) => price)).not.toEqual(
    listings.map(({ price }) => price),
  );
});

test('each id leads to one record, and each record to people and pictures that exist', () => {
  const all = [...listings, ...projects, ...units, ...plans, ...plans.flatMap(plan => plan.plots)];
  // Compares identity, so two records sharing an id cannot both pass.
  expect(all.filter(entry => world.find(String(entry.id)) !== entry)).toEqual([]);

  const people = new Set(world.advertisers);
  const entries = [...listings, ...projects, ...units, ...plans];
  expect(entries.filter(({ advertiser }) => !people.has(advertiser))).toEqual([]);
  // Untidy records are left out, as some name gone.jpg; logos are checked for all advertisers.
  const pictures = new Set([
    ...entries.filter(isTidy).flatMap(({ media }) => [...media.images, ...media.floorPlans]),
    ...[...world.advertisers, ...cities].map(({ picture }) => picture),
  ]);
  expect([...pictures].filter(name => !readAddress(`/any/1/${name}`))).toEqual([]);
});

test('texts are whole in both languages', () => {
  const texts = [...listings, ...projects, ...units, ...plans]
    .filter(isTidy)
    .flatMap(entry => [entry.title, entry.description]);
  // Left-over marks of the patterns, or a missing value, would show up here.
  const broken = /undefined|NaN|[{}~^]| {2}|\bnull\b/;
  // The pattern has no g flag, which would make test remember its position from one text to the
  // next.
  expect(
    texts.filter(({ en, ar }) => broken.test(en + ar) || /[a-z]/i.test(ar) || /[\u0600-\u06ff]/.test(en)),
  ).toEqual([]);
});

test.each([
  ['villa', 'sale', 'Al Malqa', 1_800_000, 9_000_000],
  ['villa', 'sale', 'Badr', 700_000, 4_000_000],
  ['apartment', 'sale', 'Al Malqa', 400_000, 2_000_000],
  ['apartment', 'rent', 'Al Malqa', 25_000, 140_000],
  ['residential-land', 'sale', 'Al Narjis', 1_100_000, 7_500_000],
])('%s for %s in %s: it costs what one would expect', (kind, purpose, district, low, high) => {
  const prices = pricesOf(kind, purpose, district);
  // Without this, a misspelt district would give no prices and pass the range check.
  expect(prices.length).toBeGreaterThan(0);
  expect(prices.filter(price => price < low || price > high)).toEqual([]);
});

const pricesOf = (kind: string, purpose: string, district: string) =>
  listings
    .filter(home => home.kind.slug === kind && home.purpose === purpose && home.district.name.en === district)
    .map(({ price }) => price);
