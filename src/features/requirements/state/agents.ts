import type { Id } from '#/domain/listing/listingRecord';
import type { AssignedAgent } from '#/domain/requirement/records';
import { address } from '#/services/address';
import { GET_ASSIGNED_AGENTS, REQUEST_MORE_AGENTS } from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type Body, OWN, type Sent } from './shared';

type AgentsResponse = Body<readonly AssignedAgent[]>;

declare module '#/state/actions' {
  interface AppActions {
    GET_ASSIGNED_AGENTS_REQUEST: Sent<{ requirementId?: Id; matchType?: string }>;
    GET_ASSIGNED_AGENTS_SUCCESS: { assignedAgentReponse: AgentsResponse };
    GET_ASSIGNED_AGENTS_ERROR: Failure;
    /** The response may list the brokers that were added. */
    REQUEST_MORE_AGENTS_REQUEST: Sent<{ requirementId?: Id }>;
  }
  interface AppAnswers {
    GET_ASSIGNED_AGENTS_REQUEST: AgentsResponse;
    REQUEST_MORE_AGENTS_REQUEST: AgentsResponse;
  }
}

declare module '#/features/banners/state/matchNotice' {
  interface MatchState {
    assignedAgentFail?: boolean;
    /** The open requirement's brokers; a failed reload keeps the last list. */
    assignedAgentData?: AgentsResponse;
  }
}

export const agentsReducer = slice(
  {} as AppState['postLiteReducer'],
  outcome('GET_ASSIGNED_AGENTS', {
    fail: 'assignedAgentFail',
    data: 'assignedAgentData',
    from: 'assignedAgentReponse',
    keep: true,
  }),
  { personal: ['assignedAgentData'], perSubject: ['assignedAgentFail', 'assignedAgentData'] },
);

export const getAssignedAgentsList = dataAction('GET_ASSIGNED_AGENTS_REQUEST');
export const requestMoreAgentsAction = dataAction('REQUEST_MORE_AGENTS_REQUEST');

/** The open requirement's brokers; undefined until they have arrived. */
export const selectAgents = (state: AppState) => state.postLiteReducer.assignedAgentData?.data;
export const selectAgentsFailed = (state: AppState) => state.postLiteReducer.assignedAgentFail === true;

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
      success(body) {
        const agents = Array.isArray(body.data) ? body.data : [];
        // A company may have no person of its own: whom to call, rate or choose needs a name.
        const data = agents.map(agent => ({ ...agent, name: agent.name || agent.companyName }));
        return { type: 'GET_ASSIGNED_AGENTS_SUCCESS', payload: { assignedAgentReponse: { ...body, data } } };
      },
      error: 'GET_ASSIGNED_AGENTS_ERROR',
      perSubject: true,
    }),
    REQUEST_MORE_AGENTS_REQUEST: request({
      ...OWN,
      on: 'REQUEST_MORE_AGENTS_REQUEST',
      send: (api, { payload }) => api.post<AgentsResponse>(REQUEST_MORE_AGENTS, payload.data.bodyData),
    }),
  },
});
