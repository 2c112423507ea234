import {
  deriveChoice,
  endsWithin,
  type FilterOption,
  type Options,
  priceSteps,
  typesOf,
  updateFilter,
  wholeRange,
} from '#/domain/search/filters';
import { propertyPriceData, type Steps } from '#/domain/search/filterTables';
import { planPurposes } from '#/domain/search/plans';
import { selectPlanSearch } from '#/features/search/selectors';
import { readCopy } from '#/features/search/state/copies';
import { searchActions } from '#/features/search/state/copyTable';
import { updateMuhakatatPropertyType } from '#/features/search/state/plans';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import type { AppAction, AppState } from '#/state/actions';

export type QuickFilter = {
  title: TextKey;
  /** The values of a range; other filters have options. */
  steps?: (state: AppState) => Steps;
  /** Its options share one row. */
  isTiled?: boolean;
  /** The search that it changes, and the name of its entry there. */
  copy: 'projects' | 'plans';
  name: string;
  /** The working copy: options with their marks, or one `{min, max}`. */
  start: (state: AppState) => Options;
  /** Options that don't show keep their marks. */
  isShown?: (option: FilterOption, state: AppState) => boolean;
  /** Dispatched before the entry is written. */
  before?: (data: Options) => AppAction;
};

const choiceOf = (state: AppState) => {
  const { selection, purpose } = readCopy(state, 'projects');
  return deriveChoice(selection ?? [], purpose);
};
const categoryOf = (state: AppState) => readCopy(state, 'projects').category;

const budget = (
  copy: QuickFilter['copy'],
  steps: (state: AppState) => Steps,
  held: (state: AppState) => readonly number[] | undefined,
): QuickFilter => ({
  title: 'newfilter.priceWithSAR',
  steps,
  copy,
  name: consts.PROPERTY_PRICE,
  start(state) {
    const [low, high] = held(state) ?? [];
    const [min, max] = endsWithin({ min: low, max: high }, wholeRange(steps(state)));
    return [{ min, max }];
  },
});

export const QUICK_FILTERS = {
  [consts.PROPPERTY_TYPE]: {
    title: 'filter.propertyType',
    copy: 'projects',
    name: consts.PROPPERTY_TYPE,
    start: state => typesOf(categoryOf(state), choiceOf(state).propertyType),
    isShown: ({ id, projectOnly }, state) =>
      categoryOf(state) === consts.COMMERCIAL || (Boolean(projectOnly) && id !== consts.BUILDING),
  },
  [consts.BEDROOMS]: {
    title: 'postProperty.form.bedroom',
    copy: 'projects',
    name: consts.BEDROOMS,
    start: state => choiceOf(state).bedrooms,
  },
  [consts.PROPERTY_PRICE]: budget(
    'projects',
    state => priceSteps(readCopy(state, 'projects').purpose),
    state => choiceOf(state).propertyPrice,
  ),
  [consts.PROPERTY_PRICE_MASTERPLAN]: budget(
    'plans',
    () => propertyPriceData,
    state => selectPlanSearch(state).propertyPricePreLoadData,
  ),
  [consts.PURPOSE]: {
    title: 'filter.purposeType',
    isTiled: true,
    copy: 'plans',
    name: consts.PROPPERTY_TYPE,
    start: state => planPurposes(selectPlanSearch(state)),
    before: propertyStatus => updateMuhakatatPropertyType({ propertyStatus }),
  },
} satisfies Record<string, QuickFilter>;
export type QuickFilterKind = keyof typeof QUICK_FILTERS;

/** The actions that write a working copy into its search. */
export const applyChanges = ({ copy, name, before }: QuickFilter, data: Options, state: AppState) => {
  const actions = searchActions(copy, {
    selection: updateFilter(name, readCopy(state, copy).selection ?? [], data),
  });
  if (before) actions.unshift(before(data));
  return actions;
};
