import {
  DEACTIVATE_REQ_API,
  GET_NOTIFY_LEAD,
  GET_REQUIREMENT_LITE,
  GET_SPECIFIC_REQUIREMENT,
  REQUIREMENT_MANAGER_API,
} from '#/services/endpoints/requirements';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { type Account, ownSession, sessionOf } from '../session/accounts';
import { signIn } from '../session/session';

interface Requirement {
  id: number;
  account: Account['id'];
  slug: 'req-match-in-progress' | 'req-inactive' | 'req-closed';
  isPremium: boolean;
  createdAt: string;
  bedrooms: string;
  min: number;
  max: number;
  agentCount: number;
}

const DAY = 86_400_000;

export const startRequirements = () => ({
  requirements: [
    {
      id: 9001,
      account: 4,
      slug: 'req-match-in-progress',
      isPremium: false,
      createdAt: new Date(Date.now() - 2 * DAY).toISOString(),
      bedrooms: '4,5',
      min: 1_500_000,
      max: 2_500_000,
      agentCount: 3,
    },
  ] as Requirement[],
  /** A broker was found for a requirement: told once, to the account that waits for it. */
  matches: new Map<Account['id'], { requirementId: number; brokerId: number }>([
    [4, { requirementId: 9001, brokerId: 1 }],
  ]),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startRequirements> {}
}

const recordOf = ({ id, slug, isPremium, createdAt, ...rest }: Requirement, say: Ask['say']) => ({
  ...rest,
  requirementId: id,
  title: say('Villa for sale in Riyadh', 'فيلا للبيع في الرياض'),
  propertyType: say('Villa', 'فيلا'),
  purpose: consts.PROPERTY_BUY,
  city: say('Riyadh', 'الرياض'),
  district: say('Al Malqa', 'الملقا'),
  location: say('Al Malqa, Riyadh', 'الملقا، الرياض'),
  createdAt,
  createdOn: createdAt,
  status:
    slug === 'req-match-in-progress'
      ? say('Finding agents', 'جارٍ البحث عن وسطاء')
      : say('Inactive', 'غير نشط'),
  statusSlug: slug,
  premiumPkgPurchased: isPremium,
  eligibleToUpgrade: !isPremium,
});

export const requirements = [
  route('GET', GET_REQUIREMENT_LITE, ask => {
    const { account } = ownSession(ask);
    const own = ask.state.requirements.filter(each => each.account === account.id);
    const [page, size] = [Number(ask.headers.pageno ?? 1), Number(ask.headers.size ?? 10)];
    return ok({
      count: own.length,
      nonPremium: own.filter(({ isPremium }) => !isPremium).length,
      requirement: own.slice((page - 1) * size, page * size).map(each => recordOf(each, ask.say)),
    });
  }),

  route('GET', REQUIREMENT_MANAGER_API, ask => {
    const id = sessionOf(ask)?.account.id;
    const latest = ask.state.requirements.findLast(({ account }) => account === id);
    if (!latest) return ok(null);
    const { requirementId, agentCount, premiumPkgPurchased, eligibleToUpgrade } = recordOf(latest, ask.say);
    return ok({ requirementId, agentCount, premiumPkgPurchased, eligibleToUpgrade });
  }),

  // The link to a requirement goes to its owner's phone: whoever opens it there as a guest is signed in.
  route('GET', `${GET_SPECIFIC_REQUIREMENT}:id`, ask => {
    const { params, say, state } = ask;
    const found = state.requirements.find(({ id }) => String(id) === params.id);
    const owner = state.accounts.find(({ id }) => id === found?.account);
    if (!found || !owner) return refuse(say('This request no longer exists.', 'هذا الطلب لم يعد موجودًا.'));
    const reader = sessionOf(ask)?.account;
    if (reader && reader !== owner)
      throw new Stop(403, say('This is somebody else’s request.', 'هذا الطلب ليس لك.'));
    return ok({
      auto_login: reader ? undefined : signIn(ask, owner).data,
      requirement: [recordOf(found, say)],
    });
  }),

  route('POST', DEACTIVATE_REQ_API, ask => {
    const { account } = ownSession(ask);
    const active = ask.state.requirements.find(
      each => each.account === account.id && each.slug === 'req-match-in-progress',
    );
    if (!active) return refuse(ask.say('You have no active request.', 'ليس لديك طلب نشط.'));
    active.slug = 'req-inactive';
    return ok();
  }),

  route('GET', GET_NOTIFY_LEAD, ask => {
    const id = sessionOf(ask)?.account.id ?? 0;
    const match = ask.state.matches.get(id);
    ask.state.matches.delete(id);
    return ok(match ?? { requirementId: '', brokerId: '' });
  }),
];
