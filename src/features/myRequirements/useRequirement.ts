import { useState } from 'react';
import { useStore } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import {
  getAssignedAgentsList,
  selectAgents,
  selectAgentsFailed,
} from '#/features/requirements/state/agents';
import { getSpecificRequirmentAction, selectRequirement } from '#/features/requirements/state/own';
import { getPurchaseDetails, selectPremium } from '#/features/requirements/state/plan';
import type { RequirementResponse } from '#/features/requirements/state/shared';
import { useIsSignedIn } from '#/features/session/selectors';
import { signInFromLink } from '#/features/session/signIn';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer, useIsHeld } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useOnFocus } from '#/state/useOnFocus';

/** A requirement's brokers, requested whenever the page gains focus. A failed reload keeps the last list. */
export function useBrokers(requirementId: Id, usualType?: string) {
  const dispatch = useAppDispatch();
  const isSignedIn = useIsSignedIn();
  const data = useApp(state => selectAgents(state, requirementId));
  const hasFailed = useApp(state => selectAgentsFailed(state, requirementId));
  const reload = (matchType = usualType) => {
    if (isSignedIn) dispatch(getAssignedAgentsList({ bodyData: { requirementId, matchType } }));
  };
  useOnFocus(reload, `${requirementId} ${isSignedIn}`);
  return { data, hasFailed: hasFailed || !isSignedIn, reload };
}
export type HeldBrokers = ReturnType<typeof useBrokers>;

function usePurchase(requirementId: Id, isBought?: boolean) {
  const { send, busy } = useAnswer(getPurchaseDetails.type);
  const isOwn = useIsHeld(getPurchaseDetails.type, String(requirementId));
  const data = useApp(state => (isOwn ? selectPremium(state).purchaseDetailsData : undefined));
  const reload = () => {
    if (isBought) send({ data: { bodyData: { requirementId } } });
  };
  useOnFocus(reload, `${requirementId} ${isBought}`);
  return { data, hasFailed: !data && !busy, reload };
}
export type HeldPurchase = ReturnType<typeof usePurchase>;

/**
 * The requirement with this id, its brokers and its purchase; never those of another one.
 * A guest whom a link's campaign (`linkSource`) led here is signed in by the response.
 */
export function useRequirement(requirementId: Id, linkSource?: string, matchType?: string) {
  const store = useStore() as AppStore;
  const isLogined = useIsSignedIn();
  const requirement = useApp(state => selectRequirement(state, requirementId));
  const { send, busy } = useAnswer(getSpecificRequirmentAction.type, {
    ok: ({ data }: RequirementResponse) => signInFromLink(store, data?.auto_login),
  });
  // A link signs in once: a session that ends while the page shows stays ended.
  const session = useApp(state => state.answers.sessions);
  const [arrival] = useState(session);
  const source = session === arrival ? linkSource : undefined;
  const load = () => send({ data: { bodyData: { requirementId, isLogined, source } } });
  useOnFocus(load, `${requirementId} ${isLogined}`);
  const brokers = useBrokers(requirementId, matchType);
  const purchase = usePurchase(requirementId, requirement?.premiumPkgPurchased);
  return {
    requirement,
    brokers,
    purchase,
    failed: !requirement && !busy,
    reload() {
      load();
      brokers.reload();
    },
  };
}
