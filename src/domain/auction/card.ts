import { getDateTimeFormat } from '#/services/dates';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { getRegisterStatusMessage, newGetStatusMesssage } from './looks';
import { type AuctionItem, isGroup } from './records';

/** The list that a card stands in: everybody's auctions, or the person's own. */
export type CardPlace = 'list' | 'registered' | 'followed' | 'interest';

const CENTRE = 'au-zaruva';
const PRIVATE_SELLERS = ['au-selvar-group', consts.AU_SELVAR];
const CENTRE_TYPE = 'zaruva-online';
const PRIVATE_TYPES = ['private-group-online', 'selvar-online'];
const typeOf = ({ auctionType, auction_type = auctionType }: AuctionItem) => auction_type ?? '';

export const isCentresOwn = ({ sellerSlug }: AuctionItem) => sellerSlug === CENTRE;

/** The labels beside the status: who sells it or how, and whether it was sold. */
export function cardTags(item: AuctionItem, place: CardPlace): TextKey[] {
  const isOwn = place === 'registered';
  const isSold =
    isOwn &&
    isCentresOwn(item) &&
    item.status === consts.PAST &&
    item.subStatusType === consts.SUB_AUCTION_CLOSED_SOLD;
  const isCentre = isOwn ? isCentresOwn(item) : place === 'followed' && typeOf(item) === CENTRE_TYPE;
  const isPrivate = isOwn
    ? PRIVATE_SELLERS.includes(item.sellerSlug ?? '')
    : place === 'followed' && PRIVATE_TYPES.includes(typeOf(item));
  const kind: TextKey | undefined = isCentre
    ? 'zaruva.zaruva'
    : isPrivate
      ? 'auction.private'
      : isGroup(item) || place === 'followed'
        ? 'zaruva.online'
        : undefined;
  return [...(isSold ? (['zaruva.sold'] as const) : []), ...(kind ? [kind] : [])];
}

/** The strip at the foot of a card. */
export function cardBadge(item: AuctionItem, place: CardPlace, isLoginDone: boolean) {
  const isRegistrationOpen = item.auctionRegistrationDetails?.isRegistrationOpen;
  const facts = { ...item, isZaruvaOnline: typeOf(item) === CENTRE_TYPE };
  if (place === 'registered' || (place === 'interest' && item.transactionStatus && isRegistrationOpen))
    return getRegisterStatusMessage(facts);
  return newGetStatusMesssage({
    ...facts,
    isRegistrationOpen,
    isLoginDone,
    ZARUVA: isGroup(item),
    isFollowPage: place === 'followed',
  });
}

/** When a group's auctions begin or have begun, and for how many days they run. */
export function groupDates({ status, startDate, cancelDate, duration = 0, durationUnit }: AuctionItem) {
  if (status === consts.CANCEL) return `${strings('zaruva.cancelledOn')} ${getDateTimeFormat(cancelDate)}`;
  const hasBegun = status === consts.LIVE || status === consts.PAST;
  const start = `${strings(hasBegun ? 'zaruva.startedOn' : 'zaruva.startsOn')} ${getDateTimeFormat(startDate)}`;
  return status === consts.PAST || durationUnit === 'hours' || duration <= 0
    ? start
    : `${start} (${strings('zaruva.duration', { count: duration })})`;
}
