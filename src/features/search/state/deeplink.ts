import type { LinkRecord } from '#/domain/links/record';
import { RESOLVE_DEEPLINK_URL } from '#/services/endpoints/shell';
import { dataAction, plainAction } from '#/state/actions';
import type { Api } from '#/state/api';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The back end's reading of a link; one that leads nowhere has no `data`. */
export type DeepLinkData = { status?: boolean; data?: LinkRecord };

type Question = { url: string; onSuccess: (link: DeepLinkData) => void };

export type ResolvedLink = { deepLinkData: DeepLinkData; deepLinkUrlData: string };

declare module '#/services/bus' {
  interface BusEvents {
    /** A screen has resolved a link by itself; it is routed like one from outside. */
    LINK_RESOLVED: ResolvedLink;
  }
}

declare module '#/state/actions' {
  interface AppActions {
    RESOLVE_DEEPLINK_REQUEST: { data: Question };
    RESOLVE_DEEPLINK_SUCCESS: { deepLinkData: DeepLinkData };
    /** Whoever acted on the link takes it away. */
    CLEAR_DEEPLINK_DATA: undefined;
  }
  interface AppState {
    internationalReducer: InternationalState;
  }
}

/** What the last link stood for; the search abroad keeps its fields in the same slice. */
export interface InternationalState {
  deepLinkData?: LinkRecord | null;
}

export const internationalReducer = slice({} as InternationalState, {
  RESOLVE_DEEPLINK_REQUEST: () => ({ deepLinkData: null }),
  RESOLVE_DEEPLINK_SUCCESS: ({ deepLinkData: { data } }) => ({ deepLinkData: data ?? null }),
  CLEAR_DEEPLINK_DATA: () => ({ deepLinkData: null }),
});

export const fetchResolveDeeplinkURL = dataAction('RESOLVE_DEEPLINK_REQUEST');
export const clearDeepLinkURLData = plainAction('CLEAR_DEEPLINK_DATA');

/** The back end decodes a link once, so only what would end its query value is encoded. */
const asValue = (link: string) => link.replaceAll('&', '%26').replaceAll('#', '%23');

/** For those who only want to know what a link stands for; the action also keeps it for the page that it opens. */
export const resolveLink = (api: Api, url: string) =>
  api.get<DeepLinkData>(RESOLVE_DEEPLINK_URL + asValue(url));

export const internationalSaga = watch({
  every: {
    RESOLVE_DEEPLINK_REQUEST: request({
      on: 'RESOLVE_DEEPLINK_REQUEST',
      headers: 'none',
      send: (api, { payload: { data } }) => resolveLink(api, data.url),
      success: (deepLinkData, { payload }) => {
        payload.data.onSuccess(deepLinkData);
        return { type: 'RESOLVE_DEEPLINK_SUCCESS', payload: { deepLinkData } };
      },
    }),
  },
});
