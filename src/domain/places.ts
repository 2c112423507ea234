import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { strings } from '#/services/texts';
import type { Id } from './listingRecord';

/** The kinds of a place that can be chosen. */
export const locationTypes = {
  COUNTRY: consts.LOCATION_COUNTRY,
  CITY: consts.LOCATION_CITY,
  DISTRICT: consts.LOCATION_DISTRICT,
  ZONE: consts.ZONE,
} as const;

/** A place that a search looks in. */
export type Place = {
  locationType: (typeof locationTypes)[keyof typeof locationTypes];
  title: string;
  /** As the results call it. */
  srpTitle?: string;
  city?: string;
  countryId?: Id;
  cityId?: Id;
  districtId?: Id;
  propertyFor?: string;
  category?: string;
  key?: string;
};

/** The whole country, which a search looks in until a place is chosen. */
export const returnSaudiRegionSelected = (): Place[] => {
  const title = strings('search.allSaudi');
  return [
    {
      title,
      srpTitle: title,
      countryId: consts.COUNTRY_ID,
      propertyFor: consts.PROPERTY_BUY,
      category: consts.RESIDENTIAL,
      locationType: locationTypes.COUNTRY,
      key: 'AllSaudi',
    },
  ];
};

/** Cities that have land subdivision plans, without their zones. */
export const returnListWithNoMuhakatatAndZone = <C extends { muhakatatCount?: Id; zones?: unknown }>(
  cities: readonly C[] = [],
) =>
  cities
    .filter(({ muhakatatCount }) => Number(muhakatatCount) > 0)
    .map(({ zones: _, ...city }): Omit<C, 'zones'> => city);

const ofKind = (places: readonly Place[], kind: Place['locationType']) =>
  places.filter(({ locationType }) => locationType === kind);

/** The chosen places as events tell them. */
export function getLocationInfoValue(places: readonly Place[] = []): EventParams {
  const country = ofKind(places, locationTypes.COUNTRY).at(-1);
  const city = ofKind(places, locationTypes.CITY).at(-1);
  const districts = ofKind(places, locationTypes.DISTRICT);
  return {
    ...(country && { selected_country: country.title }),
    ...(city && { selected_city: city.title }),
    ...(districts.length && { selected_districts: districts.map(({ title }) => title).join(',') }),
  };
}

/** The chosen places as requests name them; the last city or district tells the city. */
export function getLocationIds(places: readonly Place[] = []) {
  const country = ofKind(places, locationTypes.COUNTRY).at(-1);
  const districts = ofKind(places, locationTypes.DISTRICT);
  const inCity = places.findLast(
    ({ locationType }) => locationType === locationTypes.CITY || locationType === locationTypes.DISTRICT,
  );
  return {
    ...(country && { countryId: country.countryId }),
    ...(inCity && { cityId: inCity.cityId }),
    ...(districts.length && { districtId: districts.map(({ districtId }) => districtId) }),
  };
}

/** Where a listing stands, as events tell it; places abroad have no zones. */
export const getLocationInfoAPIdata = (
  { country, city, territory }: { country?: string; city?: string; territory?: string },
  region?: Id,
) => ({
  selected_country: country ?? consts.SAUDI_ARABIA,
  selected_city: city,
  selected_zone: region === consts.INTERNATIONAL_REGION ? 'NA' : territory,
});

/** The place of the map as events tell it. */
export const getLocationInfoObject = ({
  cityName,
  zoneName,
}: {
  cityName?: string;
  zoneName?: string;
} = {}) => ({
  selected_country: consts.SAUDI_ARABIA,
  selected_city: cityName,
  selected_zone: zoneName,
});
