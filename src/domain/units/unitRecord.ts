import type { Id, ListingInfo, ListingRecord } from '#/domain/listing/listingRecord';

/** A unit of a project or a plot of a plan, as lists and detail pages get it. */
export type ChildRecord = ListingRecord & {
  propertyInfo?: ListingInfo & { description?: string; salePrice?: Id };
  compoundDetails?: { unitNo?: string; refNo?: string; compundId?: Id };
  unitNo?: string;
  /** Who holds the reservation, and the amount that reserving costs. */
  reservation?: { userId?: Id; price?: Id };
  leadContactInfo?: { ownerName?: string } | null;
};
