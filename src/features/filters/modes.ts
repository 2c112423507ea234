import { type Choice, deriveChoice, type Selection, selectionOf, typesOf } from '#/domain/search/filters';
import { getUnitFilters, type UnitFilter, unitChoice } from '#/domain/search/unitFilters';
import { readCopy } from '#/features/search/state/copies';
import { searchActions } from '#/features/search/state/copyTable';
import { consts } from '#/services/names/consts';
import type { AppAction, AppState } from '#/state/actions';
import { FILTER_SECTIONS } from './sections';
import { setVerified, verifiedIn } from './state/count';

/** What the filter page works on until it is applied. Its selection holds every section with all options. */
export type Draft = {
  purpose: string;
  category: string;
  selection: Selection;
  /** Only verified listings, where that can be chosen; or only units that are still free. */
  isVerified?: boolean;
  isAvailable?: boolean;
};

/** Which search the filter page changes. Only what `apply` and `clear` give is written. */
export type FilterMode = {
  /** The copy of the search that it works on; the units of a project have none. */
  copy?: 'projects' | 'results';
  read: (state: AppState) => Draft;
  apply: (draft: Draft) => readonly AppAction[];
  clear: () => readonly AppAction[];
};

const entriesOf = (choice: Choice, category: string) =>
  selectionOf(
    { ...choice, propertyType: typesOf(category, choice.propertyType) },
    FILTER_SECTIONS.map(({ name }) => name),
  );

/** All sections with nothing chosen. */
export const nothingChosen = ({ purpose, category }: Pick<Draft, 'purpose' | 'category'>) =>
  entriesOf(deriveChoice([], purpose), category);

const copyMode = (copy: 'projects' | 'results'): FilterMode => ({
  copy,
  read(state) {
    const { purpose, category, selection } = readCopy(state, copy);
    return {
      purpose,
      category,
      selection: entriesOf(deriveChoice(selection ?? [], purpose), category),
      isVerified: Boolean(verifiedIn(state, copy)),
    };
  },
  apply: ({ purpose, category, selection, isVerified = null }) =>
    searchActions(copy, { purpose, category, selection }).concat(setVerified(copy, isVerified)),
  clear: () => searchActions(copy, { selection: null }),
});

export const resultsMode = copyMode('results');
export const projectsMode = copyMode('projects');

/** The filter of a project's units that a draft stands for. */
export const unitFilterOf = ({ purpose, category, selection, isAvailable }: Draft) =>
  getUnitFilters(selection, {
    propertyFor: purpose,
    showAvailableOnly: isAvailable,
    includeParking: category === consts.COMMERCIAL,
  });

/** The units of a project: the filter that their list holds, and the action that gives the list another one. */
export const unitMode = (
  filter: UnitFilter,
  save: (filter: UnitFilter) => AppAction,
  category: string = consts.RESIDENTIAL,
): FilterMode => ({
  read: () => ({
    purpose: filter.propertyFor ?? '',
    category,
    selection: entriesOf(unitChoice(filter, category), category),
    isAvailable: Boolean(filter.showAvailableOnly),
  }),
  apply: draft => [save(unitFilterOf(draft))],
  clear: () => [],
});
