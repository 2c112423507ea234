import type { Id } from '#/domain/listing/listingRecord';
import type { PlanDetailState } from '#/features/developments/state/plan';
import { pathOf } from '#/features/developments/state/requests';
import type { Body } from '#/features/listings/state/detail/actions';
import { MUHAKATAT_PLOT_RESERVE_STATUS_URL } from '#/services/endpoints/reservations';
import { type AppState, dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The notice that the user's reservation of a plot or unit was declined. The back end sends it until it is seen. */
type Rejection = Body<{ message?: string; contact?: string }>;

declare module '#/features/developments/state/plan' {
  interface PlanDetailState {
    muhakatatPlotReserveStatusData?: Rejection;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST: { data: { propertyId: Id; seen?: boolean } };
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS: { data?: Rejection };
  }
}

export const fetchMuhakatatPlotReserveNotification = dataAction(
  'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST',
);

export const selectRejection = (state: AppState) =>
  state.muhakatatDetailReducer.muhakatatPlotReserveStatusData?.data;

export const rejectionReducer = slice(
  {} as PlanDetailState,
  {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS: ({ data }) => ({ muhakatatPlotReserveStatusData: data }),
  },
  { personal: ['muhakatatPlotReserveStatusData'], perSubject: ['muhakatatPlotReserveStatusData'] },
);

export const rejectionSaga = watch({
  every: {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST: request({
      on: 'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST',
      personal: true,
      perSubject: true,
      send(api, { payload }) {
        const path = pathOf(MUHAKATAT_PLOT_RESERVE_STATUS_URL, payload.data.propertyId);
        return payload.data.seen ? api.patch<Rejection>(`${path}/seen`) : api.get<Rejection>(path);
      },
      success: data => ({ type: 'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS', payload: { data } }),
    }),
  },
});
