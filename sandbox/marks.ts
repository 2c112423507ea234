/*
 * Keeps what signed-in people marked, in one list for each account and type, and answers requests
 * to add, remove and read marks. Only ids and a few details are stored; whether a home is for sale
 * or rent is looked up in the world at each read. For guests nothing is kept, and a read works on
 * the marks that the request brings along. Leads are merely appended to a list.
 */
import { endpoints } from '#/services/endpoints';
import { consts } from '#/services/names/consts';
import { type Account, sessionOf } from './accounts';
import { ok, refuse, route } from './route';
import type { State } from './state';

type Id = number | string;

/** Something that a person saved, saw, contacted or follows. */
interface Mark {
  id: Id;
  propIdentityType?: number;
  /** The project or plan of a unit or plot. */
  mainId?: Id | null;
}

export const startMarks = () => ({
  /** By account and type, oldest first. */
  marks: new Map<string, Mark[]>(),
  /** Whom the app put in touch with an advertiser, as it told. */
  leads: [] as object[],
});

/**
 * Compares as text, so 12 and "12" are the same. A missing `mainId` becomes the word "undefined"
 * or "null" and matches no real id.
 */
const same = (a?: Id | null, b?: Id | null) => String(a) === String(b);
const keyOf = ({ id }: Account, type: string) => `${id} ${type}`;
export const marksOf = ({ marks }: State, account: Account, type: string) =>
  marks.get(keyOf(account, type)) ?? [];

/** Older versions of the app send bare ids. */
const read = (sent: (Mark | Id)[] = []): Mark[] =>
  sent.map(each => (typeof each === 'object' ? each : { id: each }));

/**
 * Ids that the world doesn't know, and entries without a purpose, count as for sale.
 */
const purposeOf = ({ world }: State, { id }: Mark) => {
  const entry = world.find(id);
  return entry && 'purpose' in entry ? entry.purpose : consts.PROPERTY_BUY;
};
/**
 * An id that the world doesn't know is not gone, so it can still be saved.
 */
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

/**
 * Types that a read answers in the form for auctions instead of the one for properties.
 */
const AUCTIONS: string[] = [
  consts.SAVE_TYPE_AUCTION,
  consts.SAVE_TYPE_SEEN_AUCTION,
  consts.SAVE_TYPE_CONTACTED_AUCTION,
  consts.SAVE_TYPE_AUCTION_NOTIFY,
  consts.FOLLOWED_AUCTION,
];

export const marks = [
  // A guest's marks stay on the device: the request is fine, and nothing is kept.
  route<Write>('POST', endpoints.SAVE_FAV_URL, ask => {
    const { state, body, say } = ask;
    const { type = consts.SAVE_TYPE_PROPERTY } = body;
    const account = sessionOf(ask)?.account;
    const sent = read(body.entityIds);
    const [first] = sent;
    // Only a single home is refused. A list of several is saved whole, even if some of them are
    // sold or rented.
    if (type === consts.SAVE_TYPE_PROPERTY && sent.length === 1 && first && isGone(state, first))
      return refuse(say('This home is no longer on the market.', 'لم يعد هذا العقار معروضًا.'));
    if (account) {
      // Saving a mark again replaces it and makes it the newest: with 1, 2, 3 held, sending 2
      // leaves 1, 3, 2.
      const held = marksOf(state, account, type).filter(({ id }) => !sent.some(each => same(each.id, id)));
      state.marks.set(keyOf(account, type), [...held, ...sent]);
    }
    return ok();
  }),

  route<Write>('POST', endpoints.UN_SAVE_FAV_URL, ask => {
    const { state, body } = ask;
    const { type = consts.SAVE_TYPE_PROPERTY } = body;
    const account = sessionOf(ask)?.account;
    const sent = read(body.entityIds);
    if (account) {
      // With a project go its units, with a plan its plots.
      const isSent = (mark: Mark) => sent.some(({ id }) => same(id, mark.id) || same(id, mark.mainId));
      state.marks.set(
        keyOf(account, type),
        marksOf(state, account, type).filter(mark => !isSent(mark)),
      );
    }
    return ok();
  }),

  route<Read>('POST', endpoints.SAVE_ALL_SERVER_FAV_URL, ask => {
    const { state, body } = ask;
    const {
      allUserActions,
      entityIds,
      filters,
      onlyPropertyIds,
      page = 0,
      pageSize = consts.MAX_PERSONALIZE_COUNT,
    } = body;
    // `allUserActions` wins over any type that is sent along.
    const type = allUserActions ? consts.FOLLOWED_AUCTION : (body.type ?? consts.SAVE_TYPE_PROPERTY);
    const account = sessionOf(ask)?.account;
    const held = account ? marksOf(state, account, type) : read(entityIds);
    const count = held.length;

    // Auctions come as bare ids, oldest first and without paging.
    if (AUCTIONS.includes(type))
      return ok({
        auctions: [],
        followed_auction: held.map(({ id }) => ({ entity_id: id })),
        actions: [{ count }],
        count,
        total: count,
        auctionsCount: count,
        icon: type === consts.SAVE_TYPE_AUCTION_NOTIFY ? 'shown-interest' : 'saved-properties',
      });

    const purpose = filters?.propertyFor;
    // This short form isn't paged either; without a purpose in the filters it holds every mark.
    if (onlyPropertyIds)
      return ok({ properties: held.filter(mark => !purpose || purposeOf(state, mark) === purpose), count });

    // Counted over all marks, not over the page, so both totals stay the same while the user
    // scrolls. Everything not for rent counts as for sale: of 5 marks with 2 for rent, 3 are for
    // sale.
    const propertiesForRentCount = held.filter(
      mark => purposeOf(state, mark) === consts.PROPERTY_RENT,
    ).length;
    // Newest first. `toReversed` makes a copy, whereas `reverse` would turn round the stored list
    // itself and spoil its order for later saves and reads.
    return ok({
      properties: held
        .toReversed()
        .slice(page * pageSize, (page + 1) * pageSize)
        .map(mark => ({
          id: mark.id,
          propIdentityTypeId: mark.propIdentityType,
          propertyFor: purposeOf(state, mark),
        })),
      contactDetails: {},
      count,
      propertiesForRentCount,
      propertiesForSaleCount: count - propertiesForRentCount,
    });
  }),

  route('POST', endpoints.SAVE_LEAD_CONTACTED, ask => {
    // `userId` comes after the body, so it overrides one that was sent. For a guest it is
    // undefined.
    ask.state.leads.push({ ...ask.body, userId: sessionOf(ask)?.account.id });
    return ok();
  }),
];
