import type { Id } from '#/domain/listing/listingRecord';
import {
  AGENT_CTA_URL,
  GET_PILLS_DATA_URL,
  SHARE_BROKER_RATING_URL,
} from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type Body, OWN, type Sent } from './shared';

// What a person tells about a matched broker: that they made contact, and a rating.

export type BrokerRating = {
  ratingValue: number;
  entityType: string;
  /** The requirement. */
  entityId?: Id;
  brokerId?: Id;
  reviewText: string;
  ratingAttributesIds: readonly Id[];
};
/** The reasons that a rating may give, by its number of stars. */
type Pills = Body<{ mm_requirement?: Record<string, readonly { id: Id; name?: string }[] | undefined> }>;

declare module '#/state/actions' {
  interface AppActions {
    AGENT_CTA_CLICKED_REQUEST: Sent<{ agentId?: Id; requirementId?: Id; actionType: string }>;
    SHARE_BROKER_RATING_REQUEST: Sent<BrokerRating>;
    GET_PILLS_DATA_REQUEST: undefined;
    GET_PILLS_DATA_SUCCESS: { pillsData: Pills };
    GET_PILLS_DATA_ERROR: Failure;
  }
}

declare module '#/features/banners/state/propertyBanners' {
  interface MatchMakerState {
    pillsData?: Pills;
  }
}

export const feedbackReducer = slice({} as AppState['matchMakerReducer'], {
  ...outcome('GET_PILLS_DATA', {
    data: 'pillsData',
    keep: true,
  }),
});

export const agentCtaClicked = dataAction('AGENT_CTA_CLICKED_REQUEST');
export const shareBrokerRating = dataAction('SHARE_BROKER_RATING_REQUEST');
export const getPillsData = plainAction('GET_PILLS_DATA_REQUEST');

export const selectRatingReasons = (state: AppState) =>
  state.matchMakerReducer.pillsData?.data?.mm_requirement;

export const feedbackSaga = watch({
  every: {
    AGENT_CTA_CLICKED_REQUEST: request({
      ...OWN,
      on: 'AGENT_CTA_CLICKED_REQUEST',
      headers: 'user',
      send: (api, { payload }) => api.post<Body>(AGENT_CTA_URL, payload.data.bodyData),
    }),
    SHARE_BROKER_RATING_REQUEST: request({
      ...OWN,
      on: 'SHARE_BROKER_RATING_REQUEST',
      send: (api, { payload }) => api.post<Body>(SHARE_BROKER_RATING_URL, payload.data.bodyData),
    }),
    GET_PILLS_DATA_REQUEST: request({
      on: 'GET_PILLS_DATA_REQUEST',
      send: api => api.get<Pills>(GET_PILLS_DATA_URL),
      success: pillsData => ({ type: 'GET_PILLS_DATA_SUCCESS', payload: { pillsData } }),
      error: 'GET_PILLS_DATA_ERROR',
      errorText: 'always',
    }),
  },
});
