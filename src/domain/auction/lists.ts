import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type EditMarks, isAuctionNotComplete } from './auction';
import { type AuctionItem, type AuctionStatus, isGroup } from './records';

type List = readonly AuctionItem[];

const STATUS_TYPES: Partial<Record<string, string>> = {
  [consts.REGISTER_ID]: 'registered',
  [consts.LIVE_ID]: consts.LIVE,
  [consts.UPCOMING_ID]: consts.UPCOMING,
  [consts.ALL_ID]: 'all',
  577: 'trending',
  576: 'featured',
  [consts.PAST_ID]: consts.PAST,
};
/** The word by which a list and a link ask for the status of a tab. The tab's own slug may be another. */
export const getStatusType = ({ id, slug }: { id: Id; slug?: string }) => STATUS_TYPES[id] ?? slug;

/** An auction and a group may have the same number. */
const isSameEntry = (one: AuctionItem, other: AuctionItem) =>
  same(one.id, other.id) && isGroup(one) === isGroup(other);

/** The list with one entry changed, or without it. */
const change = (
  list: List,
  item: AuctionItem,
  changed: (entry: AuctionItem) => Partial<AuctionItem> | undefined,
): List =>
  list.flatMap(entry => {
    if (!isSameEntry(entry, item)) return entry;
    const fields = changed(entry);
    return fields ? { ...entry, ...fields } : [];
  });

/** What follows when the time of a status has run out. */
const NEXT: Partial<Record<AuctionStatus, AuctionStatus>> = {
  [consts.UPCOMING]: consts.LIVE,
  [consts.LIVE]: consts.PAST,
};

/** An auction that has just begun runs until its end, counted from the server's moment at which it began. */
function running({ leftOverMs, leftOverServerMs, endDate }: AuctionItem): Partial<AuctionItem> {
  if (leftOverMs === undefined || leftOverServerMs === undefined) return {};
  const begun = leftOverMs + leftOverServerMs;
  const left = new Date(endDate ?? '').getTime() - begun;
  return left > 0
    ? { leftOverMs: begun, leftOverServerMs: left }
    : { leftOverMs: undefined, leftOverServerMs: undefined };
}

/**
 * A list once the countdown of one of its entries has reached zero: it turns live, or closed. From a list of certain
 * statuses only (`shown`) it goes when its next one is not among them.
 */
export const afterLapse = (list: List, item: AuctionItem, shown: readonly AuctionStatus[] = []): List =>
  change(list, item, entry => {
    const status = NEXT[entry.status ?? ''];
    // Its room may have told the end already.
    if (!status || entry.status !== item.status) return {};
    if (shown.length && !shown.includes(status)) return undefined;
    return { status, ...(status === consts.LIVE && running(entry)) };
  });

export type Refusal = EditMarks & { cancelDate?: string };

/** The list of followed auctions after one was to be unfollowed: it goes, or shows why it could not. */
export const afterUnfollow = (list: List, item: AuctionItem, refusal?: Refusal): List =>
  change(list, item, () => {
    if (!refusal) return undefined;
    const { cancelDate } = refusal;
    if (cancelDate) return { status: consts.CANCEL, cancelDate };
    return isAuctionNotComplete(refusal) ? { isEditing: true } : {};
  });
