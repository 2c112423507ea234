import { failureText } from '#/components/notices/outcomes';
import { SnackBar } from '#/components/notices/SnackBar';
import type { Id } from '#/domain/listing/listingRecord';
import { PROPERTY_SCHEDULE_URL } from '#/services/endpoints/leads';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

type ViewingBody = {
  Name: string;
  Email: string;
  Country_Code: string;
  Phone: string;
  /** The listing's reference number, not its id. */
  Property_Id: Id;
  propIdentityType?: Id;
  /** The user wants to receive offers. */
  Communication: boolean;
  Time_Stamp?: string;
  Source: string;
};
export type ViewingResponse = { status?: boolean; message?: unknown };

type ViewingState = {
  isFetching: boolean;
  propertyScheduleSuccess?: boolean;
  propertyScheduleFail?: boolean;
  propertyScheduleError?: unknown;
  propertyScheduleInfo: ViewingResponse | null;
  /** The body's own `status`: a response with status 200 may still be a refusal. */
  isCheckFlag?: boolean;
};

declare module '#/state/actions' {
  interface AppActions {
    PROPERTY_SCHEDULE_REQUEST: { data: { param: ViewingBody } };
    PROPERTY_SCHEDULE_SUCCESS: { propertyScheduleInfo: ViewingResponse };
    PROPERTY_SCHEDULE_ERROR: { error: unknown } | undefined;
    PROPERTY_SCHEDULE_RESET: undefined;
  }
  interface AppState {
    propertyScheduleReducer: ViewingState;
  }
}

const initial: ViewingState = { isFetching: false, propertyScheduleInfo: null };
const cases = outcome('PROPERTY_SCHEDULE', {
  busy: 'isFetching',
  ok: 'propertyScheduleSuccess',
  fail: 'propertyScheduleFail',
  error: 'propertyScheduleError',
  data: 'propertyScheduleInfo',
  keep: true,
});

export const propertyScheduleReducer = slice(initial, {
  PROPERTY_SCHEDULE_REQUEST: payload => ({ ...cases.PROPERTY_SCHEDULE_REQUEST(payload), isCheckFlag: false }),
  PROPERTY_SCHEDULE_SUCCESS: payload => ({
    ...cases.PROPERTY_SCHEDULE_SUCCESS(payload),
    isCheckFlag: payload.propertyScheduleInfo.status === true,
  }),
  PROPERTY_SCHEDULE_ERROR: payload => ({ ...cases.PROPERTY_SCHEDULE_ERROR(payload), isCheckFlag: false }),
  PROPERTY_SCHEDULE_RESET: () => initial,
});

export const propertySchedule = dataAction('PROPERTY_SCHEDULE_REQUEST');
export const propertyScheduleReset = plainAction('PROPERTY_SCHEDULE_RESET');

/** Shows the server's message, or the general text when there is none. */
export const showRefusal = (message?: unknown) => SnackBar(failureText(message), 4, '', true);

export const schedulePropertySaga = watch({
  every: {
    PROPERTY_SCHEDULE_REQUEST: request({
      on: 'PROPERTY_SCHEDULE_REQUEST',
      headers: 'plain',
      send: (api, { payload }) =>
        api.post<ViewingResponse | undefined>(PROPERTY_SCHEDULE_URL, payload.data.param),
      success: body => ({ type: 'PROPERTY_SCHEDULE_SUCCESS', payload: { propertyScheduleInfo: body ?? {} } }),
      error: 'PROPERTY_SCHEDULE_ERROR',
      refused: showRefusal,
    }),
  },
});
