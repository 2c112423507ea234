import type { Id } from '#/domain/listing/listingRecord';
import type { AssignedAgent } from '#/domain/requirement/records';
import { address } from '#/services/address';
import { GET_ASSIGNED_AGENTS, REQUEST_MORE_AGENTS } from '#/services/endpoints/requirements';
import { same } from '#/services/formats';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type Body, type Failure, OWN, type Sent } from './shared';

export type AgentsResponse = Body<readonly AssignedAgent[]>;

declare module '#/state/actions' {
  interface AppActions {
    GET_ASSIGNED_AGENTS_REQUEST: Sent<{ requirementId?: Id; matchType?: string }>;
    GET_ASSIGNED_AGENTS_SUCCESS: { assignedAgentReponse: AgentsResponse };
    GET_ASSIGNED_AGENTS_ERROR: Failure;
    RESET_ASSIGNED_AGENTS: undefined;
    /** The response lists the brokers that were added; none when no more fit. */
    REQUEST_MORE_AGENTS_REQUEST: Sent<{ requirementId?: Id }>;
  }
}

declare module '#/features/banners/state/matchNotice' {
  interface MatchState {
    /** The requirement whose brokers were requested last. */
    assignedAgentsOf?: Id;
    assignedAgentFail?: boolean;
    /** A failed reload keeps the same requirement's last list. */
    assignedAgentData?: AgentsResponse;
  }
}

const assigned = outcome('GET_ASSIGNED_AGENTS', {
  fail: 'assignedAgentFail',
  data: 'assignedAgentData',
  from: 'assignedAgentReponse',
  keep: true,
});

export const agentsReducer = slice(
  {} as AppState['postLiteReducer'],
  {
    ...assigned,
    GET_ASSIGNED_AGENTS_REQUEST: (payload, { assignedAgentsOf, assignedAgentData }) => {
      const { requirementId } = payload.data.bodyData;
      return {
        ...assigned.GET_ASSIGNED_AGENTS_REQUEST(payload),
        assignedAgentsOf: requirementId,
        assignedAgentData: same(assignedAgentsOf, requirementId) ? assignedAgentData : undefined,
      };
    },
    RESET_ASSIGNED_AGENTS: () => ({ assignedAgentData: undefined, assignedAgentFail: false }),
  },
  { personal: ['assignedAgentsOf', 'assignedAgentData'] },
);

export const getAssignedAgentsList = dataAction('GET_ASSIGNED_AGENTS_REQUEST');
export const resetAssignedAgentsList = plainAction('RESET_ASSIGNED_AGENTS');
export const requestMoreAgentsAction = dataAction('REQUEST_MORE_AGENTS_REQUEST');

/** The brokers of this requirement, never those of another; undefined until they have arrived. */
export const selectAgents = ({ postLiteReducer: held }: AppState, id: Id | undefined) =>
  same(held.assignedAgentsOf, id) ? held.assignedAgentData?.data : undefined;
export const selectAgentsFailed = ({ postLiteReducer: held }: AppState, id: Id | undefined) =>
  same(held.assignedAgentsOf, id) && held.assignedAgentFail === true;

export const agentsSaga = watch({
  every: {
    GET_ASSIGNED_AGENTS_REQUEST: request({
      ...OWN,
      on: 'GET_ASSIGNED_AGENTS_REQUEST',
      send: (api, { payload }) => {
        const { requirementId = '', matchType } = payload.data.bodyData;
        const path = GET_ASSIGNED_AGENTS + encodeURIComponent(requirementId);
        return api.get<AgentsResponse>(address('', path, { matchType: matchType || undefined }));
      },
      success: body => ({
        type: 'GET_ASSIGNED_AGENTS_SUCCESS',
        payload: { assignedAgentReponse: { ...body, data: Array.isArray(body.data) ? body.data : [] } },
      }),
      error: 'GET_ASSIGNED_AGENTS_ERROR',
      about: ({ payload }) => String(payload.data.bodyData.requirementId),
    }),
    REQUEST_MORE_AGENTS_REQUEST: request({
      ...OWN,
      on: 'REQUEST_MORE_AGENTS_REQUEST',
      send: (api, { payload }) => api.post<AgentsResponse>(REQUEST_MORE_AGENTS, payload.data.bodyData),
    }),
  },
});
