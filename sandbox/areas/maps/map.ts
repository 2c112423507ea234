import {
  MAP_KML_URL,
  MAPBOX_PROPERTIES_FILTER_URL,
  MAPBOX_PROPERTY_COUNT,
  MAPBOX_ZOOM_LEVEL_CONFIG,
} from '#/services/endpoints/maps';
import { consts } from '#/services/names/consts';
import { ok, route } from '../../server/route';
import type { City, District, Point, Ring, Text, World, Zone } from '../../world/records';
import { countByPlace, search } from '../listings/listings';
import { listOf } from '../listings/lists';
import type { Wish } from '../listings/wishes';
import { mapCards } from './cards';
import { withRoomForPins } from './pins';

/** Places as the map draws them, from the largest to the smallest. */
type Area = { type: 'city' | 'zone' | 'district'; place: City | Zone | District; city: City; zone?: Zone };

const areasOf = (city: City): Area[] => [
  { type: 'city', place: city, city },
  ...city.zones.map((zone): Area => ({ type: 'zone', place: zone, city, zone })),
  ...city.districts.map((place): Area => ({ type: 'district', place, city, zone: place.zone })),
];

const homeAreas = ({ cities }: World) => cities.filter(({ country }) => country.id === 1).flatMap(areasOf);

const isDistrict = (place: Area['place']): place is District => 'landPrice' in place;
const namesOf = ({ name }: { name: Text }) => ({ name_en: name.en, name_ar: name.ar });
const centreOf = ({ centre: [lon, lat] }: { centre: Point }) => ({ lat, lon });

/** An outline. Readers of the files and of the answers spell the id of its zone differently. */
const feature = ({ type, place, city, zone }: Area) => {
  const rings: Ring[] = isDistrict(place) ? [place.outline] : place.outline;
  const district = isDistrict(place) ? place.id : undefined;
  return {
    type: 'Feature',
    geometry: { type: 'MultiPolygon', coordinates: rings.map(ring => [ring]) },
    properties: {
      type,
      id: place.id,
      ...namesOf(place),
      centerCoordinates: centreOf(place),
      city_id: city.id,
      zone_id: zone?.id ?? '',
      district_id: district,
      zoneId: zone?.id ?? null,
    },
  };
};
const collection = (areas: Area[]) => ({ type: 'FeatureCollection', features: areas.map(feature) });

/** What the map of the results draws. */
export const map = [
  ...mapCards,

  route<Wish & { isProjectOnlySRP?: boolean }>('POST', MAPBOX_PROPERTIES_FILTER_URL, ask => {
    const { isProjectOnlySRP, ...wish } = ask.body;
    const found = search(ask.state.world, { ...wish, project: wish.project || isProjectOnlySRP });
    const shown = withRoomForPins(found, wish, ask.language === 'ar');
    return ok({ ...listOf(ask, shown, { pageSize: wish.pageSize }), count: found.length });
  }),

  route<Wish>('POST', MAPBOX_PROPERTY_COUNT, ({ state, body }) => {
    const count = countByPlace(search(state.world, { type: consts.RESIDENTIAL, ...body }));
    const areas = homeAreas(state.world);
    const rowsOf = (wanted: Area['type']) =>
      areas
        .filter(({ type, place }) => type === wanted && count(place) > 0)
        .map(({ type, place, city, zone }) => ({
          type,
          ...namesOf(place),
          count: count(place),
          centerCoordinates: [place.centre[1], place.centre[0]],
          cityId: city.id,
          zoneId: zone?.id,
          districtId: isDistrict(place) ? place.id : undefined,
        }));
    return ok({ cities: rowsOf('city'), zones: rowsOf('zone'), districts: rowsOf('district') });
  }),

  // From which zoom on a city shows its zones, its districts and their names.
  route('POST', MAPBOX_ZOOM_LEVEL_CONFIG, ({ state }) =>
    ok({
      zoomLevelConfig: state.world.cities.map(({ id, zones }) => ({
        cityId: id,
        zoneKmlZoom: 7,
        dotMinZoom: zones.length ? 10 : 9,
        dotMaxZoom: 11,
        districtZoom: 11,
      })),
    }),
  ),

  // The last values name the wanted kind, a view and a flag; the outlines are always those of districts.
  route('GET', `${MAP_KML_URL}/true/polygon/:regionId/:cityId/*`, ({ state, params }) => {
    const city = state.world.cities.find(({ id }) => String(id) === params.cityId);
    const districts = city ? areasOf(city).filter(({ type }) => type === 'district') : [];
    return ok(districts.map(district => collection([district])));
  }),

  route('GET', '/files/outlines/:name.json', ({ state, params }, reply) => {
    const { cities } = state.world;
    if (params.name === 'cities') return collection(cities.flatMap(city => areasOf(city).slice(0, 1)));
    const city = cities.find(({ id }) => id === Number.parseInt(params.name ?? '', 10));
    return city ? collection(areasOf(city)) : reply.callNotFound();
  }),
];
