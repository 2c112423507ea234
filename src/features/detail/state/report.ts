import type { Id } from '#/domain/listing/listingRecord';
import { REPORT_LIST_URL, REPORT_SUBMIT_URL } from '#/services/endpoints/detail';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { marks, outcome, slice } from '#/state/slice';

export type ReportChoice = { id: Id; name?: string };
type ReportChoices = { reportReasons: readonly ReportChoice[]; userTypes: readonly ReportChoice[] };
export type ReportResponse = { status?: boolean; message?: unknown };

export type Report = {
  firstName: string;
  /** The country code, a hyphen and the number. */
  phone: string;
  email: string;
  reasons: readonly Id[];
  userTypeId?: Id;
  comments: string;
  propertyId: Id;
};

declare module '#/state/actions' {
  interface AppActions {
    REPORT_LIST_REQUEST: undefined;
    REPORT_LIST_SUCCESS: { reportListInfo: ReportChoices };
    REPORT_LIST_ERROR: { error: unknown } | undefined;
    REPORT_SUBMIT_REQUEST: { data: { param: Report } };
    REPORT_SUBMIT_SUCCESS: { reportSubmitInfo: ReportResponse };
    REPORT_SUBMIT_ERROR: { error: unknown } | undefined;
    RESET_REPORT: undefined;
  }
  interface AppState {
    reportListReducer: ReportState;
  }
}

type ReportState = {
  isFetching: boolean;
  reportListInfo: ReportChoices | null;
  reportListSuccess?: boolean;
  reportListFail?: boolean;
  reportListErrorData?: unknown;
  reportSubmitInfo: ReportResponse | null;
  reportSubmitSuccess?: boolean;
  reportSubmitFail?: boolean;
  reportSubmitError?: unknown;
  /** The server accepted the last report; status 200 alone may carry a refusal. */
  isCheckFlag?: boolean;
};

const submit = marks({
  busy: 'isFetching',
  ok: 'reportSubmitSuccess',
  fail: 'reportSubmitFail',
  error: 'reportSubmitError',
});

export const reportListReducer = slice(
  { isFetching: false, reportListInfo: null, reportSubmitInfo: null } as ReportState,
  {
    ...outcome('REPORT_LIST', {
      busy: 'isFetching',
      ok: 'reportListSuccess',
      fail: 'reportListFail',
      error: 'reportListErrorData',
      data: 'reportListInfo',
      keep: true,
    }),
    REPORT_SUBMIT_REQUEST: () => ({ ...submit.request(), isCheckFlag: false }),
    REPORT_SUBMIT_SUCCESS: ({ reportSubmitInfo }) => ({
      ...submit.success(),
      reportSubmitInfo,
      isCheckFlag: reportSubmitInfo.status,
    }),
    REPORT_SUBMIT_ERROR: payload => ({ ...submit.error(payload), isCheckFlag: false }),
    RESET_REPORT: () => ({
      ...submit.request(),
      isFetching: false,
      reportListErrorData: null,
      reportSubmitInfo: null,
      isCheckFlag: false,
    }),
  },
);

export const reportList = plainAction('REPORT_LIST_REQUEST');
export const reportSubmit = dataAction('REPORT_SUBMIT_REQUEST');
export const resetReportData = plainAction('RESET_REPORT');

export const reportSaga = watch({
  every: {
    REPORT_LIST_REQUEST: request({
      on: 'REPORT_LIST_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data: ReportChoices }>(REPORT_LIST_URL),
      accept: ({ status, data: body }) =>
        status === 200 && [body?.data?.reportReasons, body?.data?.userTypes].every(Array.isArray),
      success: ({ data }) => ({ type: 'REPORT_LIST_SUCCESS', payload: { reportListInfo: data } }),
      error: 'REPORT_LIST_ERROR',
    }),
    REPORT_SUBMIT_REQUEST: request({
      on: 'REPORT_SUBMIT_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => api.post<ReportResponse>(REPORT_SUBMIT_URL, payload.data.param),
      success: body => ({ type: 'REPORT_SUBMIT_SUCCESS', payload: { reportSubmitInfo: body ?? {} } }),
      error: 'REPORT_SUBMIT_ERROR',
    }),
  },
});
