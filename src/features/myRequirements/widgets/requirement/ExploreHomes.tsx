import type { RequirementRecord } from '#/domain/requirement/records';
import { searchOfRequirement, TYPE_LISTS } from '#/domain/requirement/search';
import { useMasters } from '#/features/posting/useMasters';
import { useCities, useDistricts } from '#/features/posting/usePlaceLists';
import { setMatchmakerToSRP } from '#/features/search/state/handOver';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';
import { NotEligibleForPlan } from './NotEligibleForPlan';

/** Leads to the listings that fit a requirement, whose places and types it looks up by name. */
export function ExploreHomes({ requirement }: { requirement: RequirementRecord }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const masters = useMasters(TYPE_LISTS, 'listing');
  const cities = useCities('listing');
  const cityId = cities.list.find(({ name }) => name === requirement.city)?.id;
  const districts = useDistricts(cityId, 'listing');
  // An earlier tap would search without the places and types. A list that failed is left out.
  const isLoading =
    !(masters.isReady || masters.hasFailed) ||
    !(cities.isRead || cities.hasFailed) ||
    Boolean(cityId && !(districts.isRead || districts.hasFailed));
  const explore = () => {
    const tables = { cities: cities.list, districts: districts.list, types: masters.lists };
    dispatch(setMatchmakerToSRP(searchOfRequirement(requirement, tables)));
    navigation.navigate(routes.SRP_PAGE_ROUTE, { matchmakerSuccess: requirement.requirementId });
  };
  return <NotEligibleForPlan busy={isLoading} onPress={explore} />;
}
