import type { Id } from '#/domain/listing/listingRecord';
import { COMPOUND_REPORT_PROJECT_URL, COMPOUND_REPORT_REASON_URL } from '#/services/endpoints/projects';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { hasChoices, type Report, type ReportChoices, type ReportResponse } from './report';

declare module '#/state/actions' {
  interface AppActions {
    REPORT_COMPOUND_LIST_REQUEST: undefined;
    REPORT_COMPOUND_LIST_SUCCESS: { reportReasonListInfo: ReportChoices };
    REPORT_COMPOUND_LIST_ERROR: { error: unknown } | undefined;
    REPORT_COMPOUND_SUBMIT_REQUEST: { data: { param: Report & { projectId: Id } } };
  }
  interface AppAnswers {
    REPORT_COMPOUND_SUBMIT_REQUEST: ReportResponse;
  }
  interface AppState {
    compoundReportListReducer: ProjectReportState;
  }
}

type ProjectReportState = { reportListFail?: boolean; reportReasonListInfo?: ReportChoices };

export const compoundReportListReducer = slice(
  {} as ProjectReportState,
  outcome('REPORT_COMPOUND_LIST', { fail: 'reportListFail', data: 'reportReasonListInfo', keep: true }),
);

export const projectReportList = plainAction('REPORT_COMPOUND_LIST_REQUEST');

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
    }),
  },
});
