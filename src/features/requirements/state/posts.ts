import type { Id } from '#/domain/listing/listingRecord';
import type { RequirementDraft } from '#/domain/requirement/records';
import {
  ABANDON_FORM_DATA_API,
  POST_ABANDON_FORM_DATA_API,
  POST_REQUIREMENT_LITE,
} from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type Body, type Linked, OWN, type Sent, withSource } from './shared';

// What the requirement form sends: the requirement, and its draft.

export type PostResponse = Body<{ requirementId?: Id }>;
type DraftResponse = Linked<RequirementDraft>;

declare module '#/state/actions' {
  interface AppActions {
    POST_REQUIREMENT_REQUEST: Sent<object>;
    POST_REQUIREMENT_SUCCESS: { postRequirementReponse: PostResponse };
    POST_REQUIREMENT_ERROR: Failure;
    GET_ABANDON_FORM_DATA_REQUEST: Sent<{ draftId: Id; loggedInUser?: boolean; source?: string }>;
    GET_ABANDON_FORM_DATA_SUCCESS: { abandonedFormData: DraftResponse };
    GET_ABANDON_FORM_DATA_ERROR: Failure;
    POST_ABANDON_FORM_DATA_REQUEST: Sent<object>;
    RESET_ABANDON_FORM_DATA: undefined;
  }
  interface AppAnswers {
    POST_REQUIREMENT_REQUEST: PostResponse;
    GET_ABANDON_FORM_DATA_REQUEST: DraftResponse;
  }
}

declare module '#/features/banners/state/matchNotice' {
  interface MatchState {
    shareRequirementResponse?: PostResponse | null;
    abandonedFormData?: DraftResponse | null;
  }
}

export const postsReducer = slice(
  {} as AppState['postLiteReducer'],
  {
    ...outcome('POST_REQUIREMENT', {
      data: 'shareRequirementResponse',
      from: 'postRequirementReponse',
    }),
    ...outcome('GET_ABANDON_FORM_DATA', { data: 'abandonedFormData' }),
    RESET_ABANDON_FORM_DATA: () => ({ abandonedFormData: undefined }),
  },
  { personal: ['shareRequirementResponse', 'abandonedFormData'] },
);

export const postShareRequirement = dataAction('POST_REQUIREMENT_REQUEST');
export const getAbandonedFormData = dataAction('GET_ABANDON_FORM_DATA_REQUEST');
export const postAbandonedFormData = dataAction('POST_ABANDON_FORM_DATA_REQUEST');
export const resetAbandonedFormData = plainAction('RESET_ABANDON_FORM_DATA');

export const selectPosted = (state: AppState) => state.postLiteReducer.shareRequirementResponse;
export const selectRequirementDraft = (state: AppState) =>
  state.postLiteReducer.abandonedFormData?.data?.requirement?.[0];

export const postsSaga = watch({
  every: {
    POST_REQUIREMENT_REQUEST: request({
      ...OWN,
      on: 'POST_REQUIREMENT_REQUEST',
      send: (api, { payload }) => api.post<PostResponse>(POST_REQUIREMENT_LITE, payload.data.bodyData),
      success: postRequirementReponse => ({
        type: 'POST_REQUIREMENT_SUCCESS',
        payload: { postRequirementReponse },
      }),
      error: 'POST_REQUIREMENT_ERROR',
    }),
    GET_ABANDON_FORM_DATA_REQUEST: request({
      on: 'GET_ABANDON_FORM_DATA_REQUEST',
      headers: 'plain',
      send: (api, { payload }) => {
        const { draftId, loggedInUser, source } = payload.data.bodyData;
        return api.get<DraftResponse>(withSource(ABANDON_FORM_DATA_API, draftId, loggedInUser, source));
      },
      list: 'requirement',
      success: abandonedFormData => ({
        type: 'GET_ABANDON_FORM_DATA_SUCCESS',
        payload: { abandonedFormData },
      }),
      error: 'GET_ABANDON_FORM_DATA_ERROR',
      errorText: 'always',
      about: ({ payload }) => String(payload.data.bodyData.draftId),
      // A form waits for its draft also when a link asks for another.
      lane: ({ payload }) => payload.data.bodyData.draftId,
    }),
    POST_ABANDON_FORM_DATA_REQUEST: request({
      ...OWN,
      on: 'POST_ABANDON_FORM_DATA_REQUEST',
      send: (api, { payload }) => api.post<Body>(POST_ABANDON_FORM_DATA_API, payload.data.bodyData),
    }),
  },
});
