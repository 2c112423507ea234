import type { Places } from '#/domain/places/places';
import type { getfilterData } from '#/domain/search/filters';
import type { AppState } from '#/state/actions';

/** What analytics events and leads say about the current search, in features that come before its owners. */
export type SearchFacts = {
  purpose?: string;
  places?: Places;
  filters?: Parameters<typeof getfilterData>[0];
  isProjectsOnly?: boolean;
  resultCount?: number;
};

const sources: ((state: AppState) => SearchFacts)[] = [];

/** Called once, in the `feature.ts` of a feature that holds some of the facts. */
export function supplySearchFacts(source: (state: AppState) => SearchFacts) {
  sources.push(source);
}

export const selectSearchFacts = (state: AppState): SearchFacts =>
  Object.assign({}, ...sources.map(source => source(state)));
