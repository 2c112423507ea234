import type { BannerCard } from '#/domain/content/banners';
import { DYNAMIC_BANNER_STRAPI_URL, HOME_PAGE_BANNER } from '#/services/endpoints/banners';
import { consts } from '#/services/names/consts';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** A card of the home page that leads to another part of the app. */
export type TouchPoint = {
  card_type?: string;
  title?: string;
  btn_title?: string;
  btn_color?: string;
  image?: string;
  /** The name of the route that it opens. */
  cta_route?: string;
};
/** The cards, keyed by the page that shows them. */
export type TouchPoints = Record<string, readonly TouchPoint[] | undefined>;
export type DiscoveryBanners = { isActive?: boolean; banner?: readonly BannerCard[] };

declare module '#/state/actions' {
  interface AppActions {
    TOUCH_POINT_REQUEST: undefined;
    TOUCH_POINT_SUCCESS: { touchPoint?: TouchPoints };
    TOUCH_POINT_ERROR: { error: unknown } | undefined;
    PDP_DISCOVERY_BANNER_REQUEST: { data: { strapiSlug: string } };
    PDP_DISCOVERY_BANNER_SUCCESS: { pdptouchPoint: DiscoveryBanners };
    PDP_DISCOVERY_BANNER_ERROR: { error: unknown } | undefined;
  }
  interface AppState {
    touchPointDataReducer: TouchPointState;
  }
}

/** A failed request keeps the data of the last successful one. */
type TouchPointState = {
  touchPointList?: TouchPoints;
  isPdpBannerFetching: boolean;
  pdpBannerData?: DiscoveryBanners;
};

export const touchPointDataReducer = slice({ isPdpBannerFetching: false } as TouchPointState, {
  ...outcome('TOUCH_POINT', {
    data: 'touchPointList',
    from: 'touchPoint',
    keep: true,
  }),
  ...outcome('PDP_DISCOVERY_BANNER', {
    busy: 'isPdpBannerFetching',
    data: 'pdpBannerData',
    from: 'pdptouchPoint',
    keep: true,
  }),
});

export const selectTouchPoints = (state: AppState) => state.touchPointDataReducer;

export const fetchTouchPointListingData = plainAction('TOUCH_POINT_REQUEST');
export const fetchPdpBannerData = dataAction('PDP_DISCOVERY_BANNER_REQUEST');

export const touchPointSaga = watch({
  every: {
    TOUCH_POINT_REQUEST: request({
      on: 'TOUCH_POINT_REQUEST',
      headers: 'plain',
      send: api => api.get<{ data?: TouchPoints }>(HOME_PAGE_BANNER),
      list: consts.CARD_HOME,
      success: ({ data }) => ({ type: 'TOUCH_POINT_SUCCESS', payload: { touchPoint: data } }),
      error: 'TOUCH_POINT_ERROR',
    }),
    PDP_DISCOVERY_BANNER_REQUEST: request({
      on: 'PDP_DISCOVERY_BANNER_REQUEST',
      send: (api, { payload: { data } }) =>
        api.content<DiscoveryBanners>(DYNAMIC_BANNER_STRAPI_URL, data.strapiSlug),
      success: pdptouchPoint => ({ type: 'PDP_DISCOVERY_BANNER_SUCCESS', payload: { pdptouchPoint } }),
      error: 'PDP_DISCOVERY_BANNER_ERROR',
    }),
  },
});
