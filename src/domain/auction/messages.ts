import { isRTL } from '#/platform/direction';
import { getBaseUrlAuctionDetailsPage } from '#/services/address';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { AuctionNumber, GroupNumber } from './records';

type Shared = { title?: string } & (
  | { id?: AuctionNumber; address?: string; isGroup?: false }
  | { id?: GroupNumber; isGroup: true }
);

/** The page of an auction or of a group on the web site. */
export const auctionLink = ({ id = '', isGroup }: { id?: number | string; isGroup?: boolean }) =>
  [
    getBaseUrlAuctionDetailsPage(),
    isRTL() ? consts.AR : consts.EN,
    isGroup ? consts.AUCTION_GROUP_SHARE : consts.AUCTION,
    encodeURIComponent(id),
  ].join('/');

/** What a chat about an auction or a group begins with. */
export function auctionMessage(shared: Shared) {
  const { title = '' } = shared;
  const link = auctionLink(shared);
  if (shared.isGroup) return `${strings('zaruva.auctionGroupShareMessage')} ${title}- ${link} `;
  const place = shared.address ? ` ${strings('zaruva.in')} ${shared.address}` : '';
  return `${strings('zaruva.auctionShareMessage')} ${title}${place} - ${link} `;
}
