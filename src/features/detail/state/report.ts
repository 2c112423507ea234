import type { Id } from '#/domain/listing/listingRecord';
import { REPORT_LIST_URL, REPORT_SUBMIT_URL } from '#/services/endpoints/detail';
import { dataAction, plainAction } from '#/state/actions';
import type { ApiResponse } from '#/state/api';
import { request, watch } from '#/state/request';
import { marks, slice } from '#/state/slice';

export type ReportChoice = { id: Id; name?: string };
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
    REPORT_SUBMIT_SUCCESS: { reportSubmitInfo: ReportResponse };
    REPORT_SUBMIT_ERROR: { error: unknown } | undefined;
    RESET_REPORT: undefined;
  }
  interface AppState {
    reportListReducer: ListingReportState;
  }
}

export type ReportState = {
  isFetching: boolean;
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

type ListingReportState = ReportState & { reportListInfo: ReportChoices | null };

type Changes = Partial<ReportState>;
const list = marks({
  busy: 'isFetching',
  ok: 'reportListSuccess',
  fail: 'reportListFail',
  error: 'reportListErrorData',
});
const submit = marks({
  busy: 'isFetching',
  ok: 'reportSubmitSuccess',
  fail: 'reportSubmitFail',
  error: 'reportSubmitError',
});

/** What the reports of listings and of projects do alike. */
export const reportCases = {
  listRequested: (): Changes => list.request(),
  listed: (): Changes => list.success(),
  listFailed: (payload?: { error: unknown }): Changes => list.error(payload),
  submitting: (): Changes => ({ ...submit.request(), isCheckFlag: false }),
  submitted: ({ reportSubmitInfo }: { reportSubmitInfo: ReportResponse }): Changes => ({
    ...submit.success(),
    reportSubmitInfo,
    isCheckFlag: reportSubmitInfo.status,
  }),
  submitFailed: (payload?: { error: unknown }): Changes => ({ ...submit.error(payload), isCheckFlag: false }),
  reset: (): Changes => ({
    ...submit.request(),
    isFetching: false,
    reportListErrorData: null,
    reportSubmitInfo: null,
    isCheckFlag: false,
  }),
};

export const reportListReducer = slice(
  { isFetching: false, reportListInfo: null, reportSubmitInfo: null } as ListingReportState,
  {
    REPORT_LIST_REQUEST: reportCases.listRequested,
    REPORT_LIST_SUCCESS: ({ reportListInfo }) => ({ ...reportCases.listed(), reportListInfo }),
    REPORT_LIST_ERROR: reportCases.listFailed,
    REPORT_SUBMIT_REQUEST: reportCases.submitting,
    REPORT_SUBMIT_SUCCESS: reportCases.submitted,
    REPORT_SUBMIT_ERROR: reportCases.submitFailed,
    RESET_REPORT: reportCases.reset,
  },
);

export const hasChoices = ({ status, data: body }: ApiResponse<{ data: ReportChoices }>) =>
  status === 200 && [body?.data?.reportReasons, body?.data?.userTypes].every(Array.isArray);

export const reportList = plainAction('REPORT_LIST_REQUEST');
export const reportSubmit = dataAction('REPORT_SUBMIT_REQUEST');
export const resetReportData = plainAction('RESET_REPORT');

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
      success: body => ({ type: 'REPORT_SUBMIT_SUCCESS', payload: { reportSubmitInfo: body ?? {} } }),
      error: 'REPORT_SUBMIT_ERROR',
    }),
  },
});
