import { shallowEqual } from 'react-redux';
import { type Places, returnSaudiRegionSelected } from '#/domain/places/places';
import { deriveChoice, type Selection } from '#/domain/search/filters';
import { propertyCategory } from '#/domain/search/filterTables';
import type { Search } from '#/domain/search/search';
import { consts } from '#/services/names/consts';
import { type AppAction, type AppState, useApp, useAppDispatch } from '#/state/actions';
import { COPIES, type CopyName, searchActions } from './copyTable';
import { muhakatatResetInitialState } from './plans';

type Copy = {
  slice: keyof AppState;
  selection: string;
  purpose?: string;
  category?: string;
  places?: string;
};
type Held = { selection?: Selection; purpose?: string; category?: string; places?: Places };

/** The fields of a copy as the store holds them. */
const heldIn = (copy: CopyName) => (state: AppState) => {
  const { slice, selection, purpose = '', category = '', places = '' }: Copy = COPIES[copy];
  const own = state[slice] as Record<string, unknown>;
  const found = state.searchRevamapReducer as Record<string, unknown>;
  return {
    selection: own[selection],
    purpose: own[purpose],
    category: own[category],
    places: found[places],
  } as Held;
};

let everywhere: Places | undefined;
/** Always the same list, for whoever looks whether others were chosen. */
function unchosenPlaces() {
  everywhere ??= returnSaudiRegionSelected();
  return everywhere;
}

/** What was never chosen reads as what a search starts with. */
const complete = ({ selection = [], purpose, category, places }: Held): Required<Search> => ({
  selection,
  purpose: purpose || consts.PROPERTY_BUY,
  category: category || propertyCategory[0].id,
  places: places?.length ? places : unchosenPlaces(),
});

/** One copy of the search as it stands. */
export const readCopy = (state: AppState, copy: CopyName) => complete(heldIn(copy)(state));

/**
 * One copy of the search, to show and to change: its purpose, category, places and selection, `choice` with all
 * options and their marks, `apply` to change any of them, and `clear` to take all filters back.
 */
export function useSearchCopy(copy: CopyName) {
  const dispatch = useAppDispatch();
  const search = complete(useApp(heldIn(copy), shallowEqual));
  const send = (actions: readonly AppAction[]) => {
    for (const action of actions) dispatch(action);
  };
  return {
    ...search,
    choice: deriveChoice(search.selection ?? [], search.purpose),
    apply: (changes: Search) => send(searchActions(copy, changes)),
    clear: () => send(searchActions(copy, { selection: null })),
  };
}

/**
 * Begins all searches anew: any home for sale in the whole country. That is due after a change of the language, and when
 * a person leaves, because the next one must not get their search.
 */
export const startOver = (): AppAction[] => {
  const search = {
    purpose: consts.PROPERTY_BUY,
    category: propertyCategory[0].id,
    places: returnSaudiRegionSelected(),
    selection: null,
  };
  return searchActions('results', search).concat(
    searchActions('projects', search),
    searchActions('abroad', search),
    muhakatatResetInitialState(),
  );
};
