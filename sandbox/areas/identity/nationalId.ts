import { randomInt, randomUUID } from 'node:crypto';
import {
  ABSHER_USER_INFO_POST_URL,
  NATIONAL_ID_REQUEST_URL,
  RECENT_NATIONAL_ID_REQUEST_URL,
  VERIFICATION_STATUS_URL,
} from '#/services/endpoints/identity';
import { consts } from '#/services/names/consts';
import { facts, link, page, paragraph } from '../../server/page';
import { type Ask, ok, refuse, route, type State, Stop } from '../../server/route';
import { type Account, identity, ownSession } from '../session/accounts';

const ENDINGS = ['success', 'failed', 'expired'] as const;
const SECONDS = 180;

/** A request to the identity app. */
interface Check {
  requestId: string;
  account: Account;
  nationalId: string;
  random: string;
  until: number;
  ending?: (typeof ENDINGS)[number];
}

export const startNationalId = () => ({ identityChecks: [] as Check[] });
declare module '../../server/route' {
  interface State extends ReturnType<typeof startNationalId> {}
}

const statusOf = ({ ending, until }: Check) => ending ?? (until > Date.now() ? 'pending' : 'expired');
const waiting = (state: State) => state.identityChecks.filter(check => statusOf(check) === 'pending');

/** Ends a request as its user would in the identity app. */
function end(check: Check, status?: string) {
  check.ending = ENDINGS.find(ending => ending === status);
  if (check.ending !== 'success') return;
  const { account, nationalId } = check;
  const { fullName, englishName, arabicName } = account;
  const isCitizen = nationalId.startsWith('1');
  Object.assign(account, identity(nationalId, englishName || fullName, arabicName || fullName, isCitizen));
}

/** The refusal of an identity that another account holds, if one does. */
const refusalOf = ({ state, say }: Pick<Ask, 'state' | 'say'>, account: Account, nationalId: string) =>
  state.accounts.some(other => other !== account && other.absher_id === nationalId)
    ? refuse(say('Another account has this identity.', 'هذه الهوية مرتبطة بحساب آخر.'))
    : undefined;

type SignOn = Pick<Account, 'englishName' | 'arabicName'> & { nationalId: string; nationalityCode: string };

export const nationalId = [
  route<SignOn>('POST', ABSHER_USER_INFO_POST_URL, ask => {
    const { account } = ownSession(ask);
    const { nationalId = '', englishName = '', arabicName = '', nationalityCode } = ask.body;
    if (!nationalId) return refuse(ask.say('The identity could not be verified.', 'تعذّر التحقق من الهوية.'));
    const refusal = refusalOf(ask, account, nationalId);
    if (refusal) return refusal;
    const ksa_citizen = nationalityCode === consts.SA;
    Object.assign(account, identity(nationalId, englishName, arabicName, ksa_citizen));
    const UserVerifiedInfo = { absher_id: nationalId };
    return ok({ englishName, arabicName, ksa_citizen, absher_id: nationalId, UserVerifiedInfo });
  }),

  route('GET', RECENT_NATIONAL_ID_REQUEST_URL, ask => {
    const { account } = ownSession(ask);
    return ok({
      nationalId: ask.state.identityChecks.findLast(check => check.account === account)?.nationalId,
    });
  }),

  route<{ nationalId: string }>('POST', NATIONAL_ID_REQUEST_URL, ask => {
    const { account } = ownSession(ask);
    const { nationalId = '' } = ask.body;
    if (!/^\d{10}$/.test(nationalId)) return refuse(ask.say('This ID is not valid.', 'رقم الهوية غير صحيح.'));
    const refusal = refusalOf(ask, account, nationalId);
    if (refusal) return refusal;
    for (const older of waiting(ask.state)) if (older.account === account) end(older, 'expired');
    const created = { requestId: randomUUID(), random: String(randomInt(10, 100)) };
    ask.state.identityChecks.push({ ...created, account, nationalId, until: Date.now() + SECONDS * 1000 });
    return ok({ ...created, expiresIn: SECONDS });
  }),

  route('GET', `${VERIFICATION_STATUS_URL}:requestId`, ask => {
    const { account } = ownSession(ask);
    const check = ask.state.identityChecks.find(({ requestId }) => requestId === ask.params.requestId);
    if (check?.account !== account) throw new Stop(404, ask.say('No such request.', 'الطلب غير موجود.'));
    return ok({ status: statusOf(check) });
  }),

  route<{ status: string }>('POST', '/sandbox/identity', ({ state, body }) => {
    const checks = waiting(state);
    for (const check of checks) end(check, body.status);
    return ok(checks.map(({ nationalId, random }) => ({ nationalId, random })));
  }),

  // The identity app, for people who try the marketplace by hand.
  route('GET', '/pages/identity-app/:language', ({ state, params, query }, reply) => {
    const language = params.language === consts.EN ? 'en' : 'ar';
    const say = (en: string, ar: string) => (language === 'en' ? en : ar);
    const chosen = waiting(state).find(({ requestId }) => requestId === query.request);
    if (chosen) end(chosen, query.status);
    const blocks = waiting(state).flatMap(({ requestId, nationalId, random }) => [
      facts([
        [say('National ID', 'رقم الهوية'), nationalId],
        [say('Request number', 'رقم الطلب'), random],
      ]),
      link(say(`Select ${random}`, `اختيار ${random}`), `?request=${requestId}&status=success`, 'main'),
      link(say('Reject', 'رفض'), `?request=${requestId}&status=failed`, 'bad'),
      link(say('Let the time run out', 'انتهاء المهلة'), `?request=${requestId}&status=expired`),
    ]);
    const none = [
      paragraph(say('No request is waiting.', 'لا توجد طلبات.')),
      link(say('Refresh', 'تحديث'), '?'),
    ];
    return page(reply, language, say('Identity app', 'تطبيق الهوية'), ...(blocks.length ? blocks : none));
  }),
];
