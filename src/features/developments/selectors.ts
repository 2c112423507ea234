import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import type { AppState } from '#/state/actions';
import { keptOf } from './state/kept';
import type { PlanDetailState } from './state/plan';

export const selectProject = ({ compoundDetailReducer: { projects } }: AppState, id?: Id) =>
  keptOf(projects, id);

export const selectOpenPlan = (state: AppState): PlanDetailState => state.muhakatatDetailReducer;

export const selectPlan = (state: AppState, id?: Id) => keptOf(selectOpenPlan(state).plans, id)?.record;

/** Undefined while they load; null when the plan has none, or this page could not read them. */
export function selectOutlines(state: AppState, planId?: Id) {
  const { plans, muhakatatDetailFail } = selectOpenPlan(state);
  const outlines = keptOf(plans, planId)?.outlines;
  return outlines ?? (muhakatatDetailFail ? null : outlines);
}

/** The record for a plot's card on the map. */
export function selectPlotCard(state: AppState, plotId?: Id) {
  const card = selectOpenPlan(state).muhakatatPlotCardDetailData?.data;
  return card && same(card.id, plotId) ? card : undefined;
}
