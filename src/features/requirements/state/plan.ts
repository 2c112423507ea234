import type { Id } from '#/domain/listing/listingRecord';
import type { PurchaseDetails, SubscriptionPackage } from '#/domain/requirement/records';
import {
  GET_PURCHASE_DETAILS_URL,
  GET_REQ_ELIGIBILITY,
  GET_SUBSCRIPTION_PACKAGE_URL,
  MATCHMAKER_ALL_FAQS_STRAPI_URL,
} from '#/services/endpoints/requirements';
import type { Failure } from '#/state/actions';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import { type Body, OWN, type Sent } from './shared';

// The premium plan: whether a requirement may have it, the offer, the FAQs, and a purchase.

export type Eligibility = Body<{ eligibleToUpgrade?: boolean }>;
/** The plan may come alone, or as the first of a list. */
type Offer = SubscriptionPackage | SubscriptionPackage[] | { packages: SubscriptionPackage[] };
type Faqs = {
  body_content?: {
    matchmakerFaqs?: {
      contentTitle?: string;
      contentDescription?: string;
      entityValue?: { entity_value?: readonly { title?: string; description?: string }[] };
    };
  };
};

declare module '#/state/actions' {
  interface AppActions {
    GET_REQUIREMENT_ELIGIBILITY_REQUEST: Sent<{ requirementId?: Id }>;
    GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_REQUEST: undefined;
    GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_SUCCESS: { subscriptionData?: SubscriptionPackage };
    GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_ERROR: Failure;
    GET_PURCHASE_DETAILS_REQUEST: Sent<{ requirementId?: Id }>;
    GET_PURCHASE_DETAILS_SUCCESS: { purchasedDetailsData?: PurchaseDetails };
    GET_PURCHASE_DETAILS_ERROR: Failure;
    GET_MATCHMAKER_ALL_FAQS_REQUEST: undefined;
    GET_MATCHMAKER_ALL_FAQS_SUCCESS: { matchmakerFaqsData: Faqs };
    GET_MATCHMAKER_ALL_FAQS_ERROR: Failure;
  }
  interface AppAnswers {
    GET_REQUIREMENT_ELIGIBILITY_REQUEST: Eligibility;
  }
}

declare module '#/features/banners/state/propertyBanners' {
  interface MatchMakerState {
    matchmakerSubscriptionData?: SubscriptionPackage;
    /** The purchase for the open requirement. */
    purchaseDetailsData?: PurchaseDetails;
    matchmakerFaqsData?: Faqs;
  }
}

export const planReducer = slice(
  {} as AppState['matchMakerReducer'],
  {
    ...outcome('GET_MATCHMAKER_SUBSCRIPTION_PACKAGE', {
      data: 'matchmakerSubscriptionData',
      from: 'subscriptionData',
      keep: true,
    }),
    ...outcome('GET_PURCHASE_DETAILS', {
      data: 'purchaseDetailsData',
      from: 'purchasedDetailsData',
      keep: true,
    }),
    ...outcome('GET_MATCHMAKER_ALL_FAQS', {
      data: 'matchmakerFaqsData',
      keep: true,
    }),
  },
  { personal: ['purchaseDetailsData'], perSubject: ['purchaseDetailsData'] },
);

export const getRequirmentEligibility = dataAction('GET_REQUIREMENT_ELIGIBILITY_REQUEST');
export const getSubscriptionPackageDetails = plainAction('GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_REQUEST');
export const getPurchaseDetails = dataAction('GET_PURCHASE_DETAILS_REQUEST');
export const getMatchmakerAllFaqs = plainAction('GET_MATCHMAKER_ALL_FAQS_REQUEST');

/** The offer, the purchase and the FAQs. */
export const selectPremium = (state: AppState) => state.matchMakerReducer;

export const planSaga = watch({
  every: {
    GET_REQUIREMENT_ELIGIBILITY_REQUEST: request({
      ...OWN,
      on: 'GET_REQUIREMENT_ELIGIBILITY_REQUEST',
      send: (api, { payload }) =>
        api.get<Eligibility>(
          GET_REQ_ELIGIBILITY + encodeURIComponent(payload.data.bodyData.requirementId ?? ''),
        ),
    }),
    GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_REQUEST: request({
      on: 'GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_REQUEST',
      send: api => api.get<Body<Offer>>(GET_SUBSCRIPTION_PACKAGE_URL),
      success: ({ data }) => ({
        type: 'GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_SUCCESS',
        payload: { subscriptionData: [data && 'packages' in data ? data.packages : data].flat()[0] },
      }),
      error: 'GET_MATCHMAKER_SUBSCRIPTION_PACKAGE_ERROR',
      errorText: 'always',
    }),
    GET_PURCHASE_DETAILS_REQUEST: request({
      on: 'GET_PURCHASE_DETAILS_REQUEST',
      send: (api, { payload }) =>
        api.ask<Body<PurchaseDetails>>(GET_PURCHASE_DETAILS_URL, payload.data.bodyData),
      success: ({ data }) => ({
        type: 'GET_PURCHASE_DETAILS_SUCCESS',
        payload: { purchasedDetailsData: data },
      }),
      error: 'GET_PURCHASE_DETAILS_ERROR',
      errorText: 'always',
      perSubject: true,
      personal: true,
    }),
    GET_MATCHMAKER_ALL_FAQS_REQUEST: request({
      on: 'GET_MATCHMAKER_ALL_FAQS_REQUEST',
      send: api => api.content<Faqs>(MATCHMAKER_ALL_FAQS_STRAPI_URL),
      success: matchmakerFaqsData => ({
        type: 'GET_MATCHMAKER_ALL_FAQS_SUCCESS',
        payload: { matchmakerFaqsData },
      }),
      error: 'GET_MATCHMAKER_ALL_FAQS_ERROR',
      errorText: 'always',
    }),
  },
});
