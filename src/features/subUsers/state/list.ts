import { GET_SUB_USER_LIST_URL } from '#/services/endpoints/subUsers';
import { same } from '#/services/formats';
import { dataAction } from '#/state/actions';
import { withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { marks, slice } from '#/state/slice';

/** An accepted sub-user or an invitation; `statusId` tells which. */
export type SubUser = {
  id?: number;
  fullName?: string;
  phoneNumberCountryCode?: string;
  phoneNumber?: string;
  statusId?: number;
  /** The status in words, from the server. */
  status?: string;
  invitationId?: number | string;
};
/** Tells rows apart: an open invitation may have no `id` yet. */
export const keyOf = ({ id, invitationId, phoneNumber }: SubUser) =>
  String(id ?? `invitation ${invitationId ?? phoneNumber}`);
type ListBody = { status?: boolean; data?: { rows?: SubUser[] } };

export interface SubUserState {
  isFetching: boolean;
  subUserListFail: boolean;
  subUserListData: SubUser[];
  /** The page requested last; -1 before the first request. */
  page: number;
  isPaginating: boolean;
  isPaginationError: boolean;
  isPageFinished: boolean;
}

declare module '#/state/actions' {
  interface AppActions {
    SUB_USER_LIST_REQUEST: {
      data: {
        params: { page: number; pageSize: string; keyword: string };
        /** The rows stay until the new ones are there: nothing that the person did has changed them. */
        isRefresh?: boolean;
      };
    };
    SUB_USER_LIST_SUCCESS: { subUserListData: ListBody };
    SUB_USER_LIST_ERROR: { error: unknown } | undefined;
  }
  interface AppState {
    subUserReducer: SubUserState;
  }
}

const initial = {
  isFetching: false,
  subUserListFail: false,
  subUserListData: [],
  page: -1,
  isPaginating: false,
  isPaginationError: false,
  isPageFinished: false,
} satisfies SubUserState as SubUserState;

const list = marks({ busy: 'isFetching', fail: 'subUserListFail' });

export const subUserReducer = slice(
  initial,
  {
    SUB_USER_LIST_REQUEST: ({ data: { params, isRefresh } }): Partial<SubUserState> => ({
      ...list.request(),
      page: params.page,
      isFetching: params.page === 0,
      isPaginating: params.page > 0,
      isPaginationError: false,
      ...(params.page === 0 && !isRefresh && { subUserListData: [], isPageFinished: false }),
    }),
    SUB_USER_LIST_SUCCESS: ({ subUserListData: body }, { subUserListData, page }): Partial<SubUserState> => {
      const held = page ? subUserListData : [];
      const known = new Set(held.map(keyOf));
      const fresh = (body.data?.rows ?? []).filter(row => !known.has(keyOf(row)));
      return {
        ...list.success(),
        subUserListData: [...held, ...fresh],
        isPaginating: false,
        isPageFinished: fresh.length === 0,
      };
    },
    // They go at once: the new list may come late, or not at all.
    DELETE_SUB_USER_SUCCESS: ({ data: { id } }, { subUserListData }) => ({
      subUserListData: subUserListData.filter(row => !same(row.id, id)),
    }),
    SUB_USER_LIST_ERROR: (payload, { page }): Partial<SubUserState> => ({
      ...list.error(payload),
      isPaginating: false,
      isPaginationError: page > 0,
    }),
  },
  { personal: Object.keys(initial) as (keyof SubUserState)[] },
);

export const fetchSubUserList = dataAction('SUB_USER_LIST_REQUEST');
export const PAGE_SIZE = 10;
/** Loads one page of the list. Page 0 starts the list again. */
export const fetchSubUsers = (page: number, isRefresh = false) =>
  fetchSubUserList({ params: { page, pageSize: String(PAGE_SIZE), keyword: '' }, isRefresh });

export const listSaga = watch({
  // A reload cancels the page that is still on its way, which would otherwise be taken for the first.
  latest: {
    SUB_USER_LIST_REQUEST: request({
      on: 'SUB_USER_LIST_REQUEST',
      send(api, { payload: { data } }, { subUserReducer: { subUserListData } }) {
        const query = withAllShown({ ...data.params, pageSize: PAGE_SIZE }, subUserListData);
        return api.ask<ListBody>(GET_SUB_USER_LIST_URL, { ...query, pageSize: String(query.pageSize) });
      },
      list: 'rows',
      lacking: 'empty',
      success: subUserListData => ({ type: 'SUB_USER_LIST_SUCCESS', payload: { subUserListData } }),
      error: 'SUB_USER_LIST_ERROR',
      personal: true,
    }),
  },
});
