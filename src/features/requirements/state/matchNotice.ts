import { GET_NOTIFY_LEAD } from '#/services/endpoints/requirements';
import type { Headers } from '#/services/headers';
import { makeNetworkCall } from '#/services/network';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The newest match of an agent to one of the person's requirements; empty ids when there is none. */
export type Match = {
  status: boolean;
  data?: { requirementId?: string | number; brokerId?: string | number };
};

declare module '#/state/actions' {
  interface AppActions {
    GET_NOTIFY_LEAD_REQUEST: { headers: Headers };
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

export const getLeadNotificationData = ({ headers }: { headers: Headers }) =>
  ({ type: 'GET_NOTIFY_LEAD_REQUEST', payload: { headers } }) as const;

export const auctionLiteSaga = watch({
  every: {
    GET_NOTIFY_LEAD_REQUEST: request({
      on: 'GET_NOTIFY_LEAD_REQUEST',
      send: ({ payload }) =>
        makeNetworkCall<Match>({ url: GET_NOTIFY_LEAD, method: 'GET', headers: payload.headers }),
      accept: 'both',
      success: notifyLeadData => ({ type: 'GET_NOTIFY_LEAD_SUCCESS', payload: { notifyLeadData } }),
      error: 'GET_NOTIFY_LEAD_ERROR',
      errorText: 'envelope',
      personal: true,
    }),
  },
});
