import type { Id } from '#/domain/listing/listingRecord';
import type { PlanDetailState } from '#/features/developments/state/plan';
import { pathOf } from '#/features/developments/state/requests';
import type { Body } from '#/features/listings/state/detail/actions';
import { MUHAKATAT_PLOT_RESERVE_STATUS_URL } from '#/services/endpoints/reservations';
import { same } from '#/services/formats';
import { type AppState, dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The notice that the user's reservation of a plot or unit was declined. The back end sends it until it is seen. */
type Rejection = Body<{ message?: string; contact?: string }>;

declare module '#/features/developments/state/plan' {
  interface PlanDetailState {
    muhakatatPlotReserveStatusData?: Rejection;
    reserveStatusPlotId?: Id;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST: { data: { propertyId: Id; seen?: boolean } };
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS: { data?: Rejection; propertyId: Id };
  }
}

export const fetchMuhakatatPlotReserveNotification = dataAction(
  'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST',
);

export function selectRejection({ muhakatatDetailReducer: held }: AppState, id: Id) {
  return same(held.reserveStatusPlotId, id) ? held.muhakatatPlotReserveStatusData?.data : undefined;
}

export const rejectionReducer = slice(
  {} as PlanDetailState,
  {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS: ({ data, propertyId }) => ({
      muhakatatPlotReserveStatusData: data,
      reserveStatusPlotId: propertyId,
    }),
  },
  { personal: ['muhakatatPlotReserveStatusData', 'reserveStatusPlotId'] },
);

export const rejectionSaga = watch({
  every: {
    MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST: request({
      on: 'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_REQUEST',
      personal: true,
      about: ({ payload }) => payload.data.propertyId,
      send(api, { payload }) {
        const path = pathOf(MUHAKATAT_PLOT_RESERVE_STATUS_URL, payload.data.propertyId);
        return payload.data.seen ? api.patch<Rejection>(`${path}/seen`) : api.get<Rejection>(path);
      },
      success: (data, { payload }) => ({
        type: 'MUHAKATAT_PLOT_RESERVE_NOTIFICATION_SUCCESS',
        payload: { data, propertyId: payload.data.propertyId },
      }),
    }),
  },
});
