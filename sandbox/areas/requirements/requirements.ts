import { setTimeout as wait } from 'node:timers/promises';
import * as urls from '#/services/endpoints/requirements';
import { ok, refuse, route, Stop } from '../../server/route';
import { ownSession, sessionOf } from '../session/accounts';
import { signIn } from '../session/session';
import { type FormBody, wishOf } from './body';
import { recordOf } from './record';
import {
  ACTIVE,
  agentOf,
  assign,
  FREE_BROKERS,
  isEligible,
  isReplaceable,
  ownRequirement,
  type Requirement,
  requirementsOf,
} from './store';

const FIRST_POSTED_ID = 9201;
/** This requirement's details come three seconds late. */
const SLOW_ID = 9111;
/** The requirements whose reminder links have been sent; only these sign a guest in. */
const LINKED_IDS = [9001, 9112];
/** The individual broker's eligibility check fails. */
const UNCHECKABLE_ACCOUNT = 8;

export const requirements = [
  route<FormBody>('POST', urls.POST_REQUIREMENT_LITE, async ask => {
    const { body, say, state } = ask;
    const { account } = ownSession(ask);
    const wish = wishOf(state.world, body);
    if (!wish) return refuse(say('Some details of the request are missing.', 'بعض تفاصيل الطلب ناقصة.'));
    if (/^refused/i.test(body.fullName ?? ''))
      return refuse(say('We can’t take a request under this name.', 'لا يمكن قبول طلب بهذا الاسم.'));
    if (/^slow/i.test(body.fullName ?? '')) {
      await wait(12_000, undefined, { ref: false });
      throw new Stop(504, '');
    }
    for (const older of requirementsOf(state, account.id).filter(isReplaceable)) older.slug = 'req-inactive';
    const requirement: Requirement = {
      id: Math.max(FIRST_POSTED_ID, ...state.requirements.map(({ id }) => id + 1)),
      account: account.id,
      slug: ACTIVE,
      createdAt: new Date().toISOString(),
      wish,
      assignments: [],
      canGrow: true,
    };
    assign(state.world, requirement, FREE_BROKERS);
    state.requirements.push(requirement);
    account.fullName ||= body.fullName ?? '';
    state.requirementDrafts = state.requirementDrafts.filter(
      draft => draft.phoneNumber !== account.phoneNumber,
    );
    return ok({ requirementId: requirement.id });
  }),

  route('GET', `${urls.GET_REQ_ELIGIBILITY}:id`, ask => {
    const requirement = ownRequirement(ask, ask.params.id);
    return requirement.account === UNCHECKABLE_ACCOUNT
      ? refuse(ask.say('The plan can’t be checked now.', 'تعذّر التحقق من الباقة الآن.'))
      : ok({ eligibleToUpgrade: isEligible(ask.state.world, requirement) });
  }),

  route('GET', urls.GET_REQUIREMENT_LITE, ask => {
    const own = requirementsOf(ask.state, ownSession(ask).account.id);
    const [page, size] = [Number(ask.headers.pageno ?? 1), Number(ask.headers.size ?? 10)];
    return ok({
      count: own.length,
      nonPremium: own.filter(isReplaceable).length,
      requirement: own.slice((page - 1) * size, page * size).map(each => recordOf(each, ask)),
    });
  }),

  route('GET', urls.REQUIREMENT_MANAGER_API, ask => {
    const [latest] = requirementsOf(ask.state, sessionOf(ask)?.account.id);
    if (latest?.slug !== ACTIVE) return ok(null);
    const { requirementId, agentCount, premiumPkgPurchased, eligibleToUpgrade, title, location } = recordOf(
      latest,
      ask,
    );
    const { createdAt } = latest;
    return ok({
      requirementId,
      createdAt,
      agentCount,
      premiumPkgPurchased,
      eligibleToUpgrade,
      title,
      location,
    });
  }),

  // The requirement's owner gets the reminder's link by phone. If they open it as a guest, it signs them in.
  route('GET', `${urls.GET_SPECIFIC_REQUIREMENT}:id`, async ask => {
    const { params, query, say, state } = ask;
    const found = state.requirements.find(({ id }) => String(id) === params.id);
    const owner = state.accounts.find(({ id }) => id === found?.account);
    const reader = sessionOf(ask)?.account;
    if (!found || !owner || !(reader || (query.source && LINKED_IDS.includes(found.id))))
      return refuse(say('This request no longer exists.', 'هذا الطلب لم يعد موجودًا.'));
    if (reader && reader !== owner)
      throw new Stop(403, say('This is somebody else’s request.', 'هذا الطلب ليس لك.'));
    if (found.id === SLOW_ID) await wait(3000);
    return ok({
      auto_login: reader ? undefined : signIn(ask, owner).data,
      requirement: [recordOf(found, ask)],
    });
  }),

  route('GET', urls.GET_ASSIGNED_AGENTS, ask =>
    ok(ownRequirement(ask, ask.query.requirementId).assignments.map(each => agentOf(each, ask.language))),
  ),

  route('POST', urls.REQUEST_MORE_AGENTS, ask => {
    const requirement = ownRequirement(ask, ask.body.requirementId);
    const hasMore = requirement.slug === ACTIVE && requirement.canGrow;
    const added = assign(ask.state.world, requirement, hasMore ? FREE_BROKERS : 0);
    return ok(added.map(each => agentOf(each, ask.language)));
  }),

  route('POST', urls.DEACTIVATE_REQ_API, ask => {
    const active = requirementsOf(ask.state, ownSession(ask).account.id).find(isReplaceable);
    if (!active) return refuse(ask.say('You have no active request.', 'ليس لديك طلب نشط.'));
    active.slug = 'req-inactive';
    return ok();
  }),

  route('GET', urls.GET_NOTIFY_LEAD, ask => {
    const id = sessionOf(ask)?.account.id ?? 0;
    const match = ask.state.matches.get(id);
    ask.state.matches.delete(id);
    return ok(match ?? { requirementId: '', brokerId: '' });
  }),

  route('POST', urls.PAYMENT_DROPOUT_API, ask => {
    ownSession(ask);
    return ok();
  }),
];
