import { failureText } from '#/components/notices/outcomes';
import { SnackBar } from '#/components/notices/SnackBar';
import type { Id } from '#/domain/listing/listingRecord';
import { PROPERTY_SCHEDULE_URL } from '#/services/endpoints/leads';
import { dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';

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
type ViewingResponse = { status?: boolean; message?: unknown };

declare module '#/state/actions' {
  interface AppActions {
    PROPERTY_SCHEDULE_REQUEST: { data: { param: ViewingBody } };
  }
  interface AppAnswers {
    PROPERTY_SCHEDULE_REQUEST: ViewingResponse;
  }
}

export const propertySchedule = dataAction('PROPERTY_SCHEDULE_REQUEST');

/** Shows the server's message, or the general text when there is none. */
export const showRefusal = (message?: unknown) => SnackBar(failureText(message), 4, '', true);

export const schedulePropertySaga = watch({
  every: {
    PROPERTY_SCHEDULE_REQUEST: request({
      on: 'PROPERTY_SCHEDULE_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => api.post<ViewingResponse>(PROPERTY_SCHEDULE_URL, payload.data.param),
    }),
  },
});
