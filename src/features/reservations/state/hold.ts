import type { PlanDetailState } from '#/features/developments/state/plan';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { isAccepted } from '#/features/units/state/lists';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The release of the hold that the back end puts on a plot or unit while it is being paid. */
const initial = { isPreReserveCancelStarted: false, isPreReserveCancelCompleted: null as boolean | null };
type HoldState = typeof initial;

declare module '#/features/developments/state/plan' {
  interface PlanDetailState extends HoldState {}
}

declare module '#/state/actions' {
  interface AppActions {
    REMOVE_PRE_RESERVE_REQUEST: undefined;
    REMOVE_PRE_RESERVE_SUCCESS: undefined;
    REMOVE_PRE_RESERVE_ERROR: Problem;
  }
}

export const removeFromPreReserved = plainAction('REMOVE_PRE_RESERVE_REQUEST');

export const holdReducer = slice(
  initial as PlanDetailState,
  {
    REMOVE_PRE_RESERVE_REQUEST: () => ({
      isPreReserveCancelStarted: true,
      isPreReserveCancelCompleted: null,
    }),
    REMOVE_PRE_RESERVE_SUCCESS: () => ({
      isPreReserveCancelStarted: false,
      isPreReserveCancelCompleted: true,
    }),
    REMOVE_PRE_RESERVE_ERROR: () => ({
      isPreReserveCancelStarted: false,
      isPreReserveCancelCompleted: false,
    }),
  },
  { personal: ['isPreReserveCancelStarted', 'isPreReserveCancelCompleted'] },
);

export const holdSaga = watch({
  latest: {
    REMOVE_PRE_RESERVE_REQUEST: request({
      on: 'REMOVE_PRE_RESERVE_REQUEST',
      personal: true,
      send: api => api.get<Body<unknown>>(REMOVE_PRE_RESERVE_URL),
      accept: isAccepted,
      success: () => ({ type: 'REMOVE_PRE_RESERVE_SUCCESS' }),
      error: 'REMOVE_PRE_RESERVE_ERROR',
    }),
  },
});
