import type { BannerCard } from '#/domain/content/banners';
import { STRAPI_BANNER_API } from '#/services/endpoints/banners';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';

/** Banners as the content service groups them; only the first group shows. */
export type StrapiBanners = {
  body_content?: { banners?: { isActive?: boolean; List?: BannerCard[] }[] };
};

declare module '#/state/actions' {
  interface AppActions {
    STRAPI_BANNER_REQUEST: undefined;
    STRAPI_BANNER_SUCCESS: { strapiData: StrapiBanners };
    STRAPI_BANNER_ERROR: { error: unknown } | undefined;
  }
  interface AppState {
    CustomBannerReducer: CustomBannerState;
  }
}

type CustomBannerState = {
  isFetching: boolean;
  /** The last answer; a failed request leaves it. */
  strapiBannerData?: StrapiBanners;
};

export const CustomBannerReducer = slice(
  { isFetching: false } as CustomBannerState,
  outcome('STRAPI_BANNER', {
    busy: 'isFetching',
    data: 'strapiBannerData',
    from: 'strapiData',
    keep: true,
  }),
);

export const strapiBanner = plainAction('STRAPI_BANNER_REQUEST');

export const strapiBannerSaga = watch({
  every: {
    STRAPI_BANNER_REQUEST: request({
      on: 'STRAPI_BANNER_REQUEST',
      send: api => api.content<StrapiBanners>(STRAPI_BANNER_API),
      success: strapiData => ({ type: 'STRAPI_BANNER_SUCCESS', payload: { strapiData } }),
      error: 'STRAPI_BANNER_ERROR',
    }),
  },
});
