import { GET_NOTIFY_LEAD } from '#/services/endpoints/requirements';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The newest match of an agent to one of the person's requirements; empty ids when there is none. */
export type Match = {
  status: boolean;
  data?: { requirementId?: string | number; brokerId?: string | number };
};

declare module '#/state/actions' {
  interface AppActions {
    GET_NOTIFY_LEAD_REQUEST: undefined;
    GET_NOTIFY_LEAD_SUCCESS: { notifyLeadData: Match };
    GET_NOTIFY_LEAD_ERROR: { error: unknown } | undefined;
  }
  interface AppState {
    postLiteReducer: { notifyLeadData?: Match };
  }
}

export const postLiteReducer = slice(
  {} as { notifyLeadData?: Match },
  { GET_NOTIFY_LEAD_SUCCESS: ({ notifyLeadData }) => ({ notifyLeadData }) },
  { personal: ['notifyLeadData'] },
);

export const getLeadNotificationData = plainAction('GET_NOTIFY_LEAD_REQUEST');

export const auctionLiteSaga = watch({
  every: {
    GET_NOTIFY_LEAD_REQUEST: request({
      on: 'GET_NOTIFY_LEAD_REQUEST',
      headers: 'listing',
      send: api => api.get<Match>(GET_NOTIFY_LEAD),
      accept: 'both',
      success: notifyLeadData => ({ type: 'GET_NOTIFY_LEAD_SUCCESS', payload: { notifyLeadData } }),
      error: 'GET_NOTIFY_LEAD_ERROR',
      errorText: 'envelope',
      personal: true,
    }),
  },
});
