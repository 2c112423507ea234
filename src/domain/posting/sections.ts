import type { Id } from '#/domain/listing/listingRecord';

export const BASIC_DETAIL_KEY = 'propertyBasicDetails';
export const PROPERTY_LOCATION_KEY = 'propertyLocation';
export const PROPERTY_DETAIL_KEY = 'propertyDetails';
export const PROPERTY_FEATURES_KEY = 'propertyFeatures';
export const PROPERTY_MEDIA_KEY = 'propertyMedia';
export const PROPERTY_AMINITIES_KEY = 'propertyAmenities';
export const PROPERTY_AMINITIES_TITLE_KEY = 'propertyAmenitiesTitle';
export const PROPERTY_AMINITIES_DESCRIPTION_KEY = 'propertyAmenitiesDescription';
export const PROPERTY_VERIFICAYTION_KEY = 'propertyVerification';
export const PROPERTY_BROKER_AUTH = 'propertyBrokerAuth';

/** Forms send digits as text; the back end may return them as numbers. */
type Figure = string | number | null;

export type BasicSection = { id?: Id; listingTypeId?: Id; cityId?: Id; districtId?: Id };
export type LocationSection = { address?: string; lat?: number; long?: number; exactLocation?: boolean };
export type DetailsSection = {
  mainTypeId?: Id;
  propertyTypeId?: Id;
  possessionTypeId?: Id;
  buildYear?: Figure;
  builtUpArea?: Figure;
  carpetArea?: Figure;
  electricityMeter?: boolean | null;
  waterMeter?: boolean | null;
  streetInfo?: { facingTypeId: number; streetWidth: string; position: number }[];
  price?: Figure;
  residencyType?: boolean;
};
export type FeaturesSection = {
  Bedroom?: Figure;
  Bathroom?: Figure;
  furnishingTypeId?: Id | null;
  TotalCarParking?: Figure;
  PropertyFloor?: Figure;
  ApartmentTotalFloor?: Figure;
  noOfApartments?: Figure;
  noOfOffice?: Figure;
  noOfOpening?: Figure;
  noOfPalmTrees?: Figure;
  noOfWaterWells?: Figure;
  landDepth?: Figure;
  landLength?: Figure;
};
/** An uploaded photo; it has a `property_id` once it is stored with a listing. */
export type ListingImage = { name: string; property_id?: Id };
export type MediaSection = { PropertyFiles?: ListingImage[]; videoURL?: string; description?: string };
export type AmenitiesSection = { title?: string; description?: string; amenities?: Id[] };
/** What the title-deed registry warns of. */
export type DeedFlags = {
  isCondtrained?: boolean;
  isHalt?: boolean;
  isPawned?: boolean;
  isTestament?: boolean;
};
export type VerificationSection = DeedFlags & {
  idType?: Id;
  idNumber?: string;
  deedNumber?: string | null;
  isVerified?: boolean;
};

/** The parts of a listing under construction, by their key in the store. */
export type Sections = {
  [BASIC_DETAIL_KEY]: BasicSection;
  [PROPERTY_LOCATION_KEY]: LocationSection;
  [PROPERTY_DETAIL_KEY]: DetailsSection;
  [PROPERTY_FEATURES_KEY]: FeaturesSection;
  [PROPERTY_MEDIA_KEY]: MediaSection;
  [PROPERTY_AMINITIES_KEY]: AmenitiesSection;
  [PROPERTY_AMINITIES_TITLE_KEY]: string;
  [PROPERTY_AMINITIES_DESCRIPTION_KEY]: string;
  [PROPERTY_VERIFICAYTION_KEY]: VerificationSection;
  [PROPERTY_BROKER_AUTH]: { zoziAuthNumber?: string };
};
export type SectionKey = keyof Sections;

/** The responses to all saves of a listing, merged; `key` names the section that was saved last. */
export type RunningListing = BasicSection &
  LocationSection &
  DetailsSection &
  FeaturesSection &
  AmenitiesSection &
  VerificationSection & { key?: SectionKey };
