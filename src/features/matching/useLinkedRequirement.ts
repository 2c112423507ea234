import type { Id } from '#/domain/listing/listingRecord';
import { searchOfRequirement, TYPE_LISTS } from '#/domain/requirement/search';
import { useMasters } from '#/features/posting/useMasters';
import { useCities, useDistricts } from '#/features/posting/usePlaceLists';
import {
  getReqDataForSuccess,
  selectIsLinkLoading,
  selectLinkedRequirement,
} from '#/features/requirements/state/retargeting';
import { useIsSignedIn } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** The requirement that a reminder's link names, and the search for it. */
export function useLinkedRequirement(requirementId?: Id) {
  const record = useApp(selectLinkedRequirement);
  const isLoading = useApp(selectIsLinkLoading);
  const isMissing = useIsSignedIn() && Boolean(requirementId) && !record;
  useAsk(isMissing && getReqDataForSuccess({ bodyData: { requirementId, isLogined: true } }));

  const cities = useCities('listing').list;
  const districts = useDistricts(cities.find(({ name }) => name === record?.city)?.id, 'listing').list;
  const types = useMasters(TYPE_LISTS).lists;
  return { record, isLoading, search: searchOfRequirement(record, { cities, districts, types }) };
}
