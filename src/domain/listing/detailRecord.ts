import type { Id, Lister, ListingInfo, ListingRecord } from './listingRecord';
import type { MediaEntry } from './media';

export type Amenity = { name?: string; iconClass?: string };
export type Street = { iconClass?: string; streetWidth?: Id; unit?: string; facing?: string };

/** The `data` of the amenities response. */
export type Amenities = {
  amenities?: readonly Amenity[];
  fittings?: readonly Amenity[];
  /** A plan's utilities. */
  services?: readonly Amenity[];
  streetInfo?: readonly Street[];
};

/** The `data` of the additional-information response. */
export type AdditionalInfo = {
  additionalInfo?: readonly { key?: string; label?: string; value?: Id; unit?: string }[];
};

export type OtherCharges = { securityDesposit?: Id; maintenance?: Id; brokerage?: string };

/** The warnings of the deed registry and of the regulator. */
export type VerificationStatus = {
  wathiq?: { isCondtrained?: boolean; isHalt?: boolean; isTestament?: boolean; isPawned?: boolean };
  zozi?: { isPawned?: boolean; obligationsOnTheProperty?: string };
};

export interface DetailInfo extends ListingInfo, Pick<Amenities, 'amenities' | 'fittings'> {
  /** The advertiser's markup: draw it with `RichText` only. */
  description?: string;
  salePrice?: Id;
  zoziGuaranteeDuration?: string;
  otherCharges?: OtherCharges;
}

export interface DetailLister extends Lister {
  /** The advertiser's role: its code as text, and its names. */
  postedAs?: string;
  enUserRole?: string;
  arUserRole?: string;
  brand?: string;
  brandName?: string;
  managedBy?: string;
  seller?: string;
  zoziAdvertiserNumber?: string;
  zoziAuthorizationNumber?: string;
  falLicenseNumber?: string;
  falExpiryDate?: string;
  cmpLogoUrl?: string;
}

/** A property lists a document by its name, a project or unit with the id that it is stored under. */
export type ListedFile = string | { entityId?: Id; name?: string };

/** The `data` of a detail response: what a card has, and more. */
export interface DetailRecord extends ListingRecord, Pick<Amenities, 'streetInfo'> {
  updatedAt?: string;
  verificationStatus?: VerificationStatus;
  isApproxLocation?: boolean;
  /** Where the title deed says that the property lies. */
  zoziMojDesc?: string;
  propertyInfo?: DetailInfo;
  projectInfo?: DetailInfo;
  propertyOwner?: DetailLister;
  contactDetails?: DetailLister;
  priceValuation?: { lower_bound?: { amount?: Id }; upper_bound?: { amount?: Id } };
  external360Link?: string;
  propertyFiles?: ListingRecord['propertyFiles'] & {
    gallery?: readonly MediaEntry[];
    /** A property's; those of a project or unit are in `floorPlan`. */
    floorPlans?: readonly ListedFile[];
    floorPlan?: readonly ListedFile[];
    brochure?: readonly ListedFile[];
  };
  /** What the rent partner asks each month in place of the yearly rent. */
  monthlyRentEMI?: Id;
}

export type GallerySection = {
  type?: string;
  data?: readonly MediaEntry[];
  thumbnail?: string;
  iconClass?: string;
};

/** A listing's media by section. Further brochures and floor plans come under keys of their own. */
export type Gallery = {
  [Section in 'images' | 'videos' | 'links360' | 'brochure' | 'floorPlan']?: GallerySection;
} & {
  attachments?: readonly GallerySection[];
  /** Made from a card's photos, in place of a response. */
  isPreview?: boolean;
};

/** The `data` of the price-forecast response. */
export interface PriceChart {
  /** One entry a year, the earliest first. All values are riyals per square metre. */
  predictions?: readonly {
    forecast_year?: Id;
    property_value?: readonly { sqm?: number }[];
    district_value?: readonly { sqm?: number }[];
  }[];
  /** The evenly spaced values of the y axis. */
  step_size?: readonly number[];
  current_sqm?: number;
  avg_sqm?: number;
  /** The predicted return over five years, in per cent. */
  roi?: number;
}

/** Projects, units and plans store their gallery inside its response body. */
export const unwrapGallery = (held?: Gallery | { data?: Gallery } | null): Gallery | undefined =>
  held && 'data' in held ? held.data : ((held as Gallery | null) ?? undefined);

/** The record with the lists of an amenities response in place of its own. */
export const withAmenities = (
  record: DetailRecord,
  { amenities, services, fittings, streetInfo }: Amenities,
): DetailRecord => ({
  ...record,
  streetInfo,
  ...(record.propertyInfo && { propertyInfo: { ...record.propertyInfo, amenities, fittings } }),
  ...(record.projectInfo && {
    projectInfo: { ...record.projectInfo, amenities, fittings: services ?? fittings },
  }),
});
