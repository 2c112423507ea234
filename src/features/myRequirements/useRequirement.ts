import { useState } from 'react';
import { useStore } from 'react-redux';
import { isForGood } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import {
  getAssignedAgentsList,
  selectAgents,
  selectAgentsFailed,
} from '#/features/requirements/state/agents';
import { getSpecificRequirmentAction, selectRequirement } from '#/features/requirements/state/own';
import { getPurchaseDetails, selectPremium } from '#/features/requirements/state/plan';
import { useLastMatch } from '#/features/requirements/useMatchNotice';
import { useIsSignedIn } from '#/features/session/selectors';
import { signInFromLink } from '#/features/session/signIn';
import { same } from '#/services/formats';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { OK } from '#/state/request';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';

/** A requirement's brokers, requested whenever the page gains focus. A failed reload keeps the last list. */
export function useBrokers(requirementId: Id, matchType?: string) {
  const dispatch = useAppDispatch();
  const isSignedIn = useIsSignedIn();
  const data = useApp(selectAgents);
  const hasFailed = useApp(selectAgentsFailed);
  const match = useLastMatch()?.data;
  const reload = () => {
    if (isSignedIn) dispatch(getAssignedAgentsList({ bodyData: { requirementId, matchType } }));
  };
  // A new match brings another broker while the page shows.
  const news = same(match?.requirementId, requirementId) ? match?.brokerId : undefined;
  useOnFocus(reload, `${isSignedIn} ${news}`);
  return { data, hasFailed: hasFailed || !isSignedIn, reload };
}
export type HeldBrokers = ReturnType<typeof useBrokers>;

function usePurchase(requirementId: Id, isBought?: boolean) {
  const { send, busy } = useAnswer(getPurchaseDetails.type);
  const data = useApp(state => selectPremium(state).purchaseDetailsData);
  const reload = () => {
    if (isBought) send({ data: { bodyData: { requirementId } } });
  };
  useOnFocus(reload, String(isBought));
  return { data, hasFailed: !data && !busy, reload };
}
export type HeldPurchase = ReturnType<typeof usePurchase>;

/**
 * The requirement with this id, its brokers and its purchase.
 * A guest whom a link's campaign (`linkSource`) led here is signed in by the response.
 */
export function useRequirement(requirementId: Id, linkSource?: string, matchType?: string) {
  const store = useStore() as AppStore;
  const isLogined = useIsSignedIn();
  const requirement = useApp(selectRequirement);
  const [isGone, setIsGone] = useState(false);
  /** Whose session has ended meanwhile is shown nothing, and comes back to their page as it was. */
  const miss = (isMissing: boolean, { payload }: ReturnType<typeof getSpecificRequirmentAction>) =>
    setIsGone(isMissing && payload.data.bodyData.isLogined === true);
  const { send, busy } = useAnswer(getSpecificRequirmentAction.type, {
    ok({ data }, asked) {
      miss(!data?.requirement?.length, asked);
      signInFromLink(store, data?.auto_login);
    },
    // An ordinary answer without it says the same.
    failed: (_error, asked, status) => miss(status === OK || isForGood(status), asked),
  });
  // A link signs in once: a session that ends while the page shows stays ended.
  const session = useApp(state => state.answers.sessions);
  const [arrival] = useState(session);
  const source = session === arrival ? linkSource : undefined;
  const load = () => send({ data: { bodyData: { requirementId, isLogined, source } } });
  useOnFocus(load, String(isLogined));
  const brokers = useBrokers(requirementId, matchType);
  const purchase = usePurchase(requirementId, requirement?.premiumPkgPurchased);
  return {
    requirement,
    brokers,
    purchase,
    failed: !requirement && !busy,
    isGone: !requirement && isLogined && isGone,
    reload() {
      load();
      brokers.reload();
    },
  };
}
