import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { ListingView, Part } from './listing';
import type { Id, ListingRecord } from './listingRecord';

const { PROPERTY_BUY: SALE, PROPERTY_RENT: RENT, PROPERTY_AUCTION: AUCTION } = consts;

/**
 * A list of the device, with its length and the time of the last addition; `type` is what the back end calls it when
 * it is written, `ids` what an answer with its ids is called.
 */
const place = <const Items extends string, const Numbers extends string = never>(
  type: string,
  items: Items,
  count?: Numbers,
  time?: Numbers,
  ids?: string,
) => ({ type, items, count, time, ids });

const {
  SAVE_TYPE_PROPERTY: SAVED,
  SAVE_TYPE_PROPERTY_SEEN: SEEN,
  SAVE_TYPE_PROPERTY_CONTACTED: MET,
} = consts;
/** Where a person's marks rest, by purpose. */
export const MARKS = {
  saved: {
    [SALE]: place(SAVED, 'favoriteItems', 'favoriteCount', 'favUpdateTime', consts.FAV_IDS_SALE),
    [RENT]: place(SAVED, 'favoriteRentItems', 'favoriteRentCount', 'favUpdateRentTime', consts.FAV_IDS_RENT),
    [AUCTION]: place(
      consts.SAVE_TYPE_AUCTION,
      'auctionFavItems',
      'auctionFavCount',
      'aucFavUpdateTime',
      consts.AUCTION_FAV_IDS,
    ),
  },
  seen: {
    [SALE]: place(SEEN, 'lastSeenItems', 'lastSeenCount', 'seenUpdateTime', consts.SEEN_FAV_IDS_SALE),
    [RENT]: place(
      SEEN,
      'lastSeenRentItems',
      'lastSeenRentCount',
      'seenRentUpdateTime',
      consts.SEEN_FAV_IDS_RENT,
    ),
    [AUCTION]: place(consts.SAVE_TYPE_SEEN_AUCTION, 'lastSeenAuctionItems'),
  },
  contacted: {
    [SALE]: place(MET, 'contactedItems', 'contactedCount', 'contactUpdateTime', consts.CONTACT_IDS_SALE),
    [RENT]: place(
      MET,
      'contactedRentItems',
      'contactedRentCount',
      'contactRentUpdateTime',
      consts.CONTACT_IDS_RENT,
    ),
    [AUCTION]: place(consts.SAVE_TYPE_CONTACTED_AUCTION, 'contactedAuctionItems'),
  },
};

export type MarkName = keyof typeof MARKS;
type AnyPlace = { [M in MarkName]: (typeof MARKS)[M][keyof (typeof MARKS)[M]] }[MarkName];
type Items = AnyPlace['items'];
type Numbers = NonNullable<AnyPlace['count' | 'time']>;
export type Place = { type: string; items: Items; count?: Numbers; time?: Numbers; ids?: string };
export const PLACES: readonly Place[] = Object.values(MARKS).flatMap(places => Object.values(places));

/** A listing or an auction that was saved, seen or contacted. */
export type Mark = {
  id: Id;
  propIdentityType?: Id;
  /** The project or plan of a saved unit or plot. */
  mainId?: Id | null;
  /** A guest's saved listing that could not be found any more. It keeps its heart, as it may come back. */
  isOffMarket?: boolean;
};
/** Older lists hold bare ids, all of them of properties. */
export type StoredMark = Mark | Id | null | undefined;

/** Something that the person marked or unmarked on this device, until their account has answered with it. */
export type Change = {
  type: string;
  items: Items;
  mark: Mark;
  on: boolean;
  /** Whose change it is; a guest's passes to whoever signs in next. */
  account?: Id;
  /** The account has taken it. */
  isTold?: boolean;
};
export const keyOf = (type: string, id: Id) => `${type} ${id}`;

export type MarkLists = { [N in Items]?: readonly StoredMark[] } & { [N in Numbers]?: number } & {
  /** Who is signed in. */
  account?: Id;
  /** Who signed in last: the lists hold that account's marks with the changes. Without one all marks are a guest's. */
  owner?: Id;
  /** By type and id. */
  changes?: { readonly [key: string]: Change };
  /** The keys of what is being told to the account, once for each request. */
  telling?: readonly string[];
  /** The lists that the account has answered with its marks. */
  answered?: readonly Items[];
  /** How many marks the account has last named of each list. */
  named?: { readonly [N in Items]?: number };
  /** What the account has last listed as saved, with all its facts. */
  listed?: readonly Id[];
};

/** What can be marked, as its card or page knows it. */
export type Item = {
  id?: Id | null;
  propIdentityTypeId?: Id;
  /** Sale, rent or auction; sale where nothing is told. */
  propertyFor?: string;
  /** The project or plan of a unit or plot. */
  mainId?: Id | null;
  /** Whether it was saved when the back end listed it. */
  isFav?: boolean;
};
export const itemOf = ({ id, kind, parent, info, record }: ListingView): Item => ({
  id,
  propIdentityTypeId: record.propIdentityTypeId,
  // Plans are saved among what is for sale, also those whose plots are let.
  propertyFor: kind === 'plan' ? SALE : info.propertyFor,
  mainId: parent,
  isFav: record.isFav,
});

export const isBare = (entry: StoredMark): entry is Id =>
  (typeof entry === 'number' || typeof entry === 'string') && Boolean(entry);
const asMarks = (list: readonly StoredMark[] = []) =>
  list.flatMap((entry): Mark[] => {
    if (isBare(entry)) return [{ id: entry, propIdentityType: consts.PROPERTY_SRP }];
    return typeof entry === 'object' && entry ? [entry] : [];
  });

/** Two lists as one in today's form; what the first holds is not taken from the second again. */
export function idToObjectWithUniqueValue(
  first: readonly StoredMark[] = [],
  second: readonly StoredMark[] = [],
) {
  const marks = asMarks(first);
  for (const mark of asMarks(second)) if (!marks.some(({ id }) => same(id, mark.id))) marks.push(mark);
  return marks;
}

/** A stored list in today's form, and whether it was in an older one. */
export const checkIfRequiredToUpdate = (list: readonly StoredMark[] = []) => ({
  isRequiredToUpgrade: list.some(isBare),
  data: asMarks(list),
});

/** The same for saved ones, whose type nobody knew; nothing where no number stands in the list. */
export const convertNumberIntoObject = (list: readonly StoredMark[] = []) =>
  list.some(entry => typeof entry === 'number')
    ? list.map(entry => (typeof entry === 'number' ? { id: entry, prop_identity_type: null } : entry))
    : undefined;

/** Whether a list, whatever its form, holds an id. */
export const isPropertyExist = (id: Id | null | undefined, list: readonly StoredMark[] = []) =>
  list.some(entry => same(typeof entry === 'object' ? entry?.id : entry, id));

const ROOMS: readonly string[] = [consts.BEDROOMS_NO, consts.BATHROOMS_NO];
/**
 * What a marked listing is if it is a unit or a plot, whose record looks like a home's. That record names the project or
 * plan, or else the person's own mark does. Which of them it is their mark tells; without one, what has rooms or a
 * `compoundId` is a unit.
 */
export function partOf(
  { id, compoundDetails, attributes }: ListingRecord,
  lists: MarkLists,
): Part | undefined {
  const marks = PLACES.flatMap(({ items }) => asMarks(lists[items]));
  const { compoundId, compundId } = compoundDetails ?? {};
  const parent = compoundId || compundId || marks.find(mark => mark.mainId && same(mark.id, id))?.mainId;
  if (!parent) return undefined;
  const isMarkedAs = (type: Id) =>
    marks.some(mark => same(mark.id, parent) && same(mark.propIdentityType, type));
  const hasRooms = attributes?.some(({ key }) => ROOMS.includes(key));
  const isPlot =
    isMarkedAs(consts.PROPERTY_MUHAKATAT_TYPE_ID) ||
    !(compoundId || hasRooms || isMarkedAs(consts.PROPERTY_COMPOUND_TYPE_ID));
  return { kind: isPlot ? 'plot' : 'unit', parent };
}

/** The lists in which an item may stand: a listing can change its purpose, an auction has ids of its own. */
function placesOf(mark: MarkName, { propertyFor }: Item): Place[] {
  const { [AUCTION]: auctions, ...listings } = MARKS[mark];
  return propertyFor === AUCTION ? [auctions] : Object.values(listings);
}

/**
 * Whether an item carries a mark. For a saved one the word of the back end's listing counts until the account's own
 * marks are known, unless the person has removed it since.
 */
export function isMarked(lists: MarkLists, mark: MarkName, item: Item) {
  const places = placesOf(mark, item);
  if (places.some(({ items }) => isPropertyExist(item.id, lists[items]))) return true;
  if (mark !== 'saved' || !item.isFav || !item.id || lists.account === undefined) return false;
  const isKnown = places.every(({ items }) => lists.answered?.includes(items));
  const isRemoved = places.some(({ type }) => lists.changes?.[keyOf(type, item.id ?? '')]);
  return !isKnown && !isRemoved;
}

/** What changes when lists are edited; one that stays as it was remains the same list. */
export function edit(
  lists: MarkLists,
  places: readonly Place[],
  change: (marks: Mark[], place: Place) => Mark[],
) {
  const edited: MarkLists = {};
  for (const each of places) {
    const before = lists[each.items];
    const marks = change(asMarks(before), each);
    edited[each.items] = JSON.stringify(marks) === JSON.stringify(before) ? before : marks;
    if (each.count) edited[each.count] = marks.length;
  }
  return edited;
}

/** Keeps for the account what has just changed. */
function note(lists: MarkLists, edited: MarkLists, news: Change[]): MarkLists {
  const { owner, account, changes = {} } = lists;
  if (owner === undefined) return edited;
  const now = { ...lists, ...edited };
  const older = Object.entries(changes).filter(
    ([, { on, mark, items }]) => !on || isPropertyExist(mark.id, now[items]),
  );
  // What a guest removes leaves only this device.
  const own = news.filter(({ on }) => on || account !== undefined);
  const newer = own.map(change => [keyOf(change.type, change.mark.id), { ...change, account }]);
  return { ...edited, changes: Object.fromEntries([...older, ...newer]) };
}

/** Unmarks ids, and with a project or plan its units or plots. */
function takeOff(lists: MarkLists, places: readonly Place[], ids: readonly StoredMark[]) {
  const isGone = ({ id, mainId }: Mark) => isPropertyExist(id, ids) || isPropertyExist(mainId, ids);
  const gone = places.flatMap(({ type, items }) =>
    asMarks(lists[items])
      .filter(isGone)
      .map(mark => ({ type, items, mark, on: false })),
  );
  return note(
    lists,
    edit(lists, places, marks => marks.filter(mark => !isGone(mark))),
    gone,
  );
}

/** Notes which of the saved listings that a guest has asked for are off the market, or back on it. */
export const noteOffMarket = (lists: MarkLists, asked: readonly Mark[], listed: readonly Item[]) =>
  edit(lists, placesOf('saved', {}), marks =>
    marks.map(({ isOffMarket, ...mark }) => {
      const isOff = isPropertyExist(mark.id, asked)
        ? !listed.some(({ id }) => same(id, mark.id))
        : isOffMarket;
      return isOff ? { ...mark, isOffMarket: true } : mark;
    }),
  );

/** What is saved of a purpose and on the market. */
export const savedOf = (lists: MarkLists, purpose: typeof SALE | typeof RENT) =>
  asMarks(lists[MARKS.saved[purpose].items]).filter(({ isOffMarket }) => !isOffMarket);

export const removeSaved = (lists: MarkLists, marks: readonly StoredMark[]) =>
  takeOff(lists, placesOf('saved', {}), marks);

/** What changes when an item is marked or unmarked: nothing where it is as wanted already. */
export function setMark(lists: MarkLists, mark: MarkName, item: Item, on: boolean): MarkLists {
  const { id, propIdentityTypeId, propertyFor = SALE, mainId = null } = item;
  const own = (MARKS[mark] as Record<string, Place>)[propertyFor];
  if (!own || !id) return {};
  const { type, items } = own;
  const added: Mark = {
    id,
    propIdentityType: propertyFor === AUCTION ? consts.PROPERTY_TYPE_ID : propIdentityTypeId,
    ...(mark === 'saved' && { mainId }),
  };
  const places = placesOf(mark, item);
  if (!on) {
    if (places.some(each => isPropertyExist(id, lists[each.items]))) return takeOff(lists, places, [id]);
    // The account may hold what this device has not heard of yet.
    return lists.account === undefined ? {} : note(lists, {}, [{ type, items, mark: added, on }]);
  }
  if (isPropertyExist(id, lists[items])) return {};
  // At the limit the oldest makes room, but no heart goes unless the person takes it away.
  const isFull = (marks: Mark[]) => mark !== 'saved' && marks.length >= consts.MAX_PERSONALIZE_COUNT;
  const edited = edit(lists, places, (marks, { items: where }) => {
    if (where !== items) return marks.filter(each => !same(each.id, id));
    return [...marks.slice(isFull(marks) ? 1 : 0), added];
  });
  if (own.time) edited[own.time] = Date.now();
  return note(lists, edited, [{ type, items, mark: added, on }]);
}

/** What a person can take over: their own changes and a guest's, or all marks where nobody has signed in before. */
export const changesFor = (lists: MarkLists, account?: Id): Change[] =>
  lists.owner === undefined
    ? PLACES.flatMap(({ type, items }) =>
        asMarks(lists[items]).map(mark => ({ type, items, mark, on: true })),
      )
    : Object.values(lists.changes ?? {}).filter(
        change => change.account === undefined || same(change.account, account),
      );

/** In this order the account is told. */
const TYPES = [
  SAVED,
  SEEN,
  consts.SAVE_TYPE_AUCTION,
  MET,
  consts.SAVE_TYPE_CONTACTED_AUCTION,
  consts.SAVE_TYPE_SEEN_AUCTION,
];
type Batch = { type: string; entityIds: Mark[] };

/** What a person's account has not been told yet, in one batch for each type. */
const untold =
  (on: boolean) =>
  (lists: MarkLists, user: { id?: Id }): Batch[] => {
    const changes = changesFor(lists, user.id).filter(
      ({ type, mark, ...change }) =>
        change.on === on && !change.isTold && !lists.telling?.includes(keyOf(type, mark.id)),
    );
    return TYPES.map(type => ({
      type,
      entityIds: changes
        .filter(change => change.type === type)
        .map(({ mark: { id, propIdentityType, mainId } }) => ({
          id,
          propIdentityType: propIdentityType ?? consts.PROPERTY_TYPE_ID,
          ...(mainId && { mainId }),
        })),
    })).filter(({ entityIds }) => entityIds.length > 0);
  };
/** Marks that a person's account lacks; those of another account are never among them. */
export const marksToUpload = untold(true);
/** Marks that the account still holds although the person has removed them. */
export const marksToRemove = untold(false);
