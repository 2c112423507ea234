import type { RequirementRecord } from '#/domain/requirement/records';
import { NAME_LISTS, searchOfRequirement } from '#/domain/requirement/search';
import { useMasters } from '#/features/posting/useMasters';
import { useCities, useDistricts } from '#/features/posting/usePlaceLists';

/** The search for the homes that fit a requirement, whose places and types are looked up by name. */
export function useSearchOf(requirement?: RequirementRecord) {
  const names = useMasters(NAME_LISTS, 'listing');
  const cities = useCities('listing');
  const cityId = cities.list.find(({ name }) => name === requirement?.city)?.id;
  const districts = useDistricts(cityId, 'listing');
  return {
    search: searchOfRequirement(requirement, {
      cities: cities.list,
      districts: districts.list,
      lists: names.lists,
    }),
    /** Until then it would lack the places and types. A list that failed is left out. */
    isReady:
      (names.isReady || names.hasFailed) &&
      (cities.isRead || cities.hasFailed) &&
      (!cityId || districts.isRead || districts.hasFailed),
  };
}
