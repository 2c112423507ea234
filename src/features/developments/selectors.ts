import type { Id } from '#/domain/listing/listingRecord';
import type { Body } from '#/features/listings/state/detail/actions';
import { same } from '#/services/formats';
import type { AppState } from '#/state/actions';
import type { PlanDetailState } from './state/plan';

const ifOf = <T extends { id: Id }>(body: Body<T> | null | undefined, id?: Id) =>
  body?.data && same(body.data.id, id) ? body.data : undefined;

// The slices keep one record of each kind, so these selectors take the id that the reader is about.

export const selectProject = ({ compoundDetailReducer: held }: AppState, id?: Id) =>
  ifOf(held.revamapCompoundDetailData, id) ?? ifOf(held.compoundDetailData, id);

export const selectOpenPlan = (state: AppState): PlanDetailState => state.muhakatatDetailReducer;

export const selectPlan = (state: AppState, id?: Id) => ifOf(selectOpenPlan(state).muhakatatDetailData, id);

/** Undefined while they load or another plan's are held; null when the plan has none, or they could not be read. */
export function selectOutlines(state: AppState, planId?: Id) {
  const { requestedPlanId, kmlDataPlots, muhakatatDetailFail } = selectOpenPlan(state);
  if (!same(requestedPlanId, planId)) return undefined;
  return kmlDataPlots ?? (muhakatatDetailFail ? null : kmlDataPlots);
}

/** The record for a plot's card on the map. */
export const selectPlotCard = (state: AppState, plotId?: Id) =>
  ifOf(selectOpenPlan(state).muhakatatPlotCardDetailData, plotId);
