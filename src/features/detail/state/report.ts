import type { Id } from '#/domain/listing/listingRecord';
import { REPORT_LIST_URL, REPORT_SUBMIT_URL } from '#/services/endpoints/detail';
import { dataAction, plainAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

export type ReportChoice = { id?: Id; name?: string };
export type ReportChoices = { reportReasons: readonly ReportChoice[]; userTypes: readonly ReportChoice[] };
export type ReportResponse = { status?: boolean; message?: unknown };

export type Report = {
  firstName: string;
  /** The country code, a hyphen and the number. */
  phone: string;
  email: string;
  reasons: readonly Id[];
  userTypeId?: Id;
  comments: string;
};

declare module '#/state/actions' {
  interface AppActions {
    REPORT_LIST_REQUEST: undefined;
    REPORT_LIST_SUCCESS: { reportListInfo: ReportChoices };
    REPORT_LIST_ERROR: { error: unknown } | undefined;
    REPORT_SUBMIT_REQUEST: { data: { param: Report & { propertyId: Id } } };
  }
  interface AppAnswers {
    REPORT_SUBMIT_REQUEST: ReportResponse;
  }
  interface AppState {
    reportListReducer: ListingReportState;
  }
}

type ListingReportState = { reportListFail?: boolean; reportListInfo: ReportChoices | null };

export const reportListReducer = slice(
  { reportListInfo: null } as ListingReportState,
  outcome('REPORT_LIST', { fail: 'reportListFail', data: 'reportListInfo', keep: true }),
);

export const hasChoices = ({ status, data: body }: ApiResponse<{ data: ReportChoices }>) =>
  status === 200 && [body?.data?.reportReasons, body?.data?.userTypes].every(Array.isArray);

export const reportList = plainAction('REPORT_LIST_REQUEST');
export const reportSubmit = dataAction('REPORT_SUBMIT_REQUEST');

export const reportSaga = watch({
  every: {
    REPORT_LIST_REQUEST: request({
      on: 'REPORT_LIST_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data: ReportChoices }>(REPORT_LIST_URL),
      accept: hasChoices,
      success: ({ data }) => ({ type: 'REPORT_LIST_SUCCESS', payload: { reportListInfo: data } }),
      error: 'REPORT_LIST_ERROR',
    }),
    REPORT_SUBMIT_REQUEST: request({
      on: 'REPORT_SUBMIT_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => api.post<ReportResponse>(REPORT_SUBMIT_URL, payload.data.param),
    }),
  },
});
