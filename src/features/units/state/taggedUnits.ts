import type { PlotItem } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { COMPOUND_UNIT_LIST_URL } from '#/services/endpoints/units';
import { strings } from '#/services/texts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { ListError } from './lists';

type Tag = { id?: Id; name?: string; slug?: string; isSelected?: boolean };
type TaggedUnits = { unitLists?: PlotItem[]; tags?: Tag[] };

/** All units of a project at once, with the tags that group them. */
export type TaggedUnitsState = {
  isFetching?: boolean;
  unitListSuccess?: boolean;
  unitListFail?: boolean;
  unitListError?: unknown;
  unitListData: PlotItem[];
  unitTagsList: Tag[];
  /** Unset for all. */
  selectTags?: string;
};

declare module '#/state/actions' {
  interface AppActions {
    UNIT_LIST_REQUEST: { data: { params: { projectId: Id; selectedTag?: string } } };
    UNIT_LIST_SUCESS: { unitListData?: TaggedUnits };
    UNIT_LIST_ERROR: ListError;
    UNIT_LIST_TAG: { value: { selectTags: string } };
    RESET_SELCTED_TAG: string;
  }
}

const ALL_TAG = 51;

const cases = outcome(
  { request: 'UNIT_LIST_REQUEST', success: 'UNIT_LIST_SUCESS', error: 'UNIT_LIST_ERROR' },
  { busy: 'isFetching', ok: 'unitListSuccess', fail: 'unitListFail', error: 'unitListError' },
);

export const taggedUnitsReducer = slice({} as AppState['unitListReducer'], {
  ...cases,
  UNIT_LIST_SUCESS: payload => {
    const { unitLists = [], tags = [] } = payload.unitListData ?? {};
    const all = strings('app.all');
    const first = tags.some(({ slug }) => slug === all)
      ? []
      : [{ id: ALL_TAG, name: all, slug: all, isSelected: true }];
    return { ...cases.UNIT_LIST_SUCESS(payload), unitListData: unitLists, unitTagsList: [...first, ...tags] };
  },
  UNIT_LIST_TAG: ({ value }) => ({ selectTags: value.selectTags }),
  RESET_SELCTED_TAG: selectTags => ({ selectTags }),
});

export const fetchUnitListCompound = dataAction('UNIT_LIST_REQUEST');
export const fetchUnitTagList = (value: { selectTags: string }) => plainAction('UNIT_LIST_TAG')({ value });
export const resetSelectedTag = plainAction('RESET_SELCTED_TAG');

export const taggedUnitsSaga = watch({
  latest: {
    UNIT_LIST_REQUEST: request({
      on: 'UNIT_LIST_REQUEST',
      headers: 'plain',
      send: (api, { payload }) =>
        api.get<{ data?: TaggedUnits }>(
          COMPOUND_UNIT_LIST_URL + encodeURIComponent(payload.data.params.projectId),
        ),
      list: ({ data }) => data?.unitLists,
      success: ({ data }) => ({ type: 'UNIT_LIST_SUCESS', payload: { unitListData: data } }),
      error: 'UNIT_LIST_ERROR',
    }),
  },
});
