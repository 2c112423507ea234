import type { AssignedAgent, PurchaseDetails } from '#/domain/requirement/records';
import { consts } from '#/services/names/consts';
import { type Ask, Stop } from '../../server/route';
import type { Advertiser, District, Kind, Purpose, World } from '../../world/records';
import { type Account, ownSession } from '../session/accounts';

export const ACTIVE = 'req-match-in-progress';
/** How many brokers a requirement gets at once, and how many more the premium plan brings. */
export const FREE_BROKERS = 3;
export const PREMIUM_BROKERS = 5;

/** What somebody looks for. */
export interface Wish {
  purpose: Purpose;
  kinds: Kind[];
  /** At least one, all in one city. */
  districts: [District, ...District[]];
  bedrooms: string[];
  min: number;
  max: number;
  payment?: 'cash' | 'mortgage';
  iam?: string;
  note?: string;
}

export interface Assignment {
  broker: Advertiser;
  /** The premium plan brought this broker. */
  isUnlocked: boolean;
  /** Set once the broker has been contacted. */
  actionType?: string;
  rating?: number;
}

export interface Requirement {
  id: number;
  account: Account['id'];
  slug: typeof ACTIVE | 'req-inactive' | 'req-closed';
  createdAt: string;
  wish: Wish;
  assignments: Assignment[];
  /** Further brokers may come, on request or with the premium plan. */
  canGrow: boolean;
  /** Present once the premium plan is bought. */
  purchase?: PurchaseDetails;
}

/** The brokers who offer something in the wanted districts; those whose listings fit best come first. */
export function brokersFor({ listings }: World, { districts, purpose, kinds, min, max }: Wish) {
  const scores = new Map<Advertiser, number>();
  for (const listing of listings) {
    const { advertiser } = listing;
    const isReachable = advertiser.phone && advertiser.whatsApp;
    if (advertiser.role !== 'broker' || !isReachable || listing.status !== 'available') continue;
    if (listing.purpose !== purpose || !districts.includes(listing.district)) continue;
    const isWanted = kinds.some(({ id }) => id === listing.kind.id);
    const fit = 1 + (isWanted ? 4 : 0) + (listing.price >= min && listing.price <= max ? 2 : 0);
    scores.set(advertiser, Math.max(scores.get(advertiser) ?? 0, fit));
  }
  return [...scores].sort(([, a], [, b]) => b - a).map(([broker]) => broker);
}

const furtherBrokers = (world: World, { wish, assignments }: Requirement) =>
  brokersFor(world, wish).filter(broker => !assignments.some(held => held.broker === broker));

/** Assigns up to `count` further brokers, and returns those. */
export function assign(world: World, requirement: Requirement, count: number) {
  const added = furtherBrokers(world, requirement)
    .slice(0, count)
    .map((broker): Assignment => ({ broker, isUnlocked: Boolean(requirement.purchase) }));
  requirement.assignments.push(...added);
  return added;
}

/** Gives a requirement the premium plan, and the brokers that come with it. */
export function upgrade(world: World, requirement: Requirement, purchase: PurchaseDetails) {
  requirement.purchase = purchase;
  assign(world, requirement, PREMIUM_BROKERS);
}

/** Whether a new requirement would replace this one. */
export const isReplaceable = ({ slug, purchase }: Requirement) => slug === ACTIVE && !purchase;
/** The premium plan is on offer only while it can bring all the brokers that it promises. */
export const isEligible = (world: World, requirement: Requirement) =>
  isReplaceable(requirement) &&
  requirement.canGrow &&
  furtherBrokers(world, requirement).length >= PREMIUM_BROKERS;

/** An account's requirements, newest first. */
export const requirementsOf = ({ requirements }: Ask['state'], account?: Account['id']) =>
  requirements.filter(each => each.account === account).reverse();

/** The signed-in person's requirement with this id. */
export function ownRequirement(ask: Ask<object>, id: unknown) {
  const found = requirementsOf(ask.state, ownSession(ask).account.id).find(
    each => String(each.id) === String(id),
  );
  if (!found) throw new Stop(404, ask.say('This request no longer exists.', 'هذا الطلب لم يعد موجودًا.'));
  return found;
}

export const agentOf = (
  { broker, isUnlocked, actionType, rating }: Assignment,
  language: Ask['language'],
): AssignedAgent => ({
  agentId: broker.id,
  name: broker.name[language],
  companyName: broker.company?.[language] ?? '',
  actionType: actionType ?? null,
  isUnlocked,
  brkrRating: rating ? { ratingValue: rating } : null,
  countryCode: consts.COUNTRY_CODE,
  phoneNumber: broker.phone,
  whatsappNumber: `${consts.COUNTRY_CODE}${broker.whatsApp}`,
});
