import type { Id } from '#/domain/listing/listingRecord';
import type { Requirement } from '#/domain/search/handOver';
import { setMatchmakerToSRP } from '#/features/search/state/handOver';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';

/** What the pages that confirm a requirement are opened with. */
export type SuccessParams = {
  matchmakerReqId?: Id;
  /** The server offers the premium plan for it. */
  isEligible?: boolean;
  /** Where the form was opened from. */
  previousScreen?: string;
  source?: string;
  /** The posted requirement, as criteria for a search. */
  srpData?: Requirement;
};

export const trackLeaving = (
  event: string,
  { matchmakerReqId = '', previousScreen, source }: SuccessParams,
) =>
  trackEventName(event, {
    source,
    previous_Screen: previousScreen,
    screen_name: consts.SYR_FORM_SUCCESS,
    request_id: matchmakerReqId,
  });

/** Opens the results for a requirement. They lie below in the stack, so the page closes. */
export function useLeaveToResults(params: SuccessParams) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  return (event: string, search: Requirement = {}) => {
    trackLeaving(event, params);
    dispatch(setMatchmakerToSRP(search));
    navigation.navigate(routes.SRP_PAGE_ROUTE, { matchmakerSuccess: params.matchmakerReqId });
  };
}
