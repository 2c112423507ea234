import { assetAsAuction, citiesOf, type GroupRecord } from '#/domain/auction/groups';
import type { GroupAsset, GroupNumber } from '#/domain/auction/records';
import type { Gallery } from '#/domain/listing/detailRecord';
import { mediaToOpen } from '#/features/auctions/useOpenAuction';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';

/** Opens the page of a group's asset, which shows the papers of the group too. */
export function useOpenAsset(groupAuctionId?: GroupNumber) {
  const navigation = useAppNavigation();
  return (asset: GroupAsset, group: GroupRecord = {}, gallery: Gallery = {}) => {
    trackOpening(asset, group);
    navigation.push(routes.AUCTION_DETAILS_PAGE_ROUTE, {
      params: {
        auctionId: asset.auctionId,
        mongoAuctionId: asset.bidAuctionId,
        groupAuctionId,
        media: mediaToOpen(asset.media, asset.propertyId),
        card: assetAsAuction(asset, groupAuctionId),
        brochureState: gallery.brochure,
        attachmentsState: gallery.attachments,
        isZaruvaFromGDP: true,
      },
    });
  };
}

function trackOpening({ status = '', isRegistered, ...asset }: GroupAsset, group: GroupRecord) {
  const name = {
    [consts.LIVE]: isRegistered ? events.AUCTION_BID_NOW : events.REGISTER_AND_BID_NOW,
    [consts.UPCOMING]: events.VIEW_DETAILS,
  }[status];
  if (!name) return;
  trackEventName(name, {
    screen_type: events.ZARUVA_GDP,
    Property_id: asset.propertyId,
    groupAuction_id: group.id,
    Auction_name: asset.title,
    Property_location: citiesOf(group, ', '),
    seller_type: consts.ZARUVA_STRING,
    Auction_status: status,
    auction_id: asset.bidAuctionId,
  });
}
