import type { RequirementRecord } from '#/domain/requirement/records';
import { searchOfRequirement } from '#/domain/requirement/search';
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
  const types = useMasters(['requirement_property_type_residential']).lists
    .requirement_property_type_residential;
  const cities = useCities().list;
  const districts = useDistricts(cities.find(({ name }) => name === requirement.city)?.id).list;
  const explore = () => {
    dispatch(setMatchmakerToSRP(searchOfRequirement(requirement, { cities, districts, types })));
    navigation.navigate(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
  };
  return <NotEligibleForPlan onPress={explore} />;
}
