import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { Id } from './listingRecord';
import {
  type Change,
  changesFor,
  edit,
  type Item,
  idToObjectWithUniqueValue,
  isBare,
  isMarked,
  isPropertyExist,
  keyOf,
  MARKS,
  type Mark,
  type MarkLists,
  PLACES,
  type Place,
  type StoredMark,
} from './marks';

/** The lists pass to the person who signs in: what came from another account leaves the device. */
export function claimMarks(lists: MarkLists, account: Id): MarkLists | undefined {
  if (same(lists.account, account)) return undefined;
  const changes = changesFor(lists, account).map(change => ({ ...change, account }));
  const isOwn = ({ id }: Mark, { type }: Place) =>
    changes.some(change => change.on && change.type === type && same(change.mark.id, id));
  return {
    ...(!same(lists.owner, account) &&
      edit(lists, PLACES, (marks, each) => marks.filter(mark => isOwn(mark, each)))),
    account,
    owner: account,
    changes: Object.fromEntries(changes.map(change => [keyOf(change.type, change.mark.id), change])),
  };
}

/** Whoever has signed in takes over what they and a guest have marked in another record of this device. */
export function joinMarks(lists: MarkLists, others: MarkLists = {}): MarkLists | undefined {
  const { account } = lists;
  if (account === undefined) return undefined;
  const own = { ...others, ...claimMarks(others, account) };
  return {
    ...edit(lists, PLACES, (marks, { items }) => idToObjectWithUniqueValue(own[items], marks)),
    changes: { ...own.changes, ...lists.changes },
  };
}

/** What a request tells the account: these carry a mark of this type, or no longer do. */
type Told = { type?: string; entityIds?: readonly Mark[] };
const keysOf = ({ type = '', entityIds = [] }: Told) => entityIds.map(({ id }) => keyOf(type, id));

export const startTelling = ({ telling = [] }: MarkLists, told: Told): MarkLists => ({
  telling: [...telling, ...keysOf(told)],
});

/**
 * A request has ended. What was refused is undone, but for a whole list, whose refusal says nothing of a single mark.
 * What got no answer stays as the person wants it, to be told again.
 */
export function endTelling(
  lists: MarkLists,
  told: Told,
  on: boolean,
  end: 'taken' | 'refused' | 'failed',
): MarkLists {
  const keys = keysOf(told);
  const telling = [...(lists.telling ?? [])];
  for (const key of keys) if (telling.includes(key)) telling.splice(telling.indexOf(key), 1);
  if (end === 'failed' || (end === 'refused' && keys.length > 1)) return { telling };

  // The units and plots that went with their project or plan come back with it.
  const isRefusedRemoval = end === 'refused' && !on;
  // After another tap the answer to an earlier one says nothing any more.
  const isMeant = ([key, change]: [string, Change]) =>
    change.on === on &&
    !change.isTold &&
    !telling.includes(key) &&
    (keys.includes(key) || (isRefusedRemoval && isPropertyExist(change.mark.mainId, told.entityIds)));
  const changes = Object.entries(lists.changes ?? {});
  if (end === 'taken')
    return {
      telling,
      changes: Object.fromEntries(
        changes.map(each => (isMeant(each) ? [each[0], { ...each[1], isTold: true }] : each)),
      ),
    };
  const places = PLACES.filter(({ type }) => type === told.type);
  const undone = changes.filter(isMeant).map(([, change]) => change);
  return {
    telling,
    changes: Object.fromEntries(changes.filter(each => !isMeant(each))),
    ...edit(lists, places, (marks, { items }) => {
      const here = undone.filter(change => change.items === items).map(({ mark }) => mark);
      return on ? marks.filter(({ id }) => !isPropertyExist(id, here)) : [...marks, ...here];
    }),
  };
}

/**
 * A bare id tells less than the mark that is here already, such as the project of a unit. What a guest could not find is on
 * the market again.
 */
const toOwn = (marks: readonly Mark[]) => (entry: StoredMark) => {
  const own = isBare(entry) && marks.find(({ id }) => same(id, entry));
  return own ? { ...own, isOffMarket: undefined } : entry;
};

/**
 * Takes the marks that the account holds for one list; what it has not been told yet stays as the person wants it. The ids
 * may not be all: what the account has listed as saved stays until the next list or the person takes it out, and every
 * heart does where the account counts more than it names.
 */
export function takeIds(
  lists: MarkLists,
  ids: string,
  held: readonly StoredMark[] = [],
  count = 0,
): MarkLists | undefined {
  const own = PLACES.find(each => each.ids === ids);
  if (!own || lists.account === undefined) return undefined;
  const changes = Object.entries(lists.changes ?? {});
  const open = changes.map(([, change]) => change).filter(({ type, isTold }) => type === own.type && !isTold);
  const isSaved = own.type === consts.SAVE_TYPE_PROPERTY;
  // The account may count what is saved of both purposes.
  const other = PLACES.find(({ type, items }) => type === own.type && items !== own.items)?.items;
  // The other list may hold what was removed elsewhere, and the account's last answer lack what was saved since.
  const numbers = other ? [lists[other]?.length, lists.named?.[other]] : [];
  const isBoth = numbers.some((number = 0) => held.length + number === Number(count));
  const isCut = isSaved && held.length < count && !isBoth;
  const stays = ({ id }: Mark) => isCut || (isSaved && isPropertyExist(id, lists.listed));
  return {
    named: { ...lists.named, [own.items]: held.length },
    ...edit(lists, [own], marks => [
      ...idToObjectWithUniqueValue(held.map(toOwn(marks)), marks.filter(stays)).filter(
        ({ id }) => !open.some(({ mark }) => same(mark.id, id)),
      ),
      ...open.filter(({ on, items }) => on && items === own.items).map(({ mark }) => mark),
    ]),
    ...(!isCut && {
      changes: Object.fromEntries(changes.filter(([, { items, isTold }]) => items !== own.items || !isTold)),
      answered: [...new Set([...(lists.answered ?? []), own.items])],
    }),
  };
}

/** What the account lists as saved has its heart at once, also when it was saved elsewhere. Pages from 0 make up the list. */
export function takeSaved(lists: MarkLists, listed: readonly Item[] = [], page = 0): MarkLists | undefined {
  if (lists.account === undefined) return undefined;
  const { [consts.PROPERTY_BUY]: sale, [consts.PROPERTY_RENT]: rent } = MARKS.saved;
  const isNews = (item: Item) => {
    const change = lists.changes?.[keyOf(sale.type, item.id ?? '')];
    // What the account knows to be removed here, and lists all the same, was saved again elsewhere.
    return !isMarked(lists, 'saved', item) && (!change || change.isTold);
  };
  const news = listed.filter(isNews);
  /** What came as a bare id has its kind from now on, and its project or plan. */
  const known = (mark: Mark): Mark => {
    const item = listed.find(({ id }) => same(id, mark.id));
    const { propIdentityTypeId: propIdentityType = mark.propIdentityType, mainId } = item ?? {};
    return item ? { ...mark, propIdentityType, ...(mainId && { mainId }) } : mark;
  };
  const marked = edit(lists, [sale, rent], (marks, { items }) => [
    ...marks.map(known),
    ...news.flatMap(({ id, propIdentityTypeId: propIdentityType, propertyFor, mainId = null }) =>
      id && items === (propertyFor === consts.PROPERTY_RENT ? rent : sale).items
        ? [{ id, propIdentityType, mainId }]
        : [],
    ),
  ]);
  const before = page ? (lists.listed ?? []) : [];
  return { ...marked, listed: [...before, ...listed.flatMap(({ id }) => id ?? [])] };
}
