import { type Amenities, type DetailRecord, withAmenities } from '#/domain/listing/detailRecord';
import { told } from '#/services/formats';
import type { AuctionRecord } from './records';

/** What is sold, as the server describes it: some of its facts stand beside those of a listing. */
export type AuctionProperty = DetailRecord & Amenities & { description?: string };

/** The property of an auction as detail pages read it: with the auction's own facts, and who holds it. */
export function propertyOf(auction: AuctionRecord, property: AuctionProperty): DetailRecord {
  const { managedByDetails, title, address, city, cityId } = auction;
  const { description = property.propertyInfo?.description, amenities, fittings, streetInfo } = property;
  const record: DetailRecord = {
    ...property,
    ...told(auction as Partial<DetailRecord>),
    // The auction's own `id` is its number; the page is about the property, whose answer may leave its id out.
    id: property.id ?? auction.propertyId ?? auction.id ?? '',
    propertyOwner: {
      ...managedByDetails,
      managedBy: managedByDetails?.managedByName,
      zoziAdvertiserNumber: undefined,
      licenseExpired: false,
    },
    propertyInfo: { ...property.propertyInfo, ...told({ title, address, city, cityId, description }) },
  };
  return withAmenities(record, { amenities, fittings, streetInfo });
}
