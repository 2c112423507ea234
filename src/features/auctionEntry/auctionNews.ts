import type { AuctionNumber } from '#/domain/auction/records';
import type { News } from '#/features/unsettled/unsettled';
import { routes } from '#/services/names/routes';
import { strings, type TextKey } from '#/services/texts';

/**
 * News of an auction. The text gives the auction's number, because the page of another auction may be open.
 * `reason` says why something failed.
 */
export const auctionNews = (
  auctionId: AuctionNumber,
  title: TextKey,
  { isGood, reason }: { isGood?: boolean; reason?: string } = {},
): News => ({
  title: strings(title),
  text: [`${strings('auctionInfo.auctionId')} ${auctionId}`, reason].filter(Boolean).join('. '),
  isGood,
  to: { route: routes.AUCTION_DETAILS_PAGE_ROUTE, params: { params: { auctionId } } },
});
