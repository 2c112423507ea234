import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';

type Point = { lat: number; long: number };
type Box = { NE: Point; SW: Point };
type Zone = {
  id: number;
  name: string;
  ar_name: string;
  center?: { lat: number; lon: number };
  zoomLevel?: number;
};
type City = {
  id: number;
  name: string;
  ar_name: string;
  zones: readonly Zone[];
  hasZones: boolean;
  bounds: Box;
  center: { lat: string; lon: string };
  zoomLevel: number;
};

const ZONES: Zone[] = [
  { id: 1, name: 'East', ar_name: 'الشرق' },
  { id: 2, name: 'South', ar_name: 'جنوب' },
  { id: 3, name: 'Central', ar_name: 'وسط' },
  { id: 4, name: 'West', ar_name: 'غرب' },
  { id: 5, name: 'North', ar_name: 'شمال' },
];

const zone = (id: number, name: string, ar_name: string, lat: number, lon: number): Zone => ({
  ...{ id, name, ar_name, center: { lat, lon }, zoomLevel: 2 },
});
const city = (
  [id, name, ar_name]: [number, string, string],
  [north, east, south, west]: [number, number, number, number],
  [lat, lon, zoomLevel]: [string, string, number],
  zones: Zone[] = [],
): City => ({
  ...{ id, name, ar_name, zones, hasZones: zones.length > 0, center: { lat, lon }, zoomLevel },
  bounds: { NE: { lat: north, long: east }, SW: { lat: south, long: west } },
});

/** The large cities, which the app knows without asking; the first one is where it starts. */
export const mapBounds: readonly [City, ...City[]] = [
  city(
    [273, 'Riyadh', 'الرياض'],
    [25.1564724, 47.34695430000001, 24.2939113, 46.2981033],
    ['24.766781674224692', '46.77260605618358', 1],
    [
      zone(1, 'East Riyadh', 'شرق الرياض', 24.925068833766773, 47.04443934334623),
      zone(2, 'South Riyadh', 'جنوب الرياض', 24.48201445321945, 46.83690527927112),
      zone(3, 'Central Riyadh', 'وسط الرياض', 24.660057839535227, 46.7366857689976),
      zone(4, 'West Riyadh', 'غرب الرياض', 24.642110271010367, 46.51156728558533),
      zone(5, 'North Riyadh', 'شمال الرياض', 24.871953137031014, 46.572463548544306),
    ],
  ),
  city(
    [274, 'Jeddah', 'جدة'],
    [21.9048263, 39.3928529, 20.9954196, 39.0294455],
    ['21.62869289016167', '39.24339523538947', 0.62],
    [
      zone(1, 'East Jeddah', 'شرق جدة', 21.628692890161673, 39.24339523538947),
      zone(2, 'South Jeddah', 'جنوب جدة', 21.357860102839226, 39.23154689415722),
      zone(5, 'North Jeddah', 'شمال جدة', 21.76813734564472, 39.13360060061112),
    ],
  ),
  city(
    [276, 'Madinah', 'المدينة المنورة'],
    [24.6591863, 39.861145, 24.2829585, 39.37397],
    ['24.436982665613883', '39.584261912322745', 0.3],
  ),
  city(
    [275, 'Makkah', 'مكة المكرمة'],
    [21.5930031, 40.0028579, 21.2790277, 39.6902353],
    ['21.40436414182652', '39.8310009626168', 0.34],
  ),
];

export const ENGLISHSAUDIARABIA = 'All of Saudi Arabia';
export const ARABICSAUDIARABIA = 'كل المملكة العربية السعودية';

/** Whether a point lies in a box, which may cross the 180th meridian. */
export const inBounds = ({ lat, long }: Point, { NE, SW }: Box) =>
  lat >= SW.lat &&
  lat <= NE.lat &&
  (NE.long < SW.long ? long <= NE.long || long >= SW.long : long >= SW.long && long <= NE.long);

/** The large city around a point; Riyadh stands in where there is none. */
export function getBounds(point?: Partial<Point>) {
  const found = mapBounds.find(({ bounds }) => inBounds({ lat: NaN, long: NaN, ...point }, bounds));
  return { mapBounds: found ?? mapBounds[0], defaultLocation: !found };
}

/** A place as the map and the older searches keep it. */
export type LocationInfo = {
  cityName?: string | null;
  cityNameAr?: string | null;
  cityId?: Id | null;
  hasZone?: boolean;
  zoneName?: string | null;
  zoneNameAr?: string | null;
  zoneId?: Id | null;
  /** Whose outlines the map shows. */
  kmlFor?: string | null;
  kmlUpdateRequied?: boolean;
  districtId?: Id | readonly Id[] | null;
  isRegionChanged?: boolean;
  center?: { lat?: Id; lon?: Id } | null;
  zoomLevel?: number;
  countryId?: Id | readonly Id[];
};
const placeOf = ({ id, name, ar_name, hasZones }: City): LocationInfo => ({
  ...{ cityName: name, cityNameAr: ar_name, cityId: id, hasZone: hasZones },
  ...{ zoneName: null, zoneNameAr: null, zoneId: null, districtId: null },
  ...{ kmlFor: consts.ZONE, kmlUpdateRequied: true },
});
/** The large city around the phone. */
export const getUserLocationInfo = (point?: Partial<Point>) => {
  const { mapBounds: around, defaultLocation } = getBounds(point);
  return { locationInfoObject: placeOf(around), defaultLocation };
};
export const getUserDefaultLocationInfo = () => placeOf(mapBounds[0]);

type Named = { id: Id; name: string; ar_name?: string };
const named = <T extends Named>(id: Id | undefined, list: readonly T[] = [], own: readonly T[]) => {
  const rows = list.length ? list : own;
  return rows.find(row => same(row.id, id)) ?? rows[0];
};
/** The names of a city; those of the first one for an unknown id. */
export function getCityName(id?: Id, cities?: readonly Named[]) {
  const row = named<Named>(id, cities, mapBounds);
  return { citynameEn: row?.name, cityNameAr: row?.ar_name };
}
export function getZoneName(id?: Id, zones?: readonly Named[]) {
  const row = named<Named>(id, zones, ZONES);
  return { zoneNameEn: row?.name, zoneNameAr: row?.ar_name };
}
export const isHasZones = (id?: Id, cities: readonly { id: Id; zones?: readonly unknown[] }[] = mapBounds) =>
  cities.some(row => same(row.id, id) && Boolean(row.zones?.length));

const cityOf = (id?: Id) => mapBounds.find(row => row.id === Number.parseInt(String(id), 10));
export const getCoordinateFromCityId = (id?: Id): { lat?: string; lon?: string } => ({
  ...cityOf(id)?.center,
});
export const getCityNamFromCityId = (id?: Id, inArabic = false) =>
  cityOf(id)?.[inArabic ? 'ar_name' : 'name'] ?? '';

/** The size of the round mark that tells a count on the map. */
export function returnMarkerStyle(count: number) {
  const [size, innerSize] = count >= 999 ? [55, 45] : count >= 99 ? [48, 38] : [40, 30];
  return { width: size, height: size, innerSize, fontSize: 14 };
}

const EARTH_RADIUS = 6371;
/** The distance of two points along the earth, in kilometres. */
export function calcDistance(lat1: number, lon1: number, lat2: number, lon2: number) {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const a = half(lat2 - lat1) + half(lon2 - lon1) * Math.cos(radians(lat1)) * Math.cos(radians(lat2));
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** The whole country as the search for plans keeps it. */
export const wholeCountry: LocationInfo = {
  ...{ cityName: ENGLISHSAUDIARABIA, cityNameAr: ARABICSAUDIARABIA, cityId: 0, hasZone: false },
  ...{ zoneName: null, zoneNameAr: null, zoneId: 0, districtId: 0, countryId: 1 },
  ...{ kmlFor: null, kmlUpdateRequied: false, isRegionChanged: false, center: null, zoomLevel: 0 },
};
