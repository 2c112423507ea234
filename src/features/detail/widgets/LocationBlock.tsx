import type { BlockProps } from '#/features/listings/openListing';
import { ListingMap } from '#/features/maps/widgets/location/ListingMap';

export const LocationBlock = ({ listing: { record } }: BlockProps) => (
  <ListingMap propertyData={record} isZoziProp={record.isZoziProp} zoziMojDesc={record.zoziMojDesc} />
);
