import { useRoute } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { AuctionRecord } from '#/domain/auction/records';
import type { AuctionPageParams } from '#/features/auctions/routes';
import { selectAuction } from '#/features/auctions/state/open';
import type { OpenListing } from '#/features/listings/openListing';
import { type AppState, useApp } from '#/state/actions';

/**
 * The newest facts of a page's auction, for its blocks: `useAuctionOf(listing, ({ status }) => ({ status }))`. Before they
 * have come, and after a sign-out, the page's own record tells them.
 */
export const useAuctionOf = <Facts>({ record }: OpenListing, pick: (auction: AuctionRecord) => Facts) =>
  useApp(state => pick(selectAuction(state) ?? (record as AuctionRecord)), shallowEqual);

/** What the gallery and its tiles know of the page's auction. The media of its group come from the page of that. */
export function useAuctionMedia(listing: OpenListing) {
  const params = useRoute().params as { params?: AuctionPageParams } | undefined;
  const { brochureState, attachmentsState, groupAuctionId } = params?.params ?? {};
  const auction = useAuctionOf(listing, ({ zaruvaAuctionInfo: group, ...own }) => ({
    status: own.status,
    isZaRuva: own.isZaruvaAuction,
    groupAuctionId: groupAuctionId ?? group?.auctionGroupId,
    brochureState: brochureState ?? group?.groupGallery?.brochure,
  }));
  const bidding = (state: AppState) => {
    const { highestBid, bidStartingPrice } = selectAuction(state) ?? (listing.record as AuctionRecord);
    return { highestBid, bidStartingPrice };
  };
  return { auction: { ...auction, auctionId: listing.view.parent, attachmentsState }, bidding };
}
