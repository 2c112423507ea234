import type { Autofill } from '#/domain/autofill';
import { content, hosts } from '#/services/address';
import { contentPages } from '#/services/endpoints';
import { makeNetworkCall } from '#/services/network';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The licences of the marketplace and of its auctions: a logo and a paper each. */
export type Licences = Partial<Record<'selvarLogo' | 'auctionLogo' | 'selvarPDF' | 'auctionPDF', string>>;
/** Between which numbers the count of people lies who look at a listing, by its tier. */
type Viewers = Partial<Record<'featured' | 'featuredPlus' | 'normal', { min: number; max: number }>>;
export type PropertyBanners = {
  body_content?: { zoziDetails?: Licences; socialProofing?: { socialProofingValue?: Viewers } };
};

declare module '#/state/actions' {
  interface AppActions {
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST: undefined;
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS: { matchmakerPropertyBannerData: PropertyBanners };
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_ERROR: { error: unknown } | undefined;
    GET_PREVIOUS_SCREEN: { data: boolean };
    /** A card opens the requirement form with what its listing is like. */
    GET_AUTOFILL_DATA_SUCCESS: { autoFillDataResponse?: Autofill };
  }
  interface AppState {
    matchMakerReducer: MatchMakerState;
  }
}

/** The request for a home keeps its own fields in the same slice. */
export interface MatchMakerState {
  matchmakerPropertyBannerData?: PropertyBanners;
  /** The home screen led to the requirements. */
  isPreviousHome?: boolean;
  autoFillData?: Autofill;
}

export const matchMakerReducer = slice({} as MatchMakerState, {
  GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS: ({ matchmakerPropertyBannerData }) => ({
    matchmakerPropertyBannerData,
  }),
  GET_PREVIOUS_SCREEN: ({ data }) => ({ isPreviousHome: data }),
  GET_AUTOFILL_DATA_SUCCESS: ({ autoFillDataResponse }) => ({ autoFillData: autoFillDataResponse }),
});

export const isPreviousScreenHome = dataAction('GET_PREVIOUS_SCREEN');
export const getAutoFillData = plainAction('GET_AUTOFILL_DATA_SUCCESS');
export const getMatchmakerPropertyAllBannerData = plainAction('GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST');

export const propertyBannersSaga = watch({
  every: {
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST: request({
      on: 'GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST',
      send: () =>
        makeNetworkCall<PropertyBanners>({
          baseUrl: hosts().content,
          url: content(contentPages.MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL),
          method: 'GET',
          isExternalAPICall: true,
        }),
      success: matchmakerPropertyBannerData => ({
        type: 'GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS',
        payload: { matchmakerPropertyBannerData },
      }),
      error: 'GET_MATCHMAKER_PROPERTY_ALL_BANNER_ERROR',
    }),
  },
});
