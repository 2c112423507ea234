import type { BannerCard, BannerGroup, RequirementStatus } from '#/domain/content/banners';
import type { Autofill } from '#/domain/search/autofill';
import {
  DYNAMIC_BANNER_STRAPI_URL,
  MATCHMAKER_BANNER_STRAPI_URL,
  MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL,
  MATCHMAKER_STRAPI_URL,
} from '#/services/endpoints/banners';
import { REQUIREMENT_MANAGER_API } from '#/services/endpoints/requirements';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { slice } from '#/state/slice';

/** The licences of the marketplace and of its auctions: a logo and a paper each. */
export type Licences = Partial<Record<'selvarLogo' | 'auctionLogo' | 'selvarPDF' | 'auctionPDF', string>>;
/** The lowest and the highest count of people who look at a listing, by the listing's tier. */
type Viewers = Partial<Record<'featured' | 'featuredPlus' | 'normal', { min: number; max: number }>>;
/** Safety advice for those who have just contacted an advertiser. */
export type FraudAlert = Partial<
  Record<'fraudAlertTitle' | 'subTitle' | 'fraudAlertNote' | 'fraudAlertCTA', string>
> & {
  fraudDescription?: { Description?: readonly { desc?: string }[] };
};
/** What the saved items say about requirements. */
type SavedItemsBanner = Partial<Record<'title' | 'description' | 'subDescription' | 'ctaTitle', string>>;
export type PropertyBanners = {
  body_content?: {
    savedPropertyBanner?: SavedItemsBanner;
    noSavedPropertyBanner?: SavedItemsBanner;
    fraudAlert?: FraudAlert;
    zoziDetails?: Licences;
    socialProofing?: { socialProofingValue?: Viewers };
    imageURlForRent?: { imageUrlApp?: string };
    /** The banner of the partner who lets people pay their rent in instalments. */
    imageUrlForSrpHome?: { imageUrlApp?: string };
    /** The price estimate: its banner on the home page, and its promotion over the results. */
    tavrik?: { homePageImage?: string; promptImage?: string; logo?: string };
  };
};

/** The banner that invites people to hand in a requirement. */
export type RequirementBanner = Partial<
  Record<
    'imageUrl' | 'label' | 'title' | 'ctaTitle' | 'subDescription' | 'subDescription1' | 'subDescription2',
    string
  >
> & { eventId?: string };
/** A picture in both languages, its proportions, and where it leads. */
export type PictureBanner = {
  enBanner?: string;
  arBanner?: string;
  width?: number;
  height?: number;
  redirectionUrlEn?: string;
  redirectionUrlAr?: string;
  openExternalBrowser?: boolean;
  bannerType?: string;
};
export type MatchmakerBanners = {
  body_content?: {
    matchmakerbanner?: RequirementBanner;
    matchmakerNewBanner?: RequirementBanner;
    dynamicBanner?: readonly BannerCard[];
    rnBanners?: { rnBanners?: { srp_2?: PictureBanner; Orvane?: PictureBanner } };
  };
};
export type DynamicBanners = { BannerCarousel?: readonly BannerGroup[] };
type Invitation = Pick<BannerGroup, 'isActive' | 'banner'>;
/** The page that the requirement form shows to somebody who is about to leave it. */
type Prompt = { body_content?: { promptMessage?: { rawHtml?: string; head_rawHtml?: string } } };
type StatusAnswer = { status?: boolean; data?: RequirementStatus | null };

declare module '#/state/actions' {
  interface AppActions {
    GET_MATCHMAKER_BANNER_DATA_REQUEST: undefined;
    GET_MATCHMAKER_BANNER_DATA_SUCCESS: { bannerData: MatchmakerBanners };
    /** The banners of one list, by its name at the content service. */
    GET_DYNAMIC_BANNER_DATA_REQUEST: { data: { strapiSlug: string } };
    GET_DYNAMIC_BANNER_DATA_SUCCESS: { dynamicBannerData: DynamicBanners };
    GET_MM_BANNER_DATA_REQUEST: { data: { strapiSlug: string } };
    GET_MM_BANNER_DATA_SUCCESS: { matchmakersBannerData: Invitation };
    GET_MATCHMAKER_BANNER_REQUEST: undefined;
    GET_MATCHMAKER_BANNER_SUCCESS: { bannerData: Prompt };
    GET_MMSUCCESS_BANNER_DATA_REQUEST: { data: { strapiSlug: string } };
    GET_MMSUCCESS_BANNER_DATA_SUCCESS: { mmSuccessBannerData: Invitation };
    /** `isOutdated`: the person has just posted, upgraded or closed a requirement, so what is known is no longer so. */
    GET_REQUIREMENT_MANAGER_DATA_REQUEST: { isOutdated: boolean } | undefined;
    GET_REQUIREMENT_MANAGER_DATA_SUCCESS: { requirementManagerData: StatusAnswer };
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST: undefined;
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS: { matchmakerPropertyBannerData: PropertyBanners };
    /** A banner opens the projects tab on its master plans; the search keeps the flag. */
    IS_MASTERPLAN_TAB: boolean;
    GET_PREVIOUS_SCREEN: { data: boolean };
    /** A banner among the results leads to the requirement form, which starts with their search. */
    RESULTS_REQUIREMENT_BANNER_PRESSED: undefined;
    /** A card opens the requirement form with what its listing is like. */
    GET_AUTOFILL_DATA_SUCCESS: { autoFillDataResponse?: Autofill };
  }
  interface AppState {
    matchMakerReducer: MatchMakerState;
  }
}

/** Other features add fields of their own to the same slice. */
export interface MatchMakerState {
  bannerData?: MatchmakerBanners;
  dynamicBannerData?: DynamicBanners;
  matchmakerPropertyBannerData?: PropertyBanners;
  /** The banner that invites to hand in a requirement, or the form's leave prompt: whichever arrived last. */
  matchmakerBannerData?: Invitation & Prompt;
  /** The banners of the page that confirms a requirement. */
  mmSuccessBannerData?: Invitation;
  /** The status of the person's latest requirement; null when they have none. */
  requirmentStatusData?: RequirementStatus | null;
  /** The home screen led to the requirements. */
  isPreviousHome?: boolean;
  autoFillData?: Autofill;
}

export const matchMakerReducer = slice(
  { isPreviousHome: true } as MatchMakerState,
  {
    GET_MATCHMAKER_BANNER_DATA_SUCCESS: ({ bannerData }) => ({ bannerData }),
    GET_DYNAMIC_BANNER_DATA_SUCCESS: ({ dynamicBannerData }) => ({ dynamicBannerData }),
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS: ({ matchmakerPropertyBannerData }) => ({
      matchmakerPropertyBannerData,
    }),
    GET_MM_BANNER_DATA_SUCCESS: ({ matchmakersBannerData }) => ({
      matchmakerBannerData: matchmakersBannerData,
    }),
    GET_MATCHMAKER_BANNER_SUCCESS: ({ bannerData }) => ({ matchmakerBannerData: bannerData }),
    GET_MMSUCCESS_BANNER_DATA_SUCCESS: ({ mmSuccessBannerData }) => ({ mmSuccessBannerData }),
    GET_REQUIREMENT_MANAGER_DATA_REQUEST: asked =>
      asked?.isOutdated ? { requirmentStatusData: undefined } : undefined,
    GET_REQUIREMENT_MANAGER_DATA_SUCCESS: ({ requirementManagerData: { data } }) => ({
      requirmentStatusData: data ?? null,
    }),
    GET_PREVIOUS_SCREEN: ({ data }) => ({ isPreviousHome: data }),
    GET_AUTOFILL_DATA_SUCCESS: ({ autoFillDataResponse }) => ({ autoFillData: autoFillDataResponse }),
  },
  { personal: ['requirmentStatusData'], unfinished: ['autoFillData'] },
);

export const getInvitationBanner = dataAction('GET_MM_BANNER_DATA_REQUEST');
export const getNewMatchmakerBannerData = plainAction('GET_MATCHMAKER_BANNER_REQUEST');
export const getMMSuccessBanner = dataAction('GET_MMSUCCESS_BANNER_DATA_REQUEST');
export const getRequirementStatus = plainAction('GET_REQUIREMENT_MANAGER_DATA_REQUEST');
export const isMaterPlanTab = plainAction('IS_MASTERPLAN_TAB');
export const isPreviousScreenHome = dataAction('GET_PREVIOUS_SCREEN');
export const getAutoFillData = plainAction('GET_AUTOFILL_DATA_SUCCESS');
export const getMatchmakerBannerData = plainAction('GET_MATCHMAKER_BANNER_DATA_REQUEST');
export const getDynamicBanners = dataAction('GET_DYNAMIC_BANNER_DATA_REQUEST');
export const getMatchmakerPropertyAllBannerData = plainAction('GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST');

export const selectLeavePrompt = (state: AppState) =>
  state.matchMakerReducer.matchmakerBannerData?.body_content?.promptMessage;

export const propertyBannersSaga = watch({
  every: {
    GET_DYNAMIC_BANNER_DATA_REQUEST: request({
      on: 'GET_DYNAMIC_BANNER_DATA_REQUEST',
      send: (api, { payload: { data } }) =>
        api.content<DynamicBanners>(DYNAMIC_BANNER_STRAPI_URL, data.strapiSlug),
      success: dynamicBannerData => ({
        type: 'GET_DYNAMIC_BANNER_DATA_SUCCESS',
        payload: { dynamicBannerData },
      }),
    }),
    GET_MM_BANNER_DATA_REQUEST: request({
      on: 'GET_MM_BANNER_DATA_REQUEST',
      send: (api, { payload: { data } }) =>
        api.content<Invitation>(DYNAMIC_BANNER_STRAPI_URL, data.strapiSlug),
      success: matchmakersBannerData => ({
        type: 'GET_MM_BANNER_DATA_SUCCESS',
        payload: { matchmakersBannerData },
      }),
    }),
    GET_MATCHMAKER_BANNER_REQUEST: request({
      on: 'GET_MATCHMAKER_BANNER_REQUEST',
      send: api => api.content<Prompt>(MATCHMAKER_BANNER_STRAPI_URL),
      success: bannerData => ({ type: 'GET_MATCHMAKER_BANNER_SUCCESS', payload: { bannerData } }),
    }),
    GET_MMSUCCESS_BANNER_DATA_REQUEST: request({
      on: 'GET_MMSUCCESS_BANNER_DATA_REQUEST',
      send: (api, { payload: { data } }) =>
        api.content<Invitation>(DYNAMIC_BANNER_STRAPI_URL, data.strapiSlug),
      success: mmSuccessBannerData => ({
        type: 'GET_MMSUCCESS_BANNER_DATA_SUCCESS',
        payload: { mmSuccessBannerData },
      }),
    }),
  },
  // An answer from before a change must not come after it.
  latest: {
    GET_REQUIREMENT_MANAGER_DATA_REQUEST: request({
      on: 'GET_REQUIREMENT_MANAGER_DATA_REQUEST',
      send: api => api.get<StatusAnswer>(REQUIREMENT_MANAGER_API),
      success: requirementManagerData => ({
        type: 'GET_REQUIREMENT_MANAGER_DATA_SUCCESS',
        payload: { requirementManagerData },
      }),
      personal: true,
    }),
  },
  shared: {
    GET_MATCHMAKER_BANNER_DATA_REQUEST: request({
      on: 'GET_MATCHMAKER_BANNER_DATA_REQUEST',
      send: api => api.content<MatchmakerBanners>(MATCHMAKER_STRAPI_URL),
      success: bannerData => ({ type: 'GET_MATCHMAKER_BANNER_DATA_SUCCESS', payload: { bannerData } }),
    }),
    GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST: request({
      on: 'GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST',
      headers: 'plain',
      send: api => api.content<PropertyBanners>(MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL),
      success: matchmakerPropertyBannerData => ({
        type: 'GET_MATCHMAKER_PROPERTY_ALL_BANNER_SUCCESS',
        payload: { matchmakerPropertyBannerData },
      }),
    }),
  },
});
