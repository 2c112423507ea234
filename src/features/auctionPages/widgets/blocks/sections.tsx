import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import { auctionMessage } from '#/domain/auction/messages';
import { type AuctionRecord, isFollowable, isOfCentre, recordIds } from '#/domain/auction/records';
import type { DetailInfo } from '#/domain/listing/detailRecord';
import { RentalContractWidget } from '#/features/auctionHelp/widgets/rental/RentalContractWidget';
import { selectOpenAuction } from '#/features/auctions/state/open';
import { FollowButton } from '#/features/auctions/widgets/FollowButton';
import { PropertyDescriptionWidget } from '#/features/detail/widgets/facts/descriptions';
import { PropertyAmenity } from '#/features/detail/widgets/facts/PropertyAmenity';
import { useMapLink } from '#/features/detail/widgets/location';
import { ItemWidget } from '#/features/gallery/widgets/page/tiles';
import type { BlockProps } from '#/features/listings/openListing';
import { AuctionStatusLabel } from '#/features/listings/widgets/header/AuctionStatusLabel';
import { ListingMap } from '#/features/maps/widgets/location/ListingMap';
import { LocationAndNearbyWidget } from '#/features/maps/widgets/nearby/LocationAndNearbyWidget';
import { flags } from '#/services/flags';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAuctionMedia, useAuctionOf } from '../../useAuctionOf';
import { AuctionMediaWidget } from './AuctionMediaWidget';
import { DistanceWidget } from './DistanceWidget';
import { ManagedByZoziWidget } from './ManagedByZoziWidget';
import { UpdatedTimeWidget } from './UpdatedTimeWidget';
import { ZaruvaLogo } from './ZaruvaLogo';

/** A loaded record holds the auction's own facts beside those of the property. */
const auctionIn = ({ listing }: BlockProps) => listing.record as AuctionRecord;

export function MediaSection({ listing }: BlockProps) {
  const media = useAuctionMedia(listing);
  const { status, activeBidders, isSold, bidding, group } = useAuctionOf(listing, auction => ({
    status: auction.status,
    activeBidders: auction.activeBidders,
    isSold: auction.subStatusType === consts.SUB_AUCTION_CLOSED_SOLD,
    ...recordIds(auction),
  }));
  const { isZaRuva: isZaruva } = media.auction;
  const ids = { number: Number(listing.view.parent), bidding, group };
  return (
    <AuctionMediaWidget
      {...media}
      listing={listing}
      tags={
        <>
          <AuctionStatusLabel status={status} bidderCount={activeBidders} />
          {isZaruva && status === consts.PAST && isSold ? (
            <Badge look="white" tick text={strings('zaruva.sold')} />
          ) : null}
          {isZaruva ? <Badge look="white" text={strings('zaruva.online')} /> : null}
        </>
      }
      bell={
        isFollowable({ status }) ? (
          <FollowButton ids={ids} place={consts.ADP_PAGE} status={status} isZaruva={isZaruva} />
        ) : null
      }
    />
  );
}

export const RentalSection = ({ listing }: BlockProps) => (
  <RentalContractWidget auctionId={Number(listing.view.parent)} />
);

/** What is sold, and where. */
export const SummarySection = ({ listing }: BlockProps) => (
  <View style={styles.summary}>
    <PropertyAmenity
      listing={listing}
      hasTitle
      onPress={useMapLink(listing, events.AUCTION_MAP_VIEW_EVENT)}
    />
  </View>
);

export function TilesSection({ listing }: BlockProps) {
  return <ItemWidget listing={listing} {...useAuctionMedia(listing)} />;
}

export function DescriptionSection({ listing }: BlockProps) {
  const navigation = useAppNavigation();
  const { sellerSlug } = useAuctionOf(listing, ({ sellerSlug }) => ({ sellerSlug }));
  const title = strings(
    isOfCentre({ sellerSlug }) ? 'zaruva.assetDescription' : 'propertyInfo.propertyDescription',
  );
  const open = () => navigation.navigate(routes.PROPERTY_DESCRIPTION_VIEW, { title });
  const { description }: DetailInfo = listing.view.info;
  return description ? <PropertyDescriptionWidget listing={listing} title={title} onSeeMore={open} /> : null;
}

/** Where the property is: an auction always tells the exact place. */
export function LocationAndDescWrapper({ listing }: BlockProps) {
  const { record, place } = listing;
  const buttonList = useApp(state => selectOpenAuction(state).buttonList);
  if (flags.IS_PDP_MAPBOX_ENABLED) return <ListingMap propertyData={record} exact isADP />;
  return (
    <LocationAndNearbyWidget
      isAuction
      data={record}
      parentScreen={place.screen}
      buttonList={buttonList.length ? buttonList : undefined}
    />
  );
}

export const SidesSection = (props: BlockProps) => (
  <DistanceWidget
    title={strings('zaruva.landSides')}
    lengthAndBorderData={auctionIn(props).lengthAndBorderData}
  />
);

export function HolderSection(props: BlockProps) {
  const { callingNumber, title, address, zaruvaAuctionInfo } = auctionIn(props);
  const { record, view } = props.listing;
  const id = Number(view.parent);
  return (
    <ManagedByZoziWidget
      managedBy={record.propertyOwner}
      phoneNumber={record.propertyOwner?.phone}
      whatsAppNumber={record.propertyOwner?.whatsApp}
      callingNumber={callingNumber}
      message={auctionMessage({ id, title, address })}
      ids={{ auction_id: id, group_auction_id: zaruvaAuctionInfo?.auctionGroupId }}
    />
  );
}

export const LogosSection = (props: BlockProps) => (
  <ZaruvaLogo {...auctionIn(props).zaruvaAuctionInfo?.logo} />
);

export function FactsSection(props: BlockProps) {
  const { listing } = props;
  const { createdAt, updatedAt, titleDeeds } = auctionIn(props);
  const { isZaruvaAuction } = useAuctionOf(listing, ({ isZaruvaAuction }) => ({ isZaruvaAuction }));
  return (
    <View style={styles.last}>
      <UpdatedTimeWidget
        auctionId={listing.view.parent}
        createdAt={createdAt}
        updatedAt={updatedAt}
        titleDeeds={isZaruvaAuction ? titleDeeds : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { paddingTop: 16 },
  // The call button floats over the end of the page.
  last: { paddingBottom: 28 },
});
