import type { Id } from '#/domain/listing/listingRecord';
import type { RequirementRecord } from '#/domain/requirement/records';
import {
  CLOSE_REQUIREMENTS,
  DEACTIVATE_REQ_API,
  GET_REQUIREMENT_LITE,
} from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { pagedCases, withAllShown } from '#/state/pages';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import {
  type Body,
  OWN,
  type RequirementQuery,
  type RequirementResponse,
  requirementAddress,
  type Sent,
} from './shared';

// The person's requirements: their list, one of them, and ending one.

type Listed = { requirement?: readonly RequirementRecord[] };
type PageQuery = { data: { pageNo: number; pageSize: number } };
type Page = { myRequirementReponse?: Listed; page: number };

declare module '#/state/actions' {
  interface AppActions {
    GET_MY_REQUIREMENTS_REQUEST: PageQuery;
    GET_MY_REQUIREMENTS_SUCCESS: Page;
    GET_MY_REQUIREMENTS_ERROR: Failure;
    CLEAR_ALL_REQUIREMENT_SUCCESS: undefined;
    GET_SPECIFIC_REQUIREMENT_REQUEST: Sent<RequirementQuery>;
    GET_SPECIFIC_REQUIREMENT_SUCCESS: { specificRequestReponse: RequirementResponse };
    GET_SPECIFIC_REQUIREMENT_ERROR: Failure;
    CLOSE_REQUIREMENTS_REQUEST: Sent<{ requirementId: Id }>;
    CLOSE_REQUIREMENTS_SUCCESS: { closeRequestReponse: Body; requirementId: Id };
    /** Ends the active requirement without a new one, whose post would replace it by itself. */
    DEACTIVATE_REQ_REQUEST: undefined;
    DEACTIVATE_REQ_SUCCESS: { deactivateReqData: Body };
  }
  interface AppAnswers {
    GET_SPECIFIC_REQUIREMENT_REQUEST: RequirementResponse;
  }
}

declare module '#/features/banners/state/matchNotice' {
  interface MatchState {
    myRequirementsData: readonly RequirementRecord[];
    isListFetching?: boolean;
    myRequirementsFail?: boolean;
    page?: number;
    isPaginating?: boolean;
    isPageFinished?: boolean;
    specificRequirementResponse?: RequirementResponse;
  }
}

const pages = pagedCases(
  'GET_MY_REQUIREMENTS',
  {
    rows: 'myRequirementsData',
    busy: 'isListFetching',
    fail: 'myRequirementsFail',
    ended: 'isPageFinished',
    more: 'isPaginating',
    moreFail: 'myRequirementsFail',
    page: 'page',
  },
  ({ myRequirementReponse, page }: Page) => ({ rows: myRequirementReponse?.requirement, page }),
  { first: 1, asked: ({ data }: PageQuery) => data.pageNo },
);

const NO_LIST = {
  myRequirementsData: [] as readonly RequirementRecord[],
  isListFetching: false,
  myRequirementsFail: false,
};

export const ownReducer = slice(
  NO_LIST as AppState['postLiteReducer'],
  {
    ...pages,
    CLEAR_ALL_REQUIREMENT_SUCCESS: () => NO_LIST,
    ...outcome('GET_SPECIFIC_REQUIREMENT', {
      data: 'specificRequirementResponse',
      from: 'specificRequestReponse',
      keep: true,
    }),
  },
  {
    personal: [
      'myRequirementsData',
      'isListFetching',
      'isPaginating',
      'isPageFinished',
      'page',
      'specificRequirementResponse',
    ],
    perSubject: ['specificRequirementResponse'],
  },
);

export const getAllRequirements = dataAction('GET_MY_REQUIREMENTS_REQUEST');
export const clearAllRequirements = plainAction('CLEAR_ALL_REQUIREMENT_SUCCESS');
export const getSpecificRequirmentAction = dataAction('GET_SPECIFIC_REQUIREMENT_REQUEST');
export const closeRequestAction = dataAction('CLOSE_REQUIREMENTS_REQUEST');
export const deactivateRequirement = plainAction('DEACTIVATE_REQ_REQUEST');

/** The list with its paging flags. */
export const selectRequirements = (state: AppState) => state.postLiteReducer;

/** The requirement that is open. */
export const selectRequirement = (state: AppState) =>
  state.postLiteReducer.specificRequirementResponse?.data?.requirement?.[0];

export const ownSaga = watch({
  every: {
    GET_MY_REQUIREMENTS_REQUEST: request({
      ...OWN,
      on: 'GET_MY_REQUIREMENTS_REQUEST',
      headers: 'user',
      send(api, { payload: { data } }, state) {
        const query = { page: data.pageNo, pageSize: data.pageSize };
        const { page, pageSize } = withAllShown(query, selectRequirements(state).myRequirementsData, 1);
        const headers = { pageno: String(page), size: String(pageSize) };
        return api.get<Body<Listed>>(GET_REQUIREMENT_LITE, { headers });
      },
      list: 'requirement',
      success: ({ data }, { payload }) => ({
        type: 'GET_MY_REQUIREMENTS_SUCCESS',
        payload: { myRequirementReponse: data, page: payload.data.pageNo },
      }),
      error: 'GET_MY_REQUIREMENTS_ERROR',
      // A later page that arrives after the list has started again would leave a gap in it.
      about: ({ payload }) => payload.data.pageNo,
    }),
    GET_SPECIFIC_REQUIREMENT_REQUEST: request({
      ...OWN,
      on: 'GET_SPECIFIC_REQUIREMENT_REQUEST',
      send: (api, { payload }) => api.get<RequirementResponse>(requirementAddress(payload.data.bodyData)),
      list: 'requirement',
      success: specificRequestReponse => ({
        type: 'GET_SPECIFIC_REQUIREMENT_SUCCESS',
        payload: { specificRequestReponse },
      }),
      error: 'GET_SPECIFIC_REQUIREMENT_ERROR',
      perSubject: true,
    }),
    CLOSE_REQUIREMENTS_REQUEST: request({
      ...OWN,
      on: 'CLOSE_REQUIREMENTS_REQUEST',
      send: (api, { payload }) => api.post<Body>(CLOSE_REQUIREMENTS, payload.data.bodyData),
      success: (closeRequestReponse, { payload }) => ({
        type: 'CLOSE_REQUIREMENTS_SUCCESS',
        payload: { closeRequestReponse, requirementId: payload.data.bodyData.requirementId },
      }),
    }),
    DEACTIVATE_REQ_REQUEST: request({
      on: 'DEACTIVATE_REQ_REQUEST',
      send: api => api.post<Body>(DEACTIVATE_REQ_API),
      success: deactivateReqData => ({ type: 'DEACTIVATE_REQ_SUCCESS', payload: { deactivateReqData } }),
      errorText: 'always',
      personal: true,
    }),
  },
});
