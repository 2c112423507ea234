import type { FeatureCollection } from 'geojson';
import { shallowEqual } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import { DISTRICT_ZOOM_LEVEL, ZOOM_LEVEL_PINS, zoomLevelForDots } from '#/domain/places/mapRules';
import { CityDistrictZoneMarker } from '#/features/maps/widgets/markers/CityDistrictZoneMarker';
import { DistrictPropertyMarkers } from '#/features/maps/widgets/markers/DistrictPropertyMarkers';
import {
  CountryCityKML,
  NonZoneDistrictKml,
  SelectedDistrictKml,
  ZoneDistrictKml,
  ZoneKml,
} from '#/features/maps/widgets/outlines';
import type { Region } from '#/platform/mapTypes';
import { useApp } from '#/state/actions';
import { pinKey } from '../state/pins';
import { countMarkers } from '../state/search/countMarkers';
import type { MapSearch } from '../state/search/mapSearch';
import { changeTypeforselectedCity, type Ids, markDistricts } from '../state/search/outlines';

const useZoomSettings = (cityId?: Id | null) =>
  useApp(state => zoomLevelForDots(cityId, state.mapboxReducer.zoomConfigData));

type OutlinesProps = {
  search: MapSearch;
  outlines?: FeatureCollection;
  cityId?: Id | null;
  districtIds: Ids;
  zoom: number;
};

/** The country's cities, and over them the chosen city's zones and districts. */
export function Outlines({ search, outlines, cityId, districtIds, zoom }: OutlinesProps) {
  const cities = useApp(state => state.mapboxReducer.multipleKmlCitiesData);
  const hasZone = useApp(state => Boolean(outlines && state.mapboxReducer.hasZone));
  const zoomLevelConfig = useZoomSettings(cityId);
  const citiesKML = markDistricts(outlines, districtIds);
  const area = { zoomLevelConfig, onPress: search.onPressAreaPolygon };
  return (
    <>
      {/* From close up, a tap that misses a pin must not replace the search by the whole city. */}
      <CountryCityKML
        citiesKML={changeTypeforselectedCity(cities, hasZone ? cityId : undefined)}
        onPress={zoom < DISTRICT_ZOOM_LEVEL ? search.onPressCityPolygon : undefined}
      />
      <ZoneKml {...area} citiesKML={hasZone ? citiesKML : undefined} />
      <ZoneDistrictKml {...area} citiesKML={hasZone ? citiesKML : undefined} />
      <NonZoneDistrictKml {...area} citiesKML={hasZone ? undefined : citiesKML} />
      <SelectedDistrictKml {...area} citiesKML={citiesKML} />
    </>
  );
}

type CountsProps = { search: MapSearch; region: Region; cityId?: Id | null; hasChosenDistricts: boolean };

export function CountMarkers({ search, region, cityId, hasChosenDistricts }: CountsProps) {
  const { hasZone, pins, ...counts } = useApp(
    ({ mapboxReducer: map }) => ({
      hasZone: map.hasZone,
      pins: map.geoJSONPropertiesData,
      cities: map.citiesList,
      zones: map.zonesList,
      districts: map.districtsList,
    }),
    shallowEqual,
  );
  const settings = useZoomSettings(cityId);
  return countMarkers(counts, region, { cityId, hasZone, hasChosenDistricts, settings }, pins).map(item => (
    <CityDistrictZoneMarker
      key={[item.type, item.cityId, item.zoneId, item.districtId].join()}
      item={item}
      onClickMarker={search.onPressCount}
    />
  ));
}

type PinsProps = { search: MapSearch; zoom: number; purpose: string; selectedMarker?: Id };

export function PriceMarkers({ search, zoom, purpose, selectedMarker }: PinsProps) {
  const pins = useApp(state => state.mapboxReducer.geoJSONPropertiesData);
  const isFetchingMB = useApp(state => state.mapboxReducer.isFetchingMB);
  if (zoom < ZOOM_LEVEL_PINS) return null;
  return pins?.features.map((pin, index) => (
    <DistrictPropertyMarkers
      key={pin.properties.id ? pinKey(pin) : index}
      value={pin}
      index={index}
      selectedMarker={selectedMarker}
      isFetchingMB={isFetchingMB}
      propertyStatus={purpose}
      onPressSelectedPropertyMarker={search.onPressSelectedPropertyMarker}
    />
  ));
}
