import type { Id } from '#/domain/listing/listingRecord';
import type { User } from '#/domain/people/people';
import * as urls from '#/services/endpoints/posting';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import {
  BASIC_DETAIL_KEY,
  PROPERTY_AMINITIES_KEY,
  PROPERTY_DETAIL_KEY,
  PROPERTY_FEATURES_KEY,
  PROPERTY_LOCATION_KEY,
  PROPERTY_MEDIA_KEY,
  PROPERTY_VERIFICAYTION_KEY,
  type Sections,
} from './sections';
import { plainWord } from './words';

export const STEP_NAME_BASIC = 'basic';
const STEP_NAME_LOCATION = 'location';
export const STEP_NAME_DETAIL = 'details';
const STEP_NAME_FEATURE = 'features';
export const STEP_NAME_MEDIA = 'media';
const STEP_NAME_AMENITIES = 'amenities';
export const STEP_NAME_VERIFICATION = 'verification';

// The back end's step keys; analytics events use them as screen names.
const API_KEY_BASIC_DETAILS = 'basic_details';
export const API_KEY_PROPERTY_LOCATION = 'property_location';
const API_KEY_PROPERTY_DETAILS = 'property_details';
const API_KEY_PROPERTY_FEATURES = 'property_features';
const API_KEY_PHOTOS_VIDEOS = 'photos_videos';
const API_KEY_AMENITIES = 'amenities';
export const API_KEY_PROPERTY_VERIFICATION = 'property_verification';

const AMENITIES_STEP_ID = 5;
export const PROP_VERIFY_STEP_INDEX = 6;

const step = <const Name extends string, const Key extends string>(
  id: number,
  name: Name,
  apiKey: string,
  key: Key,
  endPoint: string,
) => ({ id, name, title: `postProperty.steps.${name}` as const, apiKey, key, endPoint });

/** Every step in order, with its section in the store and the endpoint that reads and saves it. */
export const STEPS = {
  basic: step(0, STEP_NAME_BASIC, API_KEY_BASIC_DETAILS, BASIC_DETAIL_KEY, urls.PP_BASIC_URL),
  location: step(
    1,
    STEP_NAME_LOCATION,
    API_KEY_PROPERTY_LOCATION,
    PROPERTY_LOCATION_KEY,
    urls.PP_LOCATION_URL,
  ),
  details: step(2, STEP_NAME_DETAIL, API_KEY_PROPERTY_DETAILS, PROPERTY_DETAIL_KEY, urls.PP_DETAILS_URL),
  features: step(
    3,
    STEP_NAME_FEATURE,
    API_KEY_PROPERTY_FEATURES,
    PROPERTY_FEATURES_KEY,
    urls.PP_FEATURES_URL,
  ),
  media: step(4, STEP_NAME_MEDIA, API_KEY_PHOTOS_VIDEOS, PROPERTY_MEDIA_KEY, urls.PP_MEDIA_URL),
  amenities: step(
    AMENITIES_STEP_ID,
    STEP_NAME_AMENITIES,
    API_KEY_AMENITIES,
    PROPERTY_AMINITIES_KEY,
    urls.PP_AMENITIES_URL,
  ),
  verification: step(
    PROP_VERIFY_STEP_INDEX,
    STEP_NAME_VERIFICATION,
    API_KEY_PROPERTY_VERIFICATION,
    PROPERTY_VERIFICAYTION_KEY,
    urls.PP_VERIFICATION_URL,
  ),
};
export type StepName = keyof typeof STEPS;
export type Step = (typeof STEPS)[StepName];
export type SectionOf<Name extends StepName> = Sections[(typeof STEPS)[Name]['key']];

export const STEPS_ALL = 'all';
export const STEPS_WITHOUT_AMENETIES = 'withoutAmenities';
export const STEPS_FOR_LANDS = 'lands';
export type StepsKind = typeof STEPS_ALL | typeof STEPS_WITHOUT_AMENETIES | typeof STEPS_FOR_LANDS;

export const ppStepsWithAmenities: readonly Step[] = Object.values(STEPS);
const ppStepsForLands = ppStepsWithAmenities.filter(({ name }) => name !== STEP_NAME_MEDIA);

/** A listing without amenities still has the step of that name, for its title and description. */
export const getStepsList = (kind?: StepsKind) => [
  ...(kind === STEPS_FOR_LANDS ? ppStepsForLands : ppStepsWithAmenities),
];

/** What the back end says of one step of a listing. The eighth record tells whether its title deed is verified. */
export type StepRecord = { key?: string; isRequired?: boolean; isVerified?: boolean };
export type StepList = { id?: Id; currentStep?: string; stepResponse?: StepRecord[] };

/** Nobody has confirmed the back end's keys: one with the step's own name in it will do. */
const isNamed = ({ name, apiKey }: Step, key?: string) =>
  plainWord(key) === plainWord(apiKey) || plainWord(key).includes(name);
const requires = (step: Step) => (records: readonly StepRecord[]) =>
  records.find(({ key }) => isNamed(step, key))?.isRequired !== false;
const isPhotoVideoReq = requires(STEPS.media);
const isAmenetiesReq = requires(STEPS.amenities);
export const isDeedVerified = (records: readonly StepRecord[]) => records[7]?.isVerified === true;

/** The shorter kind of step list that the back end asks for, if any. */
export function shorterKind(records: readonly StepRecord[]): StepsKind | undefined {
  if (!isPhotoVideoReq(records)) return STEPS_FOR_LANDS;
  return isAmenetiesReq(records) ? undefined : STEPS_WITHOUT_AMENETIES;
}

/** The index at which a draft resumes, given the step that was saved last. It may lie past the end of the list. */
export function getCurrentStep(lastSaved: string, records: readonly StepRecord[], isBroker = false) {
  if (isNamed(STEPS.amenities, lastSaved)) return isPhotoVideoReq(records) ? 6 : 5;
  if (isNamed(STEPS.verification, lastSaved)) return isBroker ? 7 : 6;
  return ppStepsWithAmenities.findIndex(step => isNamed(step, lastSaved)) + 1;
}

export const PAST_STEP = 'past';
export const CURRENT_STEP = 'current';
const FUTURE_STEP = 'future';
export const getStepInfo = (active: number, index: number) =>
  index < active ? PAST_STEP : index === active ? CURRENT_STEP : FUTURE_STEP;

/** From the amenities step, only an owner or a developer who sells may jump back to earlier steps. */
export const mayEditPastSteps = (active: Step | undefined, user?: User | null, isForSale = false) =>
  active?.id !== AMENITIES_STEP_ID ||
  (isForSale &&
    [consts.PROPERTY_ADD_BY_OWNER, consts.PROPERTY_ADD_BY_DEVELOPER].some(role => same(role, user?.roleId)));

/** The facings of a listing's streets for analytics events: "North|East". */
export const getFacingItemName = (
  streets: readonly { facingTypeId?: Id }[] = [],
  types: readonly { id: Id; name: string }[] = [],
) =>
  streets
    .flatMap(({ facingTypeId }, at) =>
      types.filter(({ id }) => same(id, facingTypeId)).map(({ name }) => (at ? `|${name}` : name)),
    )
    .join('');
