import type { UserInfoState } from '#/features/session/state/user';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction } from '#/state/actions';
import { slice } from '#/state/slice';

declare module '#/features/session/state/user' {
  interface UserInfoState {
    /** How the person likes to see homes; it outlives the app. */
    lastView?: LastView;
  }
}
declare module '#/state/actions' {
  interface AppActions {
    UPDATE_LAST_VIEW: { data: { lastView: LastView } };
  }
}

export const VIEWS = [consts.LIST_VIEW_MOBILE, consts.MAP_VIEW_MOBILE] as const;
export type LastView = (typeof VIEWS)[number];

export const lastViewReducer = slice({} as UserInfoState, { UPDATE_LAST_VIEW: ({ data }) => data });

export const updateLastView = dataAction('UPDATE_LAST_VIEW');

export const selectPrefersMap = (state: AppState) =>
  state.userInfoReducer.lastView === consts.MAP_VIEW_MOBILE;
