import type { Id } from '#/domain/listing/listingRecord';
import { API_KEY_PROPERTY_VERIFICATION } from '#/domain/posting/steps';
import { same } from '#/services/formats';
import { listingStatus } from '#/services/names/listingStatus';
import { type Ask, type State, Stop } from '../../server/route';
import type { Listing, World } from '../../world/records';
import { type Account, ownSession } from '../session/accounts';
import { seatOf } from '../subUsers/team';
import { listingOf, sectionsOf } from './convert';
import type { Posting } from './posting';

export const startPostings = () => ({
  /** Oldest first. */
  postings: [] as Posting[],
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startPostings> {}
}

const { TAB_TYPE_ACTIVE, TAB_TYPE_INCOMPLETE, TAB_TYPE_SOLDID, TAB_TYPE_RENTEDID } = listingStatus;

/** The statuses with which a listing stands on the market. */
const ON_MARKET: Record<number, Listing['status'] | undefined> = {
  [TAB_TYPE_ACTIVE]: 'available',
  [TAB_TYPE_SOLDID]: 'sold',
  [TAB_TYPE_RENTEDID]: 'rented',
};

/** Adds a draft, or whatever `fields` make of it. */
export function addPosting(state: State, fields: Partial<Posting> & Pick<Posting, 'accountId'>) {
  const number = state.postings.length + 1;
  const posting: Posting = {
    id: 400_000 + number,
    postPropertyId: String(700_000 + number),
    status: TAB_TYPE_INCOMPLETE,
    sections: {},
    currentStep: '',
    createdAt: Date.now(),
    updatedAt: Date.now(),
    ...fields,
  };
  state.postings.push(posting);
  return posting;
}

/**
 * Makes a posting from a listing of the world, without changing the market. An active posting is that listing
 * itself. Any other posting is a copy, which can enter the market when its status changes.
 */
export const seedPosting = (
  state: State,
  model: Listing,
  fields: Partial<Posting> & Pick<Posting, 'accountId' | 'status'>,
) =>
  addPosting(state, {
    ...(fields.status === TAB_TYPE_ACTIVE && { id: model.id }),
    model,
    sections: sectionsOf(model),
    isVerified: model.verified,
    currentStep: API_KEY_PROPERTY_VERIFICATION,
    createdAt: model.postedAt,
    updatedAt: model.updatedAt,
    ...fields,
  });

/** A posting by either of its ids. */
export const findPosting = ({ postings }: State, id?: Id) =>
  postings.find(posting => same(posting.postPropertyId, id) || same(posting.id, id));

/** Who owns an account's new postings. The company owns those of a sub-user, who stays in charge of them. */
export function authorOf(state: State, account: Account): Pick<Posting, 'accountId' | 'subUserId'> {
  const { company, member } = seatOf(state, account) ?? {};
  return { accountId: (company ?? account).id, subUserId: member?.id };
}

/** The posting that a request names. It must belong to the sender, or to the sender's company. */
export function ownPosting(ask: Pick<Ask, 'state' | 'headers' | 'say'>, id?: Id) {
  const { account } = ownSession(ask);
  const posting = findPosting(ask.state, id);
  if (posting && [account.id, authorOf(ask.state, account).accountId].includes(posting.accountId))
    return posting;
  throw new Stop(404, ask.say('We could not find this listing.', 'لم نعثر على هذا الإعلان.'));
}

/** Worlds are shared between resets and cached by identity, so a change makes a new one. */
function withListing(world: World, id: number, listing?: Listing): World {
  const others = world.listings.filter(other => other.id !== id);
  return {
    ...world,
    listings: listing ? [listing, ...others].sort((a, b) => b.postedAt - a.postedAt) : others,
    find: wanted => (Number(wanted) === id ? listing : world.find(wanted)),
  };
}

/** Brings search, map and detail in line with a posting that has changed. */
export function publish(state: State, posting: Posting) {
  posting.updatedAt = Date.now();
  const status = ON_MARKET[posting.status];
  const listing = status && listingOf(state, posting);
  if (listing || state.world.find(posting.id))
    state.world = withListing(state.world, posting.id, listing && { ...listing, status });
}

export function setStatus(state: State, posting: Posting, status: number) {
  posting.status = status;
  publish(state, posting);
}
