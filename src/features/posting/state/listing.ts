import type { Id } from '#/domain/listing/listingRecord';
import {
  type BasicSection,
  type MediaSection,
  PROPERTY_MEDIA_KEY,
  type RunningListing,
  type SectionKey,
  type Sections,
} from '#/domain/posting/sections';
import type { StepList } from '#/domain/posting/steps';
import { address } from '#/services/address';
import { PP_STEPS_URL } from '#/services/endpoints/posting';
import type { PostPropertyState } from '#/services/screenTrail';
import type { Failure } from '#/state/actions';
import { dataAction, plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';
import { outcome, slice } from '#/state/slice';
import type { Body } from './bodies';
import { renewGeneratedText } from './generatedText';
import { inTurn } from './inTurn';
import { changePurpose, isDone, type PurposeChange } from './purpose';

type SectionResponse = { resData?: Body<object>; key?: SectionKey; basics?: BasicSection };
type HeldSections = Pick<PostPropertyState, SectionKey>;

declare module '#/state/actions' {
  interface AppActions {
    POST_PROPERTY_REQUEST: {
      data: {
        bodyData: object;
        restData: { endPoint: string; propertyId?: Id; key: SectionKey };
        /** Saved right after the section, which has the new price. */
        purpose?: PurposeChange;
        /** The text that the back end wrote for the listing is renewed afterwards. */
        renewsText?: boolean;
      };
    };
    POST_PROPERTY_SUCCESS: SectionResponse;
    POST_PROPERTY_ERROR: Failure;
    GET_PROPERTY_REQUEST: { data: { restData: { endPoint: string; key: SectionKey } } };
    GET_PROPERTY_SUCCESS: SectionResponse;
    PP_STEPS_REQUEST: {
      /** An empty `propertyId` asks for the user's current draft. */
      data: { propertyId: Id; onSuccess?: (body: Body<StepList>) => void; onFail?: () => void };
    };
    PP_STEPS_SUCCESS: { resData: Body<StepList>; propertyId: Id };
    PP_STEPS_ERROR: Failure;
    SAVE_PP_DATA_LOCALLY: { data: { key: SectionKey; formData: Sections[SectionKey] } };
    UPDATE_PP_OBJECT: { data: Partial<PostPropertyState> };
    UPDATE_CURRENT_PP_OBJECT: { data: RunningListing };
    RESETTING_AMENITIES_DATA: undefined;
  }
  interface AppAnswers {
    POST_PROPERTY_REQUEST: Body<RunningListing>;
    GET_PROPERTY_REQUEST: Body<object>;
    PP_STEPS_REQUEST: Body<StepList>;
  }
}

declare module '#/services/screenTrail' {
  interface PostPropertyState {
    propertyBasicDetails?: Sections['propertyBasicDetails'] | null;
    propertyLocation?: Sections['propertyLocation'] | null;
    propertyDetails?: Sections['propertyDetails'] | null;
    propertyFeatures?: Sections['propertyFeatures'] | null;
    propertyMedia?: Sections['propertyMedia'] | null;
    propertyAmenities?: Sections['propertyAmenities'] | null;
    propertyAmenitiesTitle?: Sections['propertyAmenitiesTitle'] | null;
    propertyAmenitiesDescription?: Sections['propertyAmenitiesDescription'] | null;
    propertyVerification?: Sections['propertyVerification'] | null;
    propertyBrokerAuth?: Sections['propertyBrokerAuth'] | null;
    currentPPObject?: RunningListing | null;
    /** The user may post for the rest of this session, even before the back end has granted it. */
    ppSession?: boolean;
    postingProperty?: boolean;
    stepsFeteching?: boolean;
    /** The steps of the current draft. A form keeps the steps of its own listing itself. */
    stepsFetechingData?: Body<StepList> | null;
  }
}

const save = outcome('POST_PROPERTY', { busy: 'postingProperty' });

function sectionFields({ key, resData }: SectionResponse): Partial<PostPropertyState> {
  if (!key || !resData?.data) return {};
  if (key !== PROPERTY_MEDIA_KEY) return { [key]: resData.data };
  const media: MediaSection = resData.data;
  return {
    propertyMedia: media,
    propertyImages: media.PropertyFiles,
  };
}

const filled = (key: SectionKey, section: Sections[SectionKey]): HeldSections => ({ [key]: section });

/** The listing that the user is filling in. Every open form has its own. */
const OWN = [
  'currentPPObject',
  'propertyBasicDetails',
  'propertyLocation',
  'propertyDetails',
  'propertyFeatures',
  'propertyMedia',
  'propertyAmenities',
  'propertyAmenitiesTitle',
  'propertyAmenitiesDescription',
  'propertyVerification',
  'propertyBrokerAuth',
] as const;

export const listingReducer = slice(
  {} as PostPropertyState,
  {
    ...save,
    POST_PROPERTY_SUCCESS: ({ key, resData, basics }, { currentPPObject }) => ({
      ...save.POST_PROPERTY_SUCCESS({}),
      ...(key &&
        resData?.data && { currentPPObject: { ...currentPPObject, ...resData.data, ...basics, key } }),
      ...(basics && { propertyBasicDetails: basics }),
    }),
    GET_PROPERTY_SUCCESS: sectionFields,
    ...outcome('PP_STEPS', { busy: 'stepsFeteching' }),
    PP_STEPS_SUCCESS: ({ resData, propertyId }) => ({
      stepsFeteching: false,
      ...(!propertyId && { stepsFetechingData: resData }),
    }),
    SAVE_PP_DATA_LOCALLY: ({ data }) => filled(data.key, data.formData),
    UPDATE_PP_OBJECT: ({ data }) => data,
    UPDATE_CURRENT_PP_OBJECT: ({ data }, { currentPPObject }) => ({
      currentPPObject: { ...currentPPObject, ...data },
    }),
    RESETTING_AMENITIES_DATA: () => ({ propertyAmenities: null }),
    LISTER_ADMITTED: () => ({ ppSession: true }),
  },
  // The next user must not get this one's draft or permission to post, nor wait for dropped requests.
  {
    personal: ['ppSession', 'stepsFetechingData', 'stepsFeteching', 'postingProperty'],
    unfinished: OWN,
    perSubject: [...OWN, 'postingProperty'],
  },
);

export const postProperty = dataAction('POST_PROPERTY_REQUEST');
export const getPostedPropertyData = dataAction('GET_PROPERTY_REQUEST');
export const fetchPPSteps = dataAction('PP_STEPS_REQUEST');
export const savePPDataLocally = dataAction('SAVE_PP_DATA_LOCALLY');
export const updatePPState = dataAction('UPDATE_PP_OBJECT');
export const updateCurrentPPObjectForDraft = dataAction('UPDATE_CURRENT_PP_OBJECT');
export const resettingAmenitiesDataonSubmission = plainAction('RESETTING_AMENITIES_DATA');

export const listingSaga = watch({
  every: {
    POST_PROPERTY_REQUEST: request({
      on: 'POST_PROPERTY_REQUEST',
      async send(api, { payload: { data } }) {
        const { bodyData, purpose } = data;
        const { endPoint, propertyId } = data.restData;
        if (!propertyId) return api.post<Body<object>>(endPoint, bodyData);
        return inTurn(endPoint, propertyId, async () => {
          const saved = await api.put<Body<object>>(endPoint, bodyData);
          if (!purpose || !isDone(saved)) return saved;
          // Send the purpose from here and not from the step, which the user may have closed meanwhile.
          const changed = await changePurpose(api, bodyData, purpose);
          return isDone(changed) ? saved : changed;
        });
      },
      accept: 'both',
      success: (resData, { payload: { data } }) => ({
        type: 'POST_PROPERTY_SUCCESS',
        payload: { resData, key: data.restData.key, basics: data.purpose?.basics },
      }),
      error: 'POST_PROPERTY_ERROR',
      errorText: 'always',
      // Renew the text after a failure too: the server may have saved the section although no answer came.
      after: ({ payload: { data } }) =>
        data.renewsText ? renewGeneratedText({ propertyId: data.restData.propertyId ?? '' }) : undefined,
      perSubject: true,
      personal: true,
    }),
    GET_PROPERTY_REQUEST: request({
      on: 'GET_PROPERTY_REQUEST',
      headers: 'listing',
      send: (api, { payload: { data } }) => api.get<Body<object>>(data.restData.endPoint),
      accept: 'both',
      success: (resData, { payload: { data } }) => ({
        type: 'GET_PROPERTY_SUCCESS',
        payload: { resData, key: data.restData.key },
      }),
      errorText: 'always',
      perSubject: true,
      personal: true,
    }),
    PP_STEPS_REQUEST: request({
      on: 'PP_STEPS_REQUEST',
      headers: 'listing',
      send: (api, { payload: { data } }) =>
        api.get<Body<StepList>>(address('', PP_STEPS_URL, { id: data.propertyId })).catch(thrown => {
          data.onFail?.();
          throw thrown;
        }),
      accept: 'both',
      success(resData, { payload: { data } }) {
        data.onSuccess?.(resData);
        return { type: 'PP_STEPS_SUCCESS', payload: { resData, propertyId: data.propertyId } };
      },
      error: 'PP_STEPS_ERROR',
      refused: (_, { payload: { data } }) => data.onFail?.(),
      personal: true,
    }),
  },
});
