import type { Id } from '#/domain/listing/listingRecord';
import { priceSteps } from '#/domain/search/filters';
import type { Steps } from '#/domain/search/filterTables';
import { type ChildFilter, intialCompoundUnitFilterData } from '#/domain/units/childFilter';
import { fieldsOf, type UnitPresets, unitPresets } from '#/domain/units/presets';
import { COMPOUND_UNIT_LIST_FILTER_URL } from '#/services/endpoints/units';
import { consts } from '#/services/names/consts';
import { type ActionOf, type AppState, dataAction } from '#/state/actions';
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

export const FULL_UNITS = {
  rows: 'unitListFilterData',
  count: 'unitListFilterCount',
  loading: 'isFetchingUnitFilter',
  owner: 'unitListFilterOwner',
} as const;
export const SHORT_UNITS = {
  rows: 'unitListFilterDataLess',
  count: 'unitListFilterCountLess',
  loading: 'isFetchingUnitFilterLess',
  owner: 'unitListFilterOwnerLess',
} as const;

type UnitListState = ListFields<typeof FULL_UNITS> &
  ListFields<typeof SHORT_UNITS> & {
    /** The applied filter, and the filter page's pending filter with its controls. */
    filterDataUnit: ChildFilter;
    tempfilterDataUnit: ChildFilter;
    selectedFilterDataCompound: UnitPresets;
    /** Flips at every write of the applied filter; the focused list then loads again. */
    toggleUnitApi: boolean;
    refreshPageTime?: boolean;
    priceStep: number;
    propertyPriceDataBuyRent: Steps;
    unitPageFilterCount: number;
    /** The filter's purpose counts only under `ALL_COMPOUND_LISTING`. */
    currentFilterScreenCompound: string;
    revamapCompoundDetailId?: Id;
  };

declare module '#/state/actions' {
  interface AppActions {
    UPDATE_FILTER_DATA_UNIT: { data: ChildFilter; updateWithoutSpread: boolean };
    UPDATE_TEMP_FILTER_DATA_UNIT: { data: ChildFilter };
    UPDATE_FILTER_DATA_COMPOUND_ACTION: { data: Partial<UnitPresets> };
    UPDATE_PRESET_FILTER_DATA_COMPOUND_ACTION: { data: UnitPresets };
    /** A purpose, or a record with one. */
    RESET_FILTER_PAGE_COMPOUND: { data: string | Pick<ChildFilter, 'propertyFor' | 'showAvailableOnly'> };
    CURRENT_FILTER_SCREEN_COMPOUND: { data: string };
    REFRESH_COMPOUND_UNIT_LIST_PAGE: { data: { refresh?: boolean } };
    UNIT_LIST_FILTER_REQUEST: ListRequest;
    UNIT_LIST_FILTER_SUCESS: ListSuccess;
    UNIT_LIST_FILTER_ERROR: ListError;
    UNIT_LESS_LIST_FILTER_REQUEST: ListRequest;
    UNIT_LESS_LIST_FILTER_SUCCESS: ListSuccess;
    UNIT_LESS_LIST_FILTER_ERROR: ListError;
    UNIT_LIST_FILTER_PAGE_REQUEST: ListRequest;
    UNIT_LIST_FILTER_PAGE_SUCCESS: ListSuccess;
  }
  interface AppState {
    unitListReducer: UnitListState;
  }
}

const priceScale = (purpose?: string) => ({
  priceStep: purpose === consts.PROPERTY_RENT ? 2500 : 50_000,
  propertyPriceDataBuyRent: priceSteps(purpose),
});

const initial: UnitListState = {
  unitListFilterData: [],
  unitListFilterCount: 0,
  unitListFilterDataLess: [],
  filterDataUnit: intialCompoundUnitFilterData,
  tempfilterDataUnit: {},
  selectedFilterDataCompound: unitPresets(intialCompoundUnitFilterData),
  toggleUnitApi: false,
  ...priceScale(),
  unitPageFilterCount: 0,
  currentFilterScreenCompound: consts.COMPOUND_DETAIL_UNITS,
};

const [full, short] = [listCases(FULL_UNITS), listCases(SHORT_UNITS)];

export const unitListReducer = slice(
  initial,
  {
    UNIT_LIST_FILTER_REQUEST: full.ask,
    UNIT_LIST_FILTER_SUCESS: full.take,
    UNIT_LIST_FILTER_ERROR: full.fail,
    UNIT_LESS_LIST_FILTER_REQUEST: short.ask,
    UNIT_LESS_LIST_FILTER_SUCCESS: short.take,
    UNIT_LESS_LIST_FILTER_ERROR: short.fail,
    UNIT_LIST_FILTER_PAGE_SUCCESS: ({ data }) => ({ unitPageFilterCount: data?.count ?? 0 }),

    UPDATE_FILTER_DATA_UNIT: ({ data, updateWithoutSpread }, state) => {
      const compoundId = data.compoundId ?? state.revamapCompoundDetailId;
      return {
        filterDataUnit: { ...(!updateWithoutSpread && state.filterDataUnit), ...data, compoundId },
        toggleUnitApi: !state.toggleUnitApi,
        // A chosen purpose must reach the list, also on a screen that was opened without one.
        ...(data.propertyFor ? { currentFilterScreenCompound: consts.ALL_COMPOUND_LISTING } : {}),
      };
    },
    UPDATE_TEMP_FILTER_DATA_UNIT: ({ data }, state) => ({
      tempfilterDataUnit: { ...state.tempfilterDataUnit, compoundId: state.revamapCompoundDetailId, ...data },
    }),
    UPDATE_FILTER_DATA_COMPOUND_ACTION: ({ data }, state) => ({
      selectedFilterDataCompound: { ...state.selectedFilterDataCompound, ...data },
      tempfilterDataUnit: { ...state.tempfilterDataUnit, ...fieldsOf(data) },
    }),
    UPDATE_PRESET_FILTER_DATA_COMPOUND_ACTION: ({ data }) => ({ selectedFilterDataCompound: data }),
    RESET_FILTER_PAGE_COMPOUND: ({ data }, { filterDataUnit }) => {
      const { propertyFor: asked, showAvailableOnly = true } =
        typeof data === 'string' ? { propertyFor: data } : data;
      const propertyFor = asked === consts.PROPERTY_RENT ? asked : consts.PROPERTY_BUY;
      return {
        tempfilterDataUnit: { ...intialCompoundUnitFilterData, ...filterDataUnit },
        selectedFilterDataCompound: unitPresets({
          propertyFor,
          showAvailableOnly,
          type: filterDataUnit.type,
        }),
        ...priceScale(propertyFor),
      };
    },
    CURRENT_FILTER_SCREEN_COMPOUND: ({ data }) => ({ currentFilterScreenCompound: data }),
    REFRESH_COMPOUND_UNIT_LIST_PAGE: ({ data }) => ({ refreshPageTime: data.refresh ?? false }),
    STORE_COMPOUND_ID_ACTION: body => ({ revamapCompoundDetailId: body?.data?.id }),
  },
  { perSubject: true },
);

export const selectUnits = (state: AppState) => state.unitListReducer;

export const updateFilterDataUnit = (
  data: ChildFilter = {},
  updateWithoutSpread = false,
): ActionOf<'UPDATE_FILTER_DATA_UNIT'> => ({
  type: 'UPDATE_FILTER_DATA_UNIT',
  payload: { data, updateWithoutSpread },
});
export const updateTempFilterDataUnit = dataAction('UPDATE_TEMP_FILTER_DATA_UNIT');
export const updateFilterDataCompoundAction = dataAction('UPDATE_FILTER_DATA_COMPOUND_ACTION');
export const updatePresetFilterDataCompound = dataAction('UPDATE_PRESET_FILTER_DATA_COMPOUND_ACTION');
export const resetFilterPageCompound = dataAction('RESET_FILTER_PAGE_COMPOUND');
export const updateCurrentFilterScreenCompound = dataAction('CURRENT_FILTER_SCREEN_COMPOUND');
export const refreshCompoundUnitList = dataAction('REFRESH_COMPOUND_UNIT_LIST_PAGE');
export const fetchFilteredUnitListCompound = dataAction('UNIT_LIST_FILTER_REQUEST');
export const fetchFilteredUnitLessListCompound = dataAction('UNIT_LESS_LIST_FILTER_REQUEST');
export const fetchFilterPageUnitListCompound = dataAction('UNIT_LIST_FILTER_PAGE_REQUEST');

export const unitListSaga = watch({
  latest: {
    UNIT_LIST_FILTER_REQUEST: listHandler(COMPOUND_UNIT_LIST_FILTER_URL, [
      'UNIT_LIST_FILTER_REQUEST',
      'UNIT_LIST_FILTER_SUCESS',
      'UNIT_LIST_FILTER_ERROR',
    ]),
    UNIT_LESS_LIST_FILTER_REQUEST: listHandler(COMPOUND_UNIT_LIST_FILTER_URL, [
      'UNIT_LESS_LIST_FILTER_REQUEST',
      'UNIT_LESS_LIST_FILTER_SUCCESS',
      'UNIT_LESS_LIST_FILTER_ERROR',
    ]),
  },
  every: {
    UNIT_LIST_FILTER_PAGE_REQUEST: listHandler(
      COMPOUND_UNIT_LIST_FILTER_URL,
      ['UNIT_LIST_FILTER_PAGE_REQUEST', 'UNIT_LIST_FILTER_PAGE_SUCCESS'],
      true,
    ),
  },
});
