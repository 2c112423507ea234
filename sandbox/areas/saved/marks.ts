import {
  SAVE_ALL_SERVER_FAV_URL,
  SAVE_FAV_URL,
  SAVE_LEAD_CONTACTED,
  UN_SAVE_FAV_URL,
} from '#/services/endpoints/saved';
import { consts } from '#/services/names/consts';
import { type Ask, ok, refuse, route, type State } from '../../server/route';
import { DEVELOPMENTS } from '../../world/developments';
import { EXAMPLES } from '../../world/examples';
import { followRefusal, holdRefusal } from '../auctions/follows';
import { cardOf } from '../listings/cards';
import { type Found, pageOf, search } from '../listings/listings';
import { type Account, readerOf, sessionOf } from '../session/accounts';

type Id = number | string;

/** Something that a person saved, saw, contacted or follows. */
interface Mark {
  id: Id;
  propIdentityType?: number;
  /** The project or plan of a unit or plot. */
  mainId?: Id | null;
}

const { masterPlan, mixedProject } = DEVELOPMENTS;
/** The developer has marked something of every kind; nobody else has marked anything. */
const DEVELOPER = 7;
const MARKED = {
  [consts.SAVE_TYPE_PROPERTY]: [masterPlan, mixedProject, EXAMPLES.rental, EXAMPLES.media],
  [consts.SAVE_TYPE_PROPERTY_CONTACTED]: [masterPlan, EXAMPLES.detailed],
  [consts.SAVE_TYPE_PROPERTY_SEEN]: [masterPlan, mixedProject, EXAMPLES.detailed, EXAMPLES.sold],
};

export const startMarks = () => ({
  /** By account and type, oldest first. */
  marks: new Map<string, Mark[]>(
    Object.entries(MARKED).map(([type, ids]) => [`${DEVELOPER} ${type}`, ids.map(id => ({ id }))]),
  ),
  /** Contacts with advertisers, exactly as the app told them. */
  leads: [] as object[],
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startMarks> {}
}

const same = (a?: Id | null, b?: Id | null) => String(a) === String(b);
const keyOf = ({ id }: Account, type: string) => `${id} ${type}`;
export const marksOf = ({ marks }: State, account: Account, type: string) =>
  marks.get(keyOf(account, type)) ?? [];
export const setMarks = ({ marks }: State, account: Account, type: string, list: Mark[]) =>
  marks.set(keyOf(account, type), list);

/** Older versions of the app send bare ids. */
const read = (sent: (Mark | Id)[] = []): Mark[] =>
  sent.map(each => (typeof each === 'object' ? each : { id: each }));

/** What lists carry of what was found; the hearts are those of the person who asks. */
export function cardsFor(ask: Omit<Ask, 'body'>) {
  const account = readerOf(ask);
  const saved = account ? marksOf(ask.state, account, consts.SAVE_TYPE_PROPERTY) : [];
  const ids = new Set(saved.map(({ id }) => String(id)));
  return ({ offer, distance }: Found) => ({
    ...cardOf(offer, ask),
    isFav: ids.has(String(offer.id)),
    ...(distance !== undefined && { distance: Math.max(0.1, Math.round(distance * 10) / 10) }),
  });
}

const isRental = ({ offer }: Found) => offer.type !== 'plan' && offer.purpose === consts.PROPERTY_RENT;
/** The project of a unit, the plan of a plot. */
function parentOf({ world }: State, { id, mainId }: Mark) {
  const entry = world.find(id);
  if (entry?.type === 'plot') return entry.plan.id;
  return (entry?.type === 'listing' && entry.unit?.project.id) || mainId;
}
const isGone = ({ world }: State, { id }: Mark) => {
  const entry = world.find(id);
  return entry?.type === 'listing' && (entry.status === 'sold' || entry.status === 'rented');
};

interface Write {
  type: string;
  entityIds: (Mark | Id)[];
}

interface Read extends Write {
  page: number;
  pageSize: number;
  onlyPropertyIds: boolean;
  allUserActions: boolean;
  filters: { propertyFor?: string | null };
}

const AUCTIONS: string[] = [
  consts.SAVE_TYPE_AUCTION,
  consts.SAVE_TYPE_SEEN_AUCTION,
  consts.SAVE_TYPE_CONTACTED_AUCTION,
  consts.SAVE_TYPE_AUCTION_NOTIFY,
  consts.FOLLOWED_AUCTION,
];

export const marks = [
  // A guest's marks stay on the device: the request is fine, and nothing is kept.
  route<Write>('POST', SAVE_FAV_URL, ask => {
    const { state, body, say } = ask;
    const { type = consts.SAVE_TYPE_PROPERTY } = body;
    const account = sessionOf(ask)?.account;
    const sent = read(body.entityIds);
    const [first] = sent;
    if (type === consts.SAVE_TYPE_PROPERTY && sent.length === 1 && first && isGone(state, first))
      return refuse(say('This home is no longer on the market.', 'لم يعد هذا العقار معروضًا.'));
    const refusal = type === consts.FOLLOWED_AUCTION && sent.length === 1 && followRefusal(ask, first?.id);
    if (refusal) return refusal;
    if (account) {
      const held = marksOf(state, account, type).filter(({ id }) => !sent.some(each => same(each.id, id)));
      const added = sent.map(mark => ({ ...mark, mainId: parentOf(state, mark) }));
      setMarks(state, account, type, [...held, ...added]);
    }
    return ok();
  }),

  route<Write>('POST', UN_SAVE_FAV_URL, ask => {
    const { state, body } = ask;
    const { type = consts.SAVE_TYPE_PROPERTY } = body;
    const account = sessionOf(ask)?.account;
    const sent = read(body.entityIds);
    const refusal = type === consts.FOLLOWED_AUCTION && sent.length === 1 && holdRefusal(ask, sent[0]?.id);
    if (refusal) return refusal;
    if (account) {
      // With a project go its units, with a plan its plots.
      const isSent = (mark: Mark) => sent.some(({ id }) => same(id, mark.id) || same(id, mark.mainId));
      const held = marksOf(state, account, type);
      setMarks(
        state,
        account,
        type,
        held.filter(mark => !isSent(mark)),
      );
    }
    return ok();
  }),

  route<Read>('POST', SAVE_ALL_SERVER_FAV_URL, ask => {
    const { state, body } = ask;
    const {
      allUserActions,
      entityIds,
      filters,
      onlyPropertyIds,
      page = 0,
      pageSize = consts.MAX_PERSONALIZE_COUNT,
    } = body;
    const type = allUserActions ? consts.FOLLOWED_AUCTION : (body.type ?? consts.SAVE_TYPE_PROPERTY);
    const account = sessionOf(ask)?.account;
    const held = account ? marksOf(state, account, type) : read(entityIds);
    const count = held.length;

    if (AUCTIONS.includes(type))
      return ok({
        ...(allUserActions
          ? { followed_auction: held.map(({ id }) => ({ entity_id: id, property_identity_type: '95' })) }
          : { auctions: held.map(({ id }) => ({ id, auctionId: id })) }),
        actions: [{ count }],
        count,
        total: count,
        // The dashboard shows one number for all that is saved.
        auctionsCount:
          type === consts.SAVE_TYPE_AUCTION && account
            ? count + marksOf(state, account, consts.SAVE_TYPE_PROPERTY).length
            : count,
        icon: type === consts.SAVE_TYPE_AUCTION_NOTIFY ? 'shown-interest' : 'saved-properties',
      });

    const purpose = filters?.propertyFor;
    const found = search(state.world, { fav: held });
    const isWanted = (entry: Found) => !purpose || isRental(entry) === (purpose === consts.PROPERTY_RENT);
    if (onlyPropertyIds) {
      const ids = found.filter(isWanted).map(({ offer }) => offer.id);
      return ok({ properties: ids, count: ids.length });
    }
    const propertiesForRentCount = found.filter(isRental).length;
    return ok({
      properties: pageOf(found.toReversed(), { page, pageSize }).map(cardsFor(ask)),
      contactDetails: {},
      count: found.length,
      propertiesForRentCount,
      propertiesForSaleCount: found.length - propertiesForRentCount,
    });
  }),

  route('POST', SAVE_LEAD_CONTACTED, ask => {
    sessionOf(ask);
    ask.state.leads.push(ask.body);
    return ok();
  }),

  route('GET', '/sandbox/leads', ({ state }) => state.leads),
];
