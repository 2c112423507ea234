import type { RequirementRecord } from '#/domain/requirement/records';
import { setMatchmakerToSRP } from '#/features/search/state/handOver';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';
import { useSearchOf } from '../../useSearchOf';
import { NotEligibleForPlan } from './NotEligibleForPlan';

/** Leads to the listings that fit a requirement. */
export function ExploreHomes({ requirement }: { requirement: RequirementRecord }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { search, isReady } = useSearchOf(requirement);
  const explore = () => {
    dispatch(setMatchmakerToSRP(search));
    navigation.navigate(routes.SRP_PAGE_ROUTE, { matchmakerSuccess: requirement.requirementId });
  };
  return <NotEligibleForPlan busy={!isReady} onPress={explore} />;
}
