/*
 * Combines the session, the stored allowance and a feature switch into what the insights lock
 * displays. The allowance is requested on focus and read from the store, so the hook keeps no
 * copy. Pressing the button leads to signing in, to the plans or to an unlock. After a successful
 * unlock the saga fetches the allowance again, and `isLocked` follows from that.
 */
import { showFailure } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import { handleButtonText, isFreePlan, isUnlocked } from '#/domain/listing/valuation';
import { useIsSignedIn } from '#/features/session/selectors';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { insights } from '#/services/names/insights';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import {
  insightsViewRequest,
  saveInsightsRequest,
  selectAllowance,
  selectIsInsightsLoading,
} from './state/allowance';

/** Whether a listing's insights are behind the paid lock, what the lock says, and what its button does. */
export function useInsightsLock(propertyId: Id) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const go = useDoor();
  const isSignedIn = useIsSignedIn();
  // Until an allowance is stored this is an empty object, so the code below can read its fields
  // without a check.
  const allowance = useApp(selectAllowance) ?? {};
  const isLoading = useApp(selectIsInsightsLoading);
  // Only failure is handled here; success reaches the hook through the store.
  const unlock = useAnswer('saveInsightsReducer/saveInsightsRequest', { failed: showFailure });
  // The user may come back from signing in or from buying a plan.
  useOnFocus(() => dispatch(insightsViewRequest()), Number(isSignedIn));

  // The order matters: a guest is sent to sign in before the count is looked at. The count is
  // compared as text, so '0' leads to the plans and '2' to an unlock. A missing count also leads
  // to an unlock, which leaves the decision to the server.
  function handleButtonPress() {
    const { remaingViews } = allowance;
    if (!isSignedIn) {
      go('signIn', {
        LoginRequestSourceRoute: insights.PROPERTY_INSIGHTS_FLAG,
        login_type: insights.LEAD,
        lead_type: insights.PV_GRAPH,
      });
      trackEventName(events.INSIGHTS_FREE_VIEW_CLICKED);
    } else if (remaingViews === '0') {
      navigation.navigate(routes.PLAN_SCREEN, { propertyId });
      trackEventName(events.INSIGHTS_UPGRADE_CLICKED);
    } else {
      // Recorded before the request goes out, so it counts presses, not successes, and carries the
      // number of views before this one is used.
      trackEventName(events.INSIGHTS_UNLOCK_CLICKED, { remaining_view_count: remaingViews });
      // `send` takes only the payload, because `useAnswer` was already given the action's type.
      unlock.send(saveInsightsRequest({ isPaid: !isFreePlan(allowance), propertyId }).payload);
    }
  }

  // This is the switch for the whole lock, not the user's plan. When it is off, no listing is
  // locked, whatever the allowance says.
  const isPaid = Boolean(strings('aiMonetisationFlag.showAiMonetisationFlag'));
  return {
    isLocked: isPaid && !isUnlocked(allowance, propertyId),
    isLoading,
    isSignedIn,
    texts: handleButtonText(isSignedIn, allowance),
    handleButtonPress,
  };
}
