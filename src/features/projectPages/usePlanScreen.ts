import type { Id } from '#/domain/listing/listingRecord';
import { saveMasterPlanName, setCurrentMukhatatScreen } from '#/features/developments/state/plan';
import { usePlan } from '#/features/developments/useParent';
import { useAppDispatch } from '#/state/actions';
import { useOnFocus } from '#/state/useOnFocus';

/** Tells the plots map which of a plan's pages is open, and a reservation's success page the plan's name. */
export function usePlanScreen(screen: string, planId?: Id) {
  const dispatch = useAppDispatch();
  const title = usePlan(planId)?.projectInfo?.title ?? '';
  useOnFocus(() => {
    dispatch(setCurrentMukhatatScreen(screen));
    dispatch(saveMasterPlanName(title));
  }, title);
}
