import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';

type Zone = { id: number; name: string; ar_name: string };
type City = Zone & { zones: readonly Zone[]; center: { lat: string; lon: string } };

const ZONES: Zone[] = [
  { id: 1, name: 'East', ar_name: 'الشرق' },
  { id: 2, name: 'South', ar_name: 'جنوب' },
  { id: 3, name: 'Central', ar_name: 'وسط' },
  { id: 4, name: 'West', ar_name: 'غرب' },
  { id: 5, name: 'North', ar_name: 'شمال' },
];

const city = (id: number, name: string, ar_name: string, lat: string, lon: string, zones: Zone[] = []) => ({
  id,
  name,
  ar_name,
  center: { lat, lon },
  zones,
});

/** The large cities, which the app knows without asking; the first one is where it starts. */
export const largeCities: readonly [City, ...City[]] = [
  city(273, 'Riyadh', 'الرياض', '24.766781674224692', '46.77260605618358', [
    { id: 1, name: 'East Riyadh', ar_name: 'شرق الرياض' },
    { id: 2, name: 'South Riyadh', ar_name: 'جنوب الرياض' },
    { id: 3, name: 'Central Riyadh', ar_name: 'وسط الرياض' },
    { id: 4, name: 'West Riyadh', ar_name: 'غرب الرياض' },
    { id: 5, name: 'North Riyadh', ar_name: 'شمال الرياض' },
  ]),
  city(274, 'Jeddah', 'جدة', '21.62869289016167', '39.24339523538947', [
    { id: 1, name: 'East Jeddah', ar_name: 'شرق جدة' },
    { id: 2, name: 'South Jeddah', ar_name: 'جنوب جدة' },
    { id: 5, name: 'North Jeddah', ar_name: 'شمال جدة' },
  ]),
  city(276, 'Madinah', 'المدينة المنورة', '24.436982665613883', '39.584261912322745'),
  city(275, 'Makkah', 'مكة المكرمة', '21.40436414182652', '39.8310009626168'),
];

export const ENGLISHSAUDIARABIA = 'All of Saudi Arabia';
export const ARABICSAUDIARABIA = 'كل المملكة العربية السعودية';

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

type Named = { id: Id; name: string; ar_name?: string };
const named = <T extends Named>(id: Id | undefined, list: readonly T[] = [], own: readonly T[]) => {
  const rows = list.length ? list : own;
  return rows.find(row => same(row.id, id)) ?? rows[0];
};
/** The names of a city; those of the first one for an unknown id. */
export function getCityName(id?: Id, cities?: readonly Named[]) {
  const row = named<Named>(id, cities, largeCities);
  return { citynameEn: row?.name, cityNameAr: row?.ar_name };
}
export function getZoneName(id?: Id, zones?: readonly Named[]) {
  const row = named<Named>(id, zones, ZONES);
  return { zoneNameEn: row?.name, zoneNameAr: row?.ar_name };
}
export const isHasZones = (
  id?: Id,
  cities: readonly { id: Id; zones?: readonly unknown[] }[] = largeCities,
) => cities.some(row => same(row.id, id) && Boolean(row.zones?.length));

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
  cityName: ENGLISHSAUDIARABIA,
  cityNameAr: ARABICSAUDIARABIA,
  cityId: 0,
  hasZone: false,
  zoneName: null,
  zoneNameAr: null,
  zoneId: 0,
  districtId: 0,
  countryId: 1,
  kmlFor: null,
  kmlUpdateRequied: false,
  isRegionChanged: false,
  center: null,
  zoomLevel: 0,
};
