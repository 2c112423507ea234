import { randomBytes } from 'node:crypto';
import type { RequirementDraft } from '#/domain/requirement/records';
import { ABANDON_FORM_DATA_API, POST_ABANDON_FORM_DATA_API } from '#/services/endpoints/requirements';
import { ok, refuse, route } from '../../server/route';
import { accountOf, sessionOf } from '../session/accounts';
import { signIn } from '../session/session';
import { type FormBody, listOf } from './body';

/** An unfinished form. Its id can't be guessed, because it signs in whoever opens it. */
export interface Draft {
  id: string;
  phoneNumber: string;
  answers: RequirementDraft;
}

const answersOf = (body: Partial<FormBody>): RequirementDraft => ({
  city: body.cityId,
  districtIds: listOf(body.districtId).map(Number),
  purpose: body.listingType?.replace('req-', ''),
  purchaseType: body.purchaseType,
  lookingFor: body.mainType,
  propertyType: listOf(body.purposeType).join(','),
  bedrooms: listOf(body.bedrooms).join(','),
  min: Number(body.minPrice) || 0,
  max: Number(body.maxPrice) || 0,
  iam: body.iam,
});

/** One draft for each phone number; a reminder's link would carry its id there. */
export const requirementDrafts = [
  route<FormBody>('POST', POST_ABANDON_FORM_DATA_API, ask => {
    const { body, state } = ask;
    const phoneNumber = sessionOf(ask)?.account.phoneNumber ?? body.phoneNumber;
    if (!phoneNumber) return refuse(ask.say('A mobile number is needed.', 'رقم الجوال مطلوب.'));
    const held = state.requirementDrafts.find(draft => draft.phoneNumber === phoneNumber);
    if (held) held.answers = answersOf(body);
    else
      state.requirementDrafts.unshift({
        id: randomBytes(8).toString('hex'),
        phoneNumber,
        answers: answersOf(body),
      });
    return ok();
  }),

  route('GET', `${ABANDON_FORM_DATA_API}:id`, ask => {
    const { params, query, state } = ask;
    const draft = state.requirementDrafts.find(({ id }) => id === params.id);
    if (!draft) return refuse(ask.say('This link has expired.', 'انتهت صلاحية هذا الرابط.'));
    return ok({
      auto_login: query.source ? signIn(ask, accountOf(state, draft.phoneNumber)).data : undefined,
      requirement: [draft.answers],
    });
  }),

  route('GET', '/sandbox/requirement-drafts', ({ state }) => state.requirementDrafts),
];
