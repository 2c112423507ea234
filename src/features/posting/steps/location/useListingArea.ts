import { toPoint } from '#/domain/places/geo';
import type { BasicSection } from '#/domain/posting/sections';
import { DEFAULT_POINT } from '#/features/maps/location';
import { selectPickers } from '#/features/search/selectors';
import { fetchAllCityZone } from '#/features/search/state/pickers';
import type { Point } from '#/platform/mapTypes';
import { same } from '#/services/formats';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { useDistricts } from '../../usePlaceLists';

/** The centre of the listing's district, else of its city. */
export function useListingArea({ cityId, districtId }: BasicSection = {}): Point {
  const cities = useApp(state => selectPickers(state).cityZoneList);
  useAsk(!cities && fetchAllCityZone());
  const city = cities?.find(({ id }) => same(id, cityId));
  const district = useDistricts(cityId).list.find(({ id }) => same(id, districtId));
  return toPoint(district) ?? toPoint(city?.centerCoordinates) ?? DEFAULT_POINT;
}
