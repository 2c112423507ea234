import type { BookingItem } from '#/domain/reservation/booking';
import type { PlanDetailState } from '#/features/developments/state/plan';
import type { Body } from '#/features/listings/state/detail/actions';
import type { Problem } from '#/features/listings/state/lists';
import { isAccepted } from '#/features/units/state/lists';
import { MY_BOOKING_URL } from '#/services/endpoints/projects';
import { flags } from '#/services/flags';
import { type AppState, dataAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** Pages count from 1; a request for the counts alone has none. */
type Query = {
  data: { param: { onlyCount: boolean; page?: number; pageSize?: number; entityType?: string } };
};
type BookingList = Body<{
  properties?: BookingItem[];
  count?: number;
  plotcount?: number;
  unitcount?: number;
}>;

const initial = {
  myBookingdata: [] as BookingItem[],
  isListFetching: false,
  isPaginating: false,
  mybookingFail: false,
  isPaginationError: false,
  isPageFinished: false,
  page: 1,

  myUnitBookingdata: [] as BookingItem[],
  isUnitFetching: false,
  isUnitPaginating: false,
  mybookingUnitFail: false,
  isUnitPaginationError: false,
  isPageUnitFinished: false,
  pageUnit: 1,
  myBookingCount: 0,
  myBookingPlotCount: 0,
  myBookingUnitCount: 0,
};
type BookingsState = typeof initial;

declare module '#/features/developments/state/plan' {
  interface PlanDetailState extends BookingsState {
    /** Plots and units together. */
    myBookingCount: number;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    MASTERPLAN_MYBOOKINGS_REQUEST: Query;
    MASTERPLAN_MYBOOKINGS_SUCCESS: { BookingList: BookingList; page?: number };
    MASTERPLAN_MYBOOKINGS_ERROR: Problem;
    MASTERPLAN_MYUNITBOOKINGS_REQUEST: Query;
    MASTERPLAN_MYUNITBOOKINGS_SUCCESS: { BookingUnitList: BookingList; page?: number };
    MASTERPLAN_MYUNITBOOKINGS_ERROR: Problem;
  }
}

export const fetchMyBookingList = dataAction('MASTERPLAN_MYBOOKINGS_REQUEST');
export const fetchMyUnitBookingList = dataAction('MASTERPLAN_MYUNITBOOKINGS_REQUEST');

export const selectBookings = (state: AppState): BookingsState => state.muhakatatDetailReducer;

const RULES = {
  first: 1,
  ends: 'total',
  unique: ({ id }: BookingItem) => id,
  asked: ({ data }: Query) => data.param.page,
} as const;

const plots = pagedCases(
  'MASTERPLAN_MYBOOKINGS',
  {
    rows: 'myBookingdata',
    busy: 'isListFetching',
    more: 'isPaginating',
    fail: 'mybookingFail',
    moreFail: 'isPaginationError',
    ended: 'isPageFinished',
    page: 'page',
  },
  ({ BookingList: { data }, page = 1 }: { BookingList: BookingList; page?: number }) => ({
    rows: data?.properties,
    page,
    total: flags.IS_RESERVED_UNIT ? data?.plotcount : data?.count,
  }),
  RULES,
);

const units = pagedCases(
  'MASTERPLAN_MYUNITBOOKINGS',
  {
    rows: 'myUnitBookingdata',
    busy: 'isUnitFetching',
    more: 'isUnitPaginating',
    fail: 'mybookingUnitFail',
    moreFail: 'isUnitPaginationError',
    ended: 'isPageUnitFinished',
    page: 'pageUnit',
  },
  ({ BookingUnitList: { data }, page = 1 }: { BookingUnitList: BookingList; page?: number }) => ({
    rows: data?.properties,
    page,
    total: data?.unitcount,
  }),
  RULES,
);

export const bookingsReducer = slice(
  initial as PlanDetailState,
  {
    ...plots,
    ...units,
    MASTERPLAN_MYBOOKINGS_SUCCESS(payload, state) {
      const { count = 0, plotcount = 0, unitcount = 0 } = payload.BookingList.data ?? {};
      return {
        ...plots.MASTERPLAN_MYBOOKINGS_SUCCESS(payload, state),
        myBookingCount: count,
        myBookingPlotCount: plotcount,
        myBookingUnitCount: unitcount,
      };
    },
    MASTERPLAN_MYBOOKINGS_ERROR: (payload, state) => ({
      ...plots.MASTERPLAN_MYBOOKINGS_ERROR(payload, state),
      myBookingPlotCount: 0,
      myBookingUnitCount: 0,
    }),
  },
  { personal: Object.keys(initial) as (keyof BookingsState)[] },
);

const ask = (api: Api, { data: { param } }: Query, shown: readonly BookingItem[]) =>
  api.ask<BookingList>(MY_BOOKING_URL, param.onlyCount ? param : withAllShown(param, shown, 1));

export const bookingsSaga = watch({
  latest: {
    MASTERPLAN_MYBOOKINGS_REQUEST: request({
      on: 'MASTERPLAN_MYBOOKINGS_REQUEST',
      personal: true,
      send: (api, { payload }, state) => ask(api, payload, selectBookings(state).myBookingdata),
      accept: isAccepted,
      list: 'properties',
      success: (BookingList, { payload }) => ({
        type: 'MASTERPLAN_MYBOOKINGS_SUCCESS',
        payload: { BookingList, page: payload.data.param.page },
      }),
      error: 'MASTERPLAN_MYBOOKINGS_ERROR',
    }),
    MASTERPLAN_MYUNITBOOKINGS_REQUEST: request({
      on: 'MASTERPLAN_MYUNITBOOKINGS_REQUEST',
      personal: true,
      send: (api, { payload }, state) => ask(api, payload, selectBookings(state).myUnitBookingdata),
      accept: isAccepted,
      list: 'properties',
      success: (BookingUnitList, { payload }) => ({
        type: 'MASTERPLAN_MYUNITBOOKINGS_SUCCESS',
        payload: { BookingUnitList, page: payload.data.param.page },
      }),
      error: 'MASTERPLAN_MYUNITBOOKINGS_ERROR',
    }),
  },
});
