/*
 * Keeps the user's allowance of insights views and sends the unlocking of a listing. A view
 * request stores the whole response body, from which `selectAllowance` takes the data. A
 * successful unlock changes no allowance here; it triggers a new view request, so the server's
 * count stays the only source. The two slices load separately, and one selector joins their busy
 * flags.
 */
import type { Id } from '#/domain/listing/listingRecord';
import type { Allowance } from '#/domain/listing/valuation';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { INSIGHTS_VIEW_URL, SAVE_INSIGHTS_URL } from '#/services/endpoints/insights';
import type { ActionOf, AppState } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/**
 * These strings are the action types themselves. `as const` keeps them literal, without which they
 * could not serve as keys of `AppActions` below. `useInsightsLock` spells out the save request's
 * type by hand, so a change here has to be made there too.
 */
const VIEW = {
  request: 'propertyInsightsViewReducer/insightsViewRequest',
  success: 'propertyInsightsViewReducer/insightsViewSuccess',
  error: 'propertyInsightsViewReducer/insightsViewFailure',
} as const;
const SAVE = {
  request: 'saveInsightsReducer/saveInsightsRequest',
  success: 'saveInsightsReducer/saveInsightsSuccess',
  error: 'saveInsightsReducer/saveInsightsFailure',
} as const;

type Unlock = { isPaid: boolean; propertyId: Id };

/**
 * Merges this file's actions and slices into the shared types, so that dispatching and selecting
 * are checked against them.
 */
declare module '#/state/actions' {
  interface AppActions {
    [VIEW.request]: undefined;
    [VIEW.success]: Body<Allowance>;
    [VIEW.error]: Problem;
    [SAVE.request]: { params: Unlock };
    [SAVE.success]: Body<unknown>;
    [SAVE.error]: Problem;
  }
  interface AppState {
    propertyInsightsViewReducer: AllowanceState;
    saveInsightsReducer: UnlockState;
  }
}

type AllowanceState = {
  isLoading: boolean;
  /** The last successful response; a failed request keeps it. */
  insightsData?: Body<Allowance>;
};
type UnlockState = {
  isLoading: boolean;
  /** The user has just created an account from the lock, and has not been congratulated yet. */
  fromOtpScreen?: boolean;
};

/**
 * Held in a constant because the reducer below wraps its success handler.
 */
const view = outcome(VIEW, { busy: 'isLoading' });

/**
 * The success key replaces the one spread in from `view`, so it calls the original first and then
 * adds the response. Without that call, whatever `outcome` does on success would be lost.
 */
export const propertyInsightsViewReducer = slice(
  { isLoading: false } as AllowanceState,
  { ...view, [VIEW.success]: insightsData => ({ ...view[VIEW.success](insightsData), insightsData }) },
  { personal: ['isLoading', 'insightsData'] },
);

/**
 * The response to an unlock is not kept; this slice holds only the busy flag and the sign-up mark.
 */
export const saveInsightsReducer = slice(
  { isLoading: false } as UnlockState,
  {
    ...outcome(SAVE, { busy: 'isLoading' }),
    'saveInsightsReducer/setOriginScreen': fromOtpScreen => ({ fromOtpScreen }),
  },
  { personal: ['isLoading', 'fromOtpScreen'] },
);

export const insightsViewRequest = (): ActionOf<typeof VIEW.request> => ({ type: VIEW.request });
/**
 * The parameters sit one level down, in `payload.params`, which is what the saga posts.
 */
export const saveInsightsRequest = (params: Unlock): ActionOf<typeof SAVE.request> => ({
  type: SAVE.request,
  payload: { params },
});

/**
 * Undefined until a first response has been stored, and again after sign-out, so callers need a
 * fallback.
 */
export const selectAllowance = (state: AppState) => state.propertyInsightsViewReducer.insightsData?.data;
/**
 * Either request counts, so the lock shows as busy during the unlock as well as during the refresh
 * that follows it.
 */
export const selectIsInsightsLoading = (state: AppState) =>
  state.propertyInsightsViewReducer.isLoading || state.saveInsightsReducer.isLoading;

/**
 * View requests replace one another, but unlocks run under `every`: a second unlock must not
 * cancel one that is already on its way.
 */
export const insightsSaga = watch({
  // An older response must not lock what a newer one has unlocked.
  latest: {
    [VIEW.request]: request({
      on: VIEW.request,
      headers: 'listing',
      personal: true,
      send: api => api.get<Body<Allowance>>(INSIGHTS_VIEW_URL),
      success: payload => ({ type: VIEW.success, payload }),
      error: VIEW.error,
    }),
  },
  every: {
    [SAVE.request]: request({
      on: SAVE.request,
      headers: 'listing',
      personal: true,
      send: (api, { payload }) => api.post<Body<unknown>>(SAVE_INSIGHTS_URL, payload.params),
      accept: 'unrefused',
      success: payload => ({ type: SAVE.success, payload }),
      error: SAVE.error,
      after: insightsViewRequest,
    }),
  },
});
