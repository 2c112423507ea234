import { type ChildFilter, clearedPlotFilter, initialPlotsFilterData } from '#/domain/units/childFilter';
import { fieldsOf, type PlotPresets, plotPresets } from '#/domain/units/presets';
import { selectOpenPlan } from '#/features/developments/selectors';
import type { PlanDetailState } from '#/features/developments/state/plan';
import { MUHAKATAT_UNITS } from '#/services/endpoints/units';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { watch } from '#/state/request';
import { slice } from '#/state/slice';
import {
  type ListError,
  type ListFields,
  type ListRequest,
  type ListSuccess,
  listCases,
  listHandler,
} from './lists';

export const FULL_PLOTS = {
  rows: 'plotsListFilterData',
  count: 'plotsListFilterCount',
  loading: 'isFetchingPlotsFilter',
  owner: 'plotsListFilterOwner',
} as const;
export const SHORT_PLOTS = {
  rows: 'plotsListFilterDataLess',
  count: 'plotsListFilterCountLess',
  loading: 'isFetchingPlotsFilterLess',
  owner: 'plotsListFilterOwnerLess',
} as const;

type PlotListState = ListFields<typeof FULL_PLOTS> &
  ListFields<typeof SHORT_PLOTS> & {
    /** The applied filter, and the filter sheet's pending filter with its controls. */
    filterDataPlots: ChildFilter;
    tempfilterDataPlots: ChildFilter;
    selectedFilterDataPlots: PlotPresets;
    /** Flips at every write of the applied filter; the focused list then loads again. */
    togglePlotsApi: boolean;
    plotsPageFilterCount: number;
  };

declare module '#/features/developments/state/plan' {
  interface PlanDetailState extends PlotListState {}
}

declare module '#/state/actions' {
  interface AppActions {
    UPDATE_FILTER_DATA_PLOTS: { data: ChildFilter };
    UPDATE_TEMP_FILTER_DATA_PLOTS: { data: ChildFilter };
    UPDATE_FILTER_DATA_PLOTS_ACTION: { data: Partial<PlotPresets> };
    UPDATE_PRESET_FILTER_DATA_PLOTS_ACTION: { data: PlotPresets };
    RESET_FILTER_PAGE_PLOTS: undefined;
    PLOTS_LIST_FILTER_REQUEST: ListRequest;
    PLOTS_LIST_FILTER_SUCESS: ListSuccess;
    PLOTS_LIST_FILTER_ERROR: ListError;
    PLOTS_LESS_LIST_FILTER_REQUEST: ListRequest;
    PLOTS_LESS_LIST_FILTER_SUCESS: ListSuccess;
    PLOTS_LESS_LIST_FILTER_ERROR: ListError;
    PLOTS_LIST_FILTER_PAGE_REQUEST: ListRequest;
    PLOTS_LIST_FILTER_PAGE_SUCCESS: ListSuccess;
  }
}

const initial: PlotListState = {
  plotsListFilterData: [],
  plotsListFilterCount: 0,
  plotsListFilterDataLess: [],
  filterDataPlots: initialPlotsFilterData,
  tempfilterDataPlots: {},
  selectedFilterDataPlots: plotPresets(initialPlotsFilterData),
  togglePlotsApi: false,
  plotsPageFilterCount: 0,
};

/** The slice holds the bookings too, and they are the person's. */
const OWN = [
  ...Object.keys(initial),
  ...[FULL_PLOTS, SHORT_PLOTS].flatMap(Object.values),
] as (keyof PlotListState)[];

const [full, short] = [listCases(FULL_PLOTS), listCases(SHORT_PLOTS)];

const choose = (presets: Partial<PlotPresets>, state: PlotListState) => ({
  selectedFilterDataPlots: { ...state.selectedFilterDataPlots, ...presets },
  tempfilterDataPlots: { ...state.tempfilterDataPlots, ...fieldsOf(presets) },
});

export const plotListReducer = slice(
  initial as PlanDetailState,
  {
    PLOTS_LIST_FILTER_REQUEST: full.ask,
    PLOTS_LIST_FILTER_SUCESS: full.take,
    PLOTS_LIST_FILTER_ERROR: full.fail,
    PLOTS_LESS_LIST_FILTER_REQUEST: short.ask,
    PLOTS_LESS_LIST_FILTER_SUCESS: short.take,
    PLOTS_LESS_LIST_FILTER_ERROR: short.fail,
    PLOTS_LIST_FILTER_PAGE_SUCCESS: ({ data }) => ({ plotsPageFilterCount: data?.count ?? 0 }),

    UPDATE_FILTER_DATA_PLOTS: ({ data }, state) => ({
      filterDataPlots: { ...state.filterDataPlots, ...data },
      togglePlotsApi: !state.togglePlotsApi,
    }),
    UPDATE_TEMP_FILTER_DATA_PLOTS: ({ data }, state) => ({
      tempfilterDataPlots: { ...state.tempfilterDataPlots, ...data },
    }),
    UPDATE_FILTER_DATA_PLOTS_ACTION: ({ data }, state) => choose(data, state),
    UPDATE_PRESET_FILTER_DATA_PLOTS_ACTION: ({ data }) => ({ selectedFilterDataPlots: data }),
    RESET_FILTER_PAGE_PLOTS: (_, state) => choose(initial.selectedFilterDataPlots, state),
  },
  { perSubject: OWN },
);

export const selectPlots = (state: AppState): PlotListState => selectOpenPlan(state);

export const updateFilterDataPlots = dataAction('UPDATE_FILTER_DATA_PLOTS');
export const updateTempFilterDataPlots = dataAction('UPDATE_TEMP_FILTER_DATA_PLOTS');
export const updateFilterDataPlotsAction = dataAction('UPDATE_FILTER_DATA_PLOTS_ACTION');
export const updatePresetFilterDataPlots = dataAction('UPDATE_PRESET_FILTER_DATA_PLOTS_ACTION');
export const resetFilterPagePlots = plainAction('RESET_FILTER_PAGE_PLOTS');
export const fetchFilteredListPlots = dataAction('PLOTS_LIST_FILTER_REQUEST');
export const fetchFilteredPlotsLessListCompound = dataAction('PLOTS_LESS_LIST_FILTER_REQUEST');
export const fetchFilterPagePlotsList = dataAction('PLOTS_LIST_FILTER_PAGE_REQUEST');

/** What a screen that filtered plots dispatches when it closes. */
export const leavePlotFilter = () => [resetFilterPagePlots(), updateFilterDataPlots(clearedPlotFilter)];

export const plotListSaga = watch({
  latest: {
    PLOTS_LIST_FILTER_REQUEST: listHandler(MUHAKATAT_UNITS, [
      'PLOTS_LIST_FILTER_REQUEST',
      'PLOTS_LIST_FILTER_SUCESS',
      'PLOTS_LIST_FILTER_ERROR',
    ]),
    PLOTS_LESS_LIST_FILTER_REQUEST: listHandler(MUHAKATAT_UNITS, [
      'PLOTS_LESS_LIST_FILTER_REQUEST',
      'PLOTS_LESS_LIST_FILTER_SUCESS',
      'PLOTS_LESS_LIST_FILTER_ERROR',
    ]),
    PLOTS_LIST_FILTER_PAGE_REQUEST: listHandler(
      MUHAKATAT_UNITS,
      ['PLOTS_LIST_FILTER_PAGE_REQUEST', 'PLOTS_LIST_FILTER_PAGE_SUCCESS'],
      true,
    ),
  },
});
