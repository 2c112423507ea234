import {
  claimMarks,
  endTelling,
  joinMarks,
  startTelling,
  takeIds,
  takeSaved,
} from '#/domain/listing/accountMarks';
import {
  isBare,
  isMarked,
  MARKS,
  type MarkLists,
  type MarkName,
  noteOffMarket,
  PLACES,
  partOf,
  removeSaved,
  type StoredMark,
  setMark,
} from '#/domain/listing/marks';
import { changes, joinSlices } from '#/features/session/record';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { reportMissing } from '#/services/names/fields';
import type { ActionOf, ActionType } from '#/state/actions';
import type { Answer } from '#/state/answersSlice';
import { slice } from '#/state/slice';
import { type Entity, type MarkedListing, type MarksBody, meant, type PersonalizeRequest } from './actions';
import type { PersonalizeState } from './record';

const KEPT: readonly string[] = [
  ...PLACES.flatMap(({ items, count = '', time = '' }) => [items, count, time]),
  'owner',
  'changes',
];
/** Signing out leaves the marks on the device, with what tells whose they are, and nothing else. */
const forget = (state: PersonalizeState): PersonalizeState =>
  Object.fromEntries(
    Object.entries(state).map(([field, value]) => [field, KEPT.includes(field) ? value : undefined]),
  );

const mark =
  (name: MarkName) =>
  ({ data }: { data: MarkedListing }, state: PersonalizeState) =>
    setMark(state, name, meant(data), true);

/** A list in today's form takes the place of the old one. */
function upgrade(name: MarkName, purpose: string, list: readonly StoredMark[]): MarkLists {
  const { [purpose]: place } = MARKS[name] as Record<string, { items: keyof MarkLists }>;
  return place ? { [place.items]: list } : {};
}

const QUEUES: Record<string, 'contactedOffline' | 'seenOffline'> = {
  [consts.SAVE_TYPE_CONTACTED_AUCTION]: 'contactedOffline',
  [consts.SAVE_TYPE_SEEN_AUCTION]: 'seenOffline',
};
const isIn = ({ id }: Entity, entities: readonly Entity[] = []) =>
  entities.some(entity => same(entity.id, id));
/** What the back end has taken waits no longer. */
function dequeue(
  { type = '', entityIds }: PersonalizeRequest,
  state: PersonalizeState,
): Partial<PersonalizeState> {
  const name = QUEUES[type];
  const left = name && state[name]?.entityIds?.filter(entity => !isIn(entity, entityIds));
  return left ? { [name]: left.length > 0 ? { type, entityIds: left } : undefined } : {};
}

/** The requests that tell the account of marks: whether they set or remove them. */
const TELLING: { [T in ActionType]?: boolean } = {
  FAV_API_REQUEST: true,
  UNFAV_API_REQUEST: false,
  SAVE_CONTACTED_AND_SEEN_TO_SERVER_START: true,
};

function ended({ on, asked, end, body }: Answer, state: PersonalizeState) {
  const isSet = TELLING[on];
  if (isSet === undefined) return undefined;
  const { requestParam } = (asked as ActionOf<'FAV_API_REQUEST'>).payload.data;
  if (end !== 'ok') return endTelling(state, requestParam, isSet, 'failed');
  if ((body as MarksBody | undefined)?.status === false)
    return endTelling(state, requestParam, isSet, 'refused');
  return { ...dequeue(requestParam, state), ...endTelling(state, requestParam, isSet, 'taken') };
}

/** What an answer with ids may call their list. */
const ID_LISTS = ['properties', 'propertyIds', 'ids'];
/**
 * The marks that the account holds, as bare ids or records. Without a list of them the device keeps its own: nobody loses
 * their hearts to an answer that has another form.
 */
export function heldIn({ data = {} }: MarksBody): readonly StoredMark[] | undefined {
  const fields = data as Record<string, unknown>;
  const named = ID_LISTS.flatMap(name => (name in fields ? [fields[name] ?? []] : []));
  const lists = [data, ...named].filter(Array.isArray);
  const held = lists.find(list => list.length > 0) ?? lists[0] ?? (data.count === 0 ? [] : undefined);
  if (held?.every((mark: StoredMark) => isBare(mark) || mark?.id)) return held;
  reportMissing('ids of what the account has marked');
  return undefined;
}

const AUCTIONS: readonly string[] = [
  consts.FOLLOWED_AUCTION,
  consts.SAVE_TYPE_AUCTION,
  consts.SAVE_TYPE_CONTACTED_AUCTION,
  consts.SAVE_TYPE_SEEN_AUCTION,
  consts.SAVE_TYPE_AUCTION_NOTIFY,
];
export const isAboutAuction = ({ type = '' }: PersonalizeRequest) => AUCTIONS.includes(type);

const initial: PersonalizeState = {};

/** What the person saved, saw and contacted on this device, and how far their account knows. */
export const marksReducer = slice(
  initial,
  {
    RESET_USER_DATA: (_, state) => forget(state),
    MARKS_CLAIMED: ({ account }, state) => claimMarks(state, account),
    RECORD_FOUND: ({ personalizeDataReducer }, state) => joinMarks(state, personalizeDataReducer),
    // A guest's marks rest on this device alone, so each tab has those of all for the account that they pass to.
    RECORD_HEARD({ before, theirs }, state) {
      const forms = [before, theirs].map(record => record.personalizeDataReducer);
      const isGuests = [...forms, state].every(form => form?.account === undefined);
      return isGuests ? changes(state, joinSlices([...forms, state])) : undefined;
    },

    FAVORITE_TOGGLE: ({ data = {} }, state) =>
      setMark(state, 'saved', meant(data), data.isSaved ?? !isMarked(state, 'saved', meant(data))),
    CONTACTED_SAVED: mark('contacted'),
    LAST_SEEN_SAVED: mark('seen'),
    UNFAV_UNITS_OF_COMPOUND: ({ data = [] }, state) => removeSaved(state, data),
    UPGRADE_FAVORITE_TOGGLE: ({ data }) => upgrade('saved', data.propertyFor, data.propertyListing),
    UPGRADE_SEEN_DATA: ({ data }) => upgrade('seen', data.propertyFor, data.upgradedSeenList),
    UPGRADE_CONTACTED_DATA: ({ data }) => upgrade('contacted', data.propertyFor, data.upgradedContactedList),

    FAV_API_REQUEST: ({ data }, state) => startTelling(state, data.requestParam),
    UNFAV_API_REQUEST: ({ data }, state) => startTelling(state, data.requestParam),
    SAVE_CONTACTED_AND_SEEN_TO_SERVER_START: ({ data }, state) => startTelling(state, data.requestParam),
    ANSWERED: ended,
    FAV_ITEMS_ID_LIST_SUCCESS: ({ itemType, personalizeData }, state) =>
      takeIds(state, itemType, heldIn(personalizeData), personalizeData.data?.count),
    ALL_FAV_PROP_API_SUCCESS({ personalizeData: { data }, requestParam: { type, page, entityIds } }, state) {
      if (type !== consts.SAVE_TYPE_PROPERTY) return undefined;
      if (entityIds) return data?.properties && noteOffMarket(state, entityIds, data.properties);
      const listed = data?.properties?.map(record => ({
        id: record.id,
        propIdentityTypeId: record.propIdentityTypeId,
        propertyFor: (record.projectInfo ?? record.propertyInfo)?.propertyFor,
        mainId: partOf(record, state)?.parent,
      }));
      return takeSaved(state, listed, page);
    },
  },
  { transient: ['telling', 'answered', 'named', 'listed'] },
);
