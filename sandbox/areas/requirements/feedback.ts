import {
  AGENT_CTA_URL,
  CLOSE_REQUIREMENTS,
  GET_PILLS_DATA_URL,
  SHARE_BROKER_RATING_URL,
} from '#/services/endpoints/requirements';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { ACTIVE, ownRequirement } from './store';

/** This requirement cannot be closed, and its last broker cannot be rated. */
const STUBBORN_ID = 9105;

const REASONS: [stars: number[], id: number, en: string, ar: string][] = [
  [[1, 2, 3], 1, 'Did not answer', 'لم يرد على التواصل'],
  [[1, 2, 3], 2, 'Homes did not fit', 'العقارات غير مناسبة'],
  [[1, 2, 3], 3, 'Wrong information', 'معلومات غير صحيحة'],
  [[4], 4, 'Faster replies', 'سرعة الرد'],
  [[4], 5, 'More choice', 'تنوّع الخيارات'],
  [[4], 6, 'Clearer prices', 'وضوح الأسعار'],
  [[5], 7, 'Quick to reply', 'سريع في الرد'],
  [[5], 8, 'Knows the area', 'خبير بالمنطقة'],
  [[5], 9, 'Found the right home', 'وجد العقار المناسب'],
];

function ownAssignment(ask: Ask, requirementId: unknown, brokerId: unknown) {
  const requirement = ownRequirement(ask, requirementId);
  const assignment = requirement.assignments.find(({ broker }) => String(broker.id) === String(brokerId));
  if (!assignment) throw new Stop(404, ask.say('This agent was not found.', 'لم يُعثر على الوسيط.'));
  return { requirement, assignment };
}

/** What the owner of a requirement reports: contacts, ratings, and how it ended. */
export const requirementFeedback = [
  route('POST', AGENT_CTA_URL, ask => {
    const { requirementId, agentId, actionType } = ask.body;
    ownAssignment(ask, requirementId, agentId).assignment.actionType = String(actionType);
    return ok();
  }),

  route('GET', GET_PILLS_DATA_URL, ({ say }) => {
    const reasonsFor = (count: number) =>
      REASONS.filter(([stars]) => stars.includes(count)).map(([, id, en, ar]) => ({ id, name: say(en, ar) }));
    return ok({
      mm_requirement: Object.fromEntries([1, 2, 3, 4, 5].map(count => [count, reasonsFor(count)])),
    });
  }),

  route('POST', SHARE_BROKER_RATING_URL, ask => {
    const { requirement, assignment } = ownAssignment(ask, ask.body.entityId, ask.body.brokerId);
    const rating = Number(ask.body.ratingValue);
    const isRefused = requirement.id === STUBBORN_ID && assignment === requirement.assignments.at(-1);
    if (isRefused || ![1, 2, 3, 4, 5].includes(rating))
      return refuse(ask.say('This rating was not accepted.', 'لم يُقبل هذا التقييم.'));
    assignment.rating = rating;
    return ok();
  }),

  route('POST', CLOSE_REQUIREMENTS, ask => {
    const requirement = ownRequirement(ask, ask.body.requirementId);
    if (requirement.slug !== ACTIVE)
      return refuse(ask.say('This request is no longer active.', 'هذا الطلب لم يعد نشطًا.'));
    if (requirement.id === STUBBORN_ID)
      return refuse(
        ask.say(
          'An agent is still preparing an offer for this request.',
          'ما زال أحد الوسطاء يجهّز عرضًا لهذا الطلب.',
        ),
      );
    requirement.slug = 'req-closed';
    return ok();
  }),
];
