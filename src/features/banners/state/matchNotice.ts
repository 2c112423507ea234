import { GET_NOTIFY_LEAD } from '#/services/endpoints/requirements';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The newest match of an agent to one of the person's requirements; empty ids when there is none. */
export type Match = {
  status: boolean;
  data?: { requirementId?: string | number; brokerId?: string | number };
};

/** Requirements keep their fields in this slice too: `features/requirements/state`. */
export interface MatchState {
  notifyLeadData?: Match;
  /** The person has used the way to a requirement, so its hint is not offered. */
  matchmakerClickStatus: boolean;
  /** How often the hint has shown, and whether it may show in this run. */
  toolTipData: { toolTipCount: number; showOneTime: boolean };
}

declare module '#/state/actions' {
  interface AppActions {
    GET_NOTIFY_LEAD_REQUEST: undefined;
    GET_NOTIFY_LEAD_SUCCESS: { notifyLeadData: Match };
    TRACK_MATCHMAKER_CLICK: { data: { matchmakerClickStatus: boolean } };
    /** A language switch: the last hint does not count, unless the hints are used up. */
    GIVE_BACK_MATCHMAKER_TOOLTIP: undefined;
    TRACK_MATCHMAKER_TOOLTIP: { data: MatchState['toolTipData'] };
  }
  interface AppState {
    postLiteReducer: MatchState;
  }
}

const MOST_HINTS = 3;

export const postLiteReducer = slice(
  { matchmakerClickStatus: false, toolTipData: { toolTipCount: 0, showOneTime: true } } as MatchState,
  {
    GET_NOTIFY_LEAD_SUCCESS: ({ notifyLeadData }) => ({ notifyLeadData }),
    TRACK_MATCHMAKER_CLICK: ({ data }) => ({ matchmakerClickStatus: data.matchmakerClickStatus }),
    TRACK_MATCHMAKER_TOOLTIP: ({ data }) => ({ toolTipData: data }),
    GIVE_BACK_MATCHMAKER_TOOLTIP: (_, { toolTipData: { toolTipCount: count, showOneTime } }) => ({
      toolTipData: { showOneTime, toolTipCount: count > 0 && count < MOST_HINTS ? count - 1 : count },
    }),
  },
  { personal: ['notifyLeadData'] },
);

export const selectMatch = (state: AppState) => state.postLiteReducer.notifyLeadData;
export function selectIsHintWanted({ postLiteReducer }: AppState) {
  const { matchmakerClickStatus, toolTipData, notifyLeadData } = postLiteReducer;
  const hasNoRequirement = notifyLeadData !== undefined && !notifyLeadData.data?.requirementId;
  return (
    hasNoRequirement &&
    !matchmakerClickStatus &&
    toolTipData.showOneTime &&
    toolTipData.toolTipCount < MOST_HINTS
  );
}

export const trackMatchmakerClick = dataAction('TRACK_MATCHMAKER_CLICK');
export const trackMatchmakerTooltip = dataAction('TRACK_MATCHMAKER_TOOLTIP');
export const giveBackHint = plainAction('GIVE_BACK_MATCHMAKER_TOOLTIP');
export const getLeadNotificationData = plainAction('GET_NOTIFY_LEAD_REQUEST');

export const auctionLiteSaga = watch({
  // A page has several info buttons, and each asks.
  shared: {
    GET_NOTIFY_LEAD_REQUEST: request({
      on: 'GET_NOTIFY_LEAD_REQUEST',
      headers: 'listing',
      send: api => api.get<Match>(GET_NOTIFY_LEAD, { once: true }),
      accept: 'both',
      success: notifyLeadData => ({ type: 'GET_NOTIFY_LEAD_SUCCESS', payload: { notifyLeadData } }),
      personal: true,
    }),
  },
});
