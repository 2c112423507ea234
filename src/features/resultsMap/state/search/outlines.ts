import type { Feature, FeatureCollection } from 'geojson';
import type { Id } from '#/domain/listing/listingRecord';
import type { OutlineProperties } from '#/features/maps/widgets/outlines';
import { same } from '#/services/formats';
import type { AppState } from '#/state/actions';
import { collectionOf } from '../pins';

export type Ids = readonly (Id | null | undefined)[];

export const propertiesOf = (feature?: Feature): OutlineProperties => feature?.properties ?? {};
export const isAmong = (ids: Ids, id?: Id) => ids.some(each => same(each, id));

/** The outlines that the store holds, when they are this city's. */
export function selectCityOutlines({ mapboxReducer: { kmlCitiesData: held } }: AppState, cityId?: Id | null) {
  const isOwn =
    Array.isArray(held?.features) && held.features.some(each => same(propertiesOf(each).city_id, cityId));
  return isOwn ? held : undefined;
}

const marked = (
  outlines: FeatureCollection | null | undefined,
  mark: (outline: OutlineProperties) => OutlineProperties,
) =>
  Array.isArray(outlines?.features)
    ? collectionOf(
        outlines.features.map(feature => ({
          ...feature,
          properties: { ...feature.properties, ...mark(propertiesOf(feature)) },
        })),
      )
    : undefined;

/** A city's outlines, typed for the layers: chosen districts have one of their own. */
export const markDistricts = (outlines: FeatureCollection | undefined, chosen: Ids) =>
  marked(outlines, ({ type, district_id }) =>
    type === 'zone' || !district_id
      ? {}
      : { type: isAmong(chosen, district_id) ? 'districtSelected' : 'district' },
  );

/** The country's cities; the one that is seen through its zones loses its own outline. */
export const changeTypeforselectedCity = (
  cities: FeatureCollection | null | undefined,
  zonedCityId?: Id | null,
) => marked(cities, ({ city_id }) => ({ type: same(zonedCityId, city_id) ? 'citySelected' : 'city' }));
