import type { BasicSection } from '#/domain/posting/sections';
import { DEFAULT_POINT } from '#/features/maps/location';
import type { Point } from '#/platform/mapTypes';
import { same } from '#/services/formats';
import { useCities, useDistricts } from '../../usePlaceLists';

/** The centre of the listing's district, else of its city. */
export function useListingArea({ cityId, districtId }: BasicSection = {}): Point {
  const city = useCities().list.find(({ id }) => same(id, cityId));
  const district = useDistricts(cityId).list.find(({ id }) => same(id, districtId));
  const { lat, lng } = district ?? city ?? {};
  return lat && lng ? [lng, lat] : DEFAULT_POINT;
}
