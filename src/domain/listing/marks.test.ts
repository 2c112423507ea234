import { consts } from '#/services/names/consts';
import { claimMarks, endTelling, joinMarks, takeIds, takeSaved } from './accountMarks';
import { listingView } from './listing';
import type { ListingRecord } from './listingRecord';
import {
  convertNumberIntoObject,
  type Item,
  isMarked,
  itemOf,
  type MarkLists,
  marksToUpload,
  partOf,
  removeSaved,
  type StoredMark,
  savedOf,
  setMark,
} from './marks';

const { PROPERTY_BUY: SALE, PROPERTY_RENT: RENT, PROPERTY_AUCTION: AUCTION } = consts;
const NOW = 1_000;
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(NOW));

const ids = (list: readonly StoredMark[] = []) =>
  list.map(entry => (typeof entry === 'object' ? entry?.id : entry));

const home: Item = { id: 7, propIdentityTypeId: 95, propertyFor: SALE };
const full = Array.from({ length: consts.MAX_PERSONALIZE_COUNT }, (_, index) => ({ id: 100 + index }));

const mark = { id: 7, propIdentityType: 95, mainId: null };
const OF_9 = { compoundDetails: { compundId: 9 } };
const UNIT_OF_9 = { compoundDetails: { compoundId: 9 } };
const [PLOT, UNIT] = (['plot', 'unit'] as const).map(kind => ({ kind, parent: 9 }));
const noRentals = { favoriteRentItems: [], favoriteRentCount: 0 };

test.each<[string, MarkLists, 'saved' | 'seen', Item, boolean, MarkLists]>([
  [
    'a saved home stands last, with its count and the time',
    { favoriteItems: [{ id: 1 }] },
    'saved',
    home,
    true,
    { favoriteItems: [{ id: 1 }, mark], favoriteCount: 2, favUpdateTime: NOW, ...noRentals },
  ],
  [
    'at the limit the oldest that was seen makes room',
    { lastSeenItems: full },
    'seen',
    home,
    true,
    {
      lastSeenItems: [...full.slice(1), { id: 7, propIdentityType: 95 }],
      lastSeenCount: 50,
      seenUpdateTime: NOW,
      lastSeenRentItems: [],
      lastSeenRentCount: 0,
    },
  ],
  [
    'no heart makes room for another, also without an account',
    { favoriteItems: full },
    'saved',
    home,
    true,
    { favoriteItems: [...full, mark], favoriteCount: 51, favUpdateTime: NOW, ...noRentals },
  ],
  ['what is saved stays where it is', { favoriteItems: [{ id: '7' }] }, 'saved', home, true, {}],
  ['what is not saved cannot be removed', { favoriteItems: [{ id: 1 }] }, 'saved', home, false, {}],
  [
    'a home saved for sale is removed for rent too',
    { favoriteItems: [{ id: 7 }] },
    'saved',
    { ...home, propertyFor: RENT },
    false,
    { favoriteItems: [], favoriteCount: 0, ...noRentals },
  ],
  [
    'a bare id of an older version is found',
    { favoriteItems: [5, 7] },
    'saved',
    home,
    false,
    { favoriteItems: [{ id: 5, propIdentityType: 95 }], favoriteCount: 1, ...noRentals },
  ],
  [
    'a plan takes its plots along',
    {
      favoriteItems: [{ id: 3 }, { id: 31, mainId: '3' }],
      favoriteRentItems: [{ id: 32, mainId: 3 }, { id: 8 }],
    },
    'saved',
    { id: 3, propIdentityTypeId: 97, propertyFor: SALE },
    false,
    { favoriteItems: [], favoriteCount: 0, favoriteRentItems: [{ id: 8 }], favoriteRentCount: 1 },
  ],
  [
    'an auction with the id of a saved home is another thing',
    { favoriteItems: [{ id: 7 }] },
    'saved',
    { id: 7, propertyFor: AUCTION },
    true,
    { auctionFavItems: [mark], auctionFavCount: 1, aucFavUpdateTime: NOW },
  ],
  ['what was seen keeps its place', { lastSeenItems: [7, { id: 8 }] }, 'seen', home, true, {}],
])('%s', (_, lists, name, item, on, expected) => {
  const before = structuredClone(lists);
  const changed = setMark(lists, name, item, on);
  expect(changed).toEqual(expected);
  expect(isMarked({ ...lists, ...changed }, name, item)).toBe(on);
  expect(lists).toEqual(before);
});

test.each([
  [consts.PROPERTY_MUHAKATAT_TYPE_ID, SALE],
  [consts.PROPERTY_COMPOUND_TYPE_ID, RENT],
])('of what is let, type %s is saved for %s', (propIdentityTypeId, purpose) => {
  const view = listingView({ id: 1, propIdentityTypeId, projectInfo: { propertyFor: RENT } });
  expect(itemOf(view).propertyFor).toBe(purpose);
});

test.each<[string, Partial<ListingRecord>, MarkLists, ReturnType<typeof partOf>]>([
  ['a home', {}, { favoriteItems: [7, { id: 9 }] }, undefined],
  [
    'a plot, by its mark',
    {},
    {
      favoriteItems: [
        { id: '9', propIdentityType: 97 },
        { ...mark, mainId: 9 },
      ],
    },
    PLOT,
  ],
  ['a plot, by its record', OF_9, { lastSeenItems: [{ id: 9, propIdentityType: 97 }] }, PLOT],
  ['a unit, by its record', UNIT_OF_9, { contactedItems: [{ id: 9, propIdentityType: 96 }] }, UNIT],
  ['a shop without rooms, whose project has a bare id', UNIT_OF_9, { favoriteItems: [9] }, UNIT],
  ['land of what was never marked', OF_9, {}, PLOT],
  ['rooms in what was never marked', { ...OF_9, attributes: [{ key: consts.BEDROOMS_NO }] }, {}, UNIT],
])('among the marks stands %s', (_, record, lists, part) => {
  expect(partOf({ id: 7, ...record }, lists)).toEqual(part);
});

test('older lists of saved numbers become records once', () => {
  const record = { id: 2, propIdentityType: 1 };
  expect(convertNumberIntoObject([1, record])).toEqual([{ id: 1, prop_identity_type: null }, record]);
  expect(convertNumberIntoObject([record])).toBeUndefined();
});

describe('what an account is told', () => {
  const guest: MarkLists = {
    favoriteItems: [5, { id: 6, propIdentityType: 96, mainId: null }],
    favoriteRentItems: [{ id: 8, propIdentityType: 95, mainId: 3 }],
    contactedAuctionItems: [9],
  };

  test('all that a guest has, in today’s form and in one batch for each type', () => {
    expect(marksToUpload(guest, { id: 1 })).toEqual([
      {
        type: consts.SAVE_TYPE_PROPERTY,
        entityIds: [
          { id: 5, propIdentityType: 95 },
          { id: 6, propIdentityType: 96 },
          { id: 8, propIdentityType: 95, mainId: 3 },
        ],
      },
      { type: consts.SAVE_TYPE_CONTACTED_AUCTION, entityIds: [{ id: 9, propIdentityType: 95 }] },
    ]);
    expect(marksToUpload({}, { id: 1 })).toEqual([]);
  });

  test('never what came from another account, though it was not sent yet', () => {
    const first = { ...guest, ...claimMarks(guest, 1) };
    const left = { ...first, account: undefined };
    const later = { ...left, ...setMark(left, 'saved', home, true) };
    expect(marksToUpload(later, { id: 2 }).map(({ entityIds }) => ids(entityIds))).toEqual([[7]]);
    expect(marksToUpload(later, { id: 1 }).map(({ entityIds }) => ids(entityIds))).toEqual([
      [5, 6, 8, 7],
      [9],
    ]);
    const second = { ...later, ...claimMarks(later, 2) };
    expect([
      ids(second.favoriteItems),
      ids(second.favoriteRentItems),
      ids(second.contactedAuctionItems),
    ]).toEqual([[7], [], []]);
  });

  test('what a guest has in another record, but nothing of another account there', () => {
    const own: MarkLists = { account: 1, owner: 1, favoriteItems: [{ id: 4 }] };
    const joined = { ...own, ...joinMarks(own, guest) };
    expect(ids(joined.favoriteItems)).toEqual([5, 6, 4]);
    expect(marksToUpload(joined, { id: 1 })).toEqual(marksToUpload(guest, { id: 1 }));
    expect(joinMarks(own, { account: 2, owner: 2, favoriteItems: [{ id: 3 }] })).toMatchObject({
      favoriteItems: [{ id: 4 }],
      changes: {},
    });
  });

  test('a refused list stays to be told again; the account’s ids do not remove it', () => {
    const own = { ...guest, ...claimMarks(guest, 1) };
    const [told] = marksToUpload(own, { id: 1 });
    const refused = { ...own, ...endTelling(own, told ?? {}, true, 'refused') };
    const known = { ...refused, ...takeIds(refused, consts.FAV_IDS_SALE, [{ id: 4 }]) };
    expect(ids(known.favoriteItems)).toEqual([4, 5, 6]);
    expect(marksToUpload(known, { id: 1 })[0]).toEqual(told);
    const taken = { ...known, ...endTelling(known, told ?? {}, true, 'taken') };
    expect(ids(takeIds(taken, consts.FAV_IDS_SALE, [{ id: 4 }])?.favoriteItems)).toEqual([4]);
  });

  test('its bare ids take no unit from its project, and some of many take no heart', () => {
    const own = { ...guest, ...claimMarks(guest, 1) };
    const taken = { ...own, ...endTelling(own, marksToUpload(own, { id: 1 })[0] ?? {}, true, 'taken') };
    expect(takeIds(taken, consts.FAV_IDS_RENT, ['8'])).toMatchObject({
      favoriteRentItems: guest.favoriteRentItems,
    });
    // 6 was removed elsewhere; the second that is counted is for rent.
    expect(ids(takeIds(taken, consts.FAV_IDS_SALE, [5], 2)?.favoriteItems)).toEqual([5]);
    const many = { ...taken, ...takeIds(taken, consts.FAV_IDS_SALE, [21], 300) };
    expect(ids(many.favoriteItems)).toEqual([21, 5, 6]);
    const less = { ...many, ...removeSaved(many, [6]) };
    const told = { type: consts.SAVE_TYPE_PROPERTY, entityIds: [{ id: 6 }] };
    const later = { ...less, ...endTelling(less, told, false, 'taken') };
    const again = { ...later, ...takeIds(later, consts.FAV_IDS_SALE, [21], 299) };
    // Lists that were read before still call it saved.
    expect(isMarked(again, 'saved', { id: 6, isFav: true })).toBe(false);
    expect(isMarked(again, 'saved', { id: 22, isFav: true })).toBe(true);
    // Saved again elsewhere.
    expect(ids(takeSaved(again, [{ id: 6 }])?.favoriteItems)).toEqual([21, 5, 6]);
  });

  test('it may count the hearts of both purposes: those removed elsewhere go', () => {
    let own: MarkLists = {
      ...guest,
      ...claimMarks(guest, 1),
      changes: {},
      favoriteRentItems: [{ id: 8 }, { id: 9 }],
    };
    const held = [
      [consts.FAV_IDS_SALE, 5],
      [consts.FAV_IDS_RENT, 8],
    ] as const;
    for (const [name, id] of [...held, ...held]) own = { ...own, ...takeIds(own, name, [id], 2) };
    expect([ids(own.favoriteItems), ids(own.favoriteRentItems)]).toEqual([[5], [8]]);
  });

  test('what it names is on the market again', () => {
    const own = { ...guest, favoriteItems: [{ id: 5, isOffMarket: true }] };
    const claimed = { ...own, ...claimMarks(own, 1), changes: {} };
    const taken = { ...claimed, ...takeIds(claimed, consts.FAV_IDS_SALE, [5]) };
    expect(ids(savedOf(taken, consts.PROPERTY_BUY))).toEqual([5]);
  });

  test('what it lists as saved has a heart at once, but for what was just removed here', () => {
    const own = { ...guest, ...claimMarks(guest, 1) };
    const less = { ...own, ...removeSaved(own, [6]) };
    const listed = [{ id: 5 }, { id: 6 }, { id: 11 }, { id: 12, propertyFor: consts.PROPERTY_RENT }];
    const known = { ...less, ...takeSaved(less, listed) };
    expect([ids(known.favoriteItems), ids(known.favoriteRentItems)]).toEqual([
      [5, 11],
      [8, 12],
    ]);
    // An answer with some ids doesn't say that the others have gone.
    const later = { ...known, ...removeSaved(known, [5]) };
    expect(ids(takeIds(later, consts.FAV_IDS_SALE, [21])?.favoriteItems)).toEqual([21, 11]);
    const further = { ...later, ...takeSaved(later, [{ id: 13 }], 1) };
    expect(ids(takeIds(further, consts.FAV_IDS_SALE, [21])?.favoriteItems)).toEqual([21, 11, 13]);
    expect(takeSaved(guest, listed)).toBeUndefined();
    // A bare id had not told that 11 is a unit of project 5.
    const told = { ...known, ...takeSaved(known, [{ id: 5 }, { id: 11, mainId: 5 }]) };
    expect(ids(removeSaved(told, [5]).favoriteItems)).toEqual([]);
  });
});
