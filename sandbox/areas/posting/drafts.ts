import type { Id } from '#/domain/listing/listingRecord';
import { hasPPAuthority } from '#/domain/people/people';
import { propertyTypesObj } from '#/domain/posting/propertyTypes';
import {
  ppStepsWithAmenities,
  type SectionOf,
  STEPS,
  type Step,
  type StepList,
  type StepName,
} from '#/domain/posting/steps';
import { PP_ASSIGNEE_URL, PP_BASIC_URL, PP_STEPS_URL } from '#/services/endpoints/posting';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingStatus } from '#/services/names/listingStatus';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { recordOf } from '../account/profile';
import { ownSession, REFUSED } from '../session/accounts';
import { advertiserOf } from './convert';
import { checkDeed } from './deeds';
import type { Posting } from './posting';
import { addPosting, authorOf, findPosting, ownPosting, publish, setStatus } from './postings';

const { TAB_TYPE_ACTIVE, TAB_TYPE_INCOMPLETE, TAB_TYPE_REJECTED, TAB_TYPE_UNDER_REVIEW } = listingStatus;
const REVIEW_TAKES = 15_000;

/** Turns what a step sends into the section that is kept, or into the text of a refusal. */
type Check<Name extends StepName> = (
  ask: Ask<SectionOf<Name>>,
  posting?: Posting,
) => SectionOf<Name> | string;

/** A step without a row here is stored as the app sends it. */
const CHECKS: { [Name in StepName]?: Check<Name> } = {
  basic: ({ state, body, say }) =>
    state.world.districts.some(({ id, city }) => same(id, body.districtId) && same(city.id, body.cityId))
      ? body
      : say('Choose a district of this city.', 'يرجى اختيار حي في هذه المدينة.'),
  details: ({ body, say }) =>
    Number(body.price) >= 100
      ? body
      : say('The price must be at least 100 SAR.', 'يجب ألا يقل السعر عن 100 ر.س.'),
  // The app sends `authType` as a text, and gets it back as a number.
  amenities: ({ body }) => ({ ...body, authType: Number(body.authType) || undefined }),
  verification: checkDeed,
};

function requires({ sections: { details } }: Posting, { name }: Step) {
  const isOneOf = (...types: string[]) => types.some(type => same(type, details?.propertyTypeId));
  if (name === 'media') return !isOneOf(propertyTypesObj.COMMERCIAL_LAND_ID);
  if (name !== 'amenities') return true;
  const { FARM_HOUSE_ID, RESIDENTIAL_LAND_ID } = propertyTypesObj;
  return !same(details?.mainTypeId, consts.COMMERCIAL_ID) && !isOneOf(FARM_HOUSE_ID, RESIDENTIAL_LAND_ID);
}

const stepListOf = (posting: Posting): StepList => ({
  currentStep: posting.currentStep,
  stepResponse: [
    ...ppStepsWithAmenities.map(step => ({ key: step.apiKey, isRequired: requires(posting, step) })),
    { key: 'title_deed', isVerified: posting.isVerified === true },
  ],
});

function sectionOf(
  { sections, id, postPropertyId, model }: Posting,
  name: StepName,
  { language }: Pick<Ask, 'language'>,
) {
  if (!sections[name]) return null;
  // Nobody has told of these texts who wrote them.
  const texts = name === 'amenities' &&
    model && { title: model.title[language], description: model.description[language] };
  const files =
    name === 'media' && sections.media?.PropertyFiles?.map(file => ({ name: file.name, property_id: id }));
  return { ...texts, ...sections[name], ...(files && { PropertyFiles: files }), id: postPropertyId };
}

function review({ state }: Pick<Ask, 'state'>, posting: Posting, status: number = TAB_TYPE_ACTIVE) {
  if (posting.status === TAB_TYPE_UNDER_REVIEW) setStatus(state, posting, status);
}

export function sendToReview(state: Ask['state'], posting: Posting) {
  setStatus(state, posting, TAB_TYPE_UNDER_REVIEW);
  setTimeout(() => review({ state }, posting), REVIEW_TAKES).unref();
}

function save(ask: Ask, step: Step, held?: Posting) {
  const { state } = ask;
  const section = (CHECKS[step.name] as Check<StepName> | undefined)?.(ask, held) ?? ask.body;
  if (typeof section === 'string') return refuse(section);
  const posting = held ?? addPosting(state, authorOf(state, ownSession(ask).account));
  posting.sections = { ...posting.sections, [step.name]: section };
  if (step === STEPS.verification) posting.isVerified = 'deedNumber' in section;
  const furthest = ppStepsWithAmenities.findIndex(({ apiKey }) => apiKey === posting.currentStep);
  if (step.id > furthest) posting.currentStep = step.apiKey;
  if (
    step === STEPS.verification &&
    [TAB_TYPE_INCOMPLETE, TAB_TYPE_REJECTED].some(status => status === posting.status)
  )
    sendToReview(state, posting);
  publish(state, posting);
  return ok(sectionOf(posting, step.name, ask));
}

type AssigneeBody = NonNullable<Posting['assignee']> & { propertyId: Id };

export const drafts = [
  route('POST', PP_BASIC_URL, ask => {
    if (!hasPPAuthority(recordOf(ownSession(ask).account, ask)))
      return refuse(
        ask.say('Verify your account before you add a listing.', 'يلزم التحقق من حسابك قبل إضافة إعلان.'),
      );
    return save(ask, STEPS.basic);
  }),

  ...ppStepsWithAmenities.flatMap(step => [
    route('GET', step.endPoint, ask => ok(sectionOf(ownPosting(ask, ask.query.id), step.name, ask))),
    route('PUT', step.endPoint, ask => save(ask, step, ownPosting(ask, ask.body.id as Id))),
  ]),

  // Without an id, the request is about the user's latest draft, and the answer has its id. Seeded drafts
  // don't count. With an id, the answer may have the listing's other id, so the app can't compare the two.
  route('GET', PP_STEPS_URL, ask => {
    const { account } = ownSession(ask);
    if (ask.query.id) {
      const posting = ownPosting(ask, ask.query.id);
      return ok({ ...stepListOf(posting), id: posting.id });
    }
    const author = authorOf(ask.state, account);
    const draft = ask.state.postings.findLast(
      ({ accountId, subUserId, status, model }) =>
        accountId === author.accountId &&
        subUserId === author.subUserId &&
        status === TAB_TYPE_INCOMPLETE &&
        !model,
    );
    return ok(draft ? { ...stepListOf(draft), id: draft.postPropertyId } : {});
  }),

  route('GET', PP_ASSIGNEE_URL, ask => {
    const { name, phone } = advertiserOf(ask.state, ownPosting(ask, ask.query.id)) ?? {};
    return ok({ fullName: name?.[ask.language], phoneNumber: phone });
  }),
  route<AssigneeBody>('PUT', PP_ASSIGNEE_URL, ask => {
    const { propertyId, fullName = '', phoneNumber = '' } = ask.body;
    const posting = ownPosting(ask, propertyId);
    if (phoneNumber === REFUSED)
      return refuse(
        ask.say('This number cannot receive enquiries.', 'لا يمكن لهذا الرقم استقبال الاستفسارات.'),
      );
    posting.assignee = { fullName, phoneNumber };
    publish(ask.state, posting);
    return ok(posting.assignee);
  }),

  route<{ id: Id; reject: boolean }>('POST', '/sandbox/listings/review', ask => {
    const posting = findPosting(ask.state, ask.body.id);
    if (!posting) throw new Stop(404, 'No listing has this id.');
    review(ask, posting, ask.body.reject ? TAB_TYPE_REJECTED : TAB_TYPE_ACTIVE);
    return { id: posting.id, status: posting.status };
  }),
];
