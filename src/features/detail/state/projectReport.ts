import type { Id } from '#/domain/listing/listingRecord';
import { COMPOUND_REPORT_PROJECT_URL, COMPOUND_REPORT_REASON_URL } from '#/services/endpoints/projects';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';
import {
  hasChoices,
  type Report,
  type ReportChoices,
  type ReportResponse,
  type ReportState,
  reportCases,
} from './report';

declare module '#/state/actions' {
  interface AppActions {
    REPORT_COMPOUND_LIST_REQUEST: undefined;
    REPORT_COMPOUND_LIST_SUCCESS: { reportReasonListInfo: ReportChoices };
    REPORT_COMPOUND_LIST_ERROR: { error: unknown } | undefined;
    REPORT_COMPOUND_SUBMIT_REQUEST: { data: { param: Report & { projectId: Id } } };
    REPORT_COMPOUND_SUBMIT_SUCCESS: { reportSubmitInfo: ReportResponse };
    REPORT_COMPOUND_SUBMIT_ERROR: { error: unknown } | undefined;
    RESET_COMPOUND_REPORT: undefined;
  }
  interface AppState {
    compoundReportListReducer: ProjectReportState;
  }
}

type ProjectReportState = ReportState & { reportReasonListInfo?: ReportChoices };

export const compoundReportListReducer = slice(
  { isFetching: false, reportSubmitInfo: null } as ProjectReportState,
  {
    REPORT_COMPOUND_LIST_REQUEST: reportCases.listRequested,
    REPORT_COMPOUND_LIST_SUCCESS: ({ reportReasonListInfo }) => ({
      ...reportCases.listed(),
      reportReasonListInfo,
    }),
    REPORT_COMPOUND_LIST_ERROR: reportCases.listFailed,
    REPORT_COMPOUND_SUBMIT_REQUEST: reportCases.submitting,
    REPORT_COMPOUND_SUBMIT_SUCCESS: reportCases.submitted,
    REPORT_COMPOUND_SUBMIT_ERROR: payload => ({
      ...reportCases.submitFailed(),
      reportListErrorData: payload?.error,
    }),
    RESET_COMPOUND_REPORT: reportCases.reset,
  },
);

export const projectReportList = plainAction('REPORT_COMPOUND_LIST_REQUEST');
export const resetProjectReport = plainAction('RESET_COMPOUND_REPORT');

export const compoundReportSaga = watch({
  every: {
    REPORT_COMPOUND_LIST_REQUEST: request({
      on: 'REPORT_COMPOUND_LIST_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data: ReportChoices }>(COMPOUND_REPORT_REASON_URL),
      accept: hasChoices,
      success: ({ data }) => ({
        type: 'REPORT_COMPOUND_LIST_SUCCESS',
        payload: { reportReasonListInfo: data },
      }),
      error: 'REPORT_COMPOUND_LIST_ERROR',
    }),
    REPORT_COMPOUND_SUBMIT_REQUEST: request({
      on: 'REPORT_COMPOUND_SUBMIT_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => api.post<ReportResponse>(COMPOUND_REPORT_PROJECT_URL, payload.data.param),
      success: body => ({
        type: 'REPORT_COMPOUND_SUBMIT_SUCCESS',
        payload: { reportSubmitInfo: body ?? {} },
      }),
      error: 'REPORT_COMPOUND_SUBMIT_ERROR',
    }),
  },
});
