import type { Id } from '#/services/formats';

export type { Id };

/** The rent for one frequency of payment. */
type RentAmount = {
  amount?: Id | null;
  default_freq?: boolean;
  enCurrencyType?: string;
  arCurrencyType?: string;
  freqLocal?: string;
  freqMlocal?: string;
};

/** The facts of a listing: `propertyInfo` of a property, unit or plot, `projectInfo` of a project or plan. */
export type ListingInfo = {
  title?: string;
  address?: string;
  slug?: string;
  propertyFor?: string;
  propertySubType?: string;
  propertySubTypeSlug?: string;
  propertyMainType?: string;
  statusTypeId?: Id;
  city?: string;
  cityId?: Id;
  country?: string;
  territory?: string;
  zone?: string;
  zoneId?: Id;
  district?: string;
  /** The back end uses both spellings. */
  districtId?: Id;
  districId?: Id;
  managedById?: Id;
  salePriceMin?: Id;
  salePriceMax?: Id;
  conversionPrice?: Id;
  conversionPriceMin?: Id;
  conversionPriceMax?: Id;
  currencyType?: string;
  conversionUnit?: string;
  expectedRent?: Id;
  expectedRentType?: string;
  expectedMonthlyRentType?: string;
  rentFreq?: { yearly?: RentAmount; monthly?: RentAmount };
  /** The types of the units in a project. */
  unitTypes?: readonly { id?: Id; name?: string }[];
  /** What can be said of a unit, a plot or a plan, such as how much of it is available. */
  tags?: readonly { type?: string; name?: string }[];
};

/** The person or company to contact about a listing. */
export type Lister = {
  name?: string;
  fullName?: string;
  companyName?: string;
  cmpLogoUrl?: string;
  /** A badge for the corner of the logo. */
  crownIco?: string;
  brand?: string;
  brandName?: string;
  managedBy?: string;
  arFirstName?: string;
  arFatherName?: string;
  enFirstName?: string;
  enFatherName?: string;
  phone?: string;
  whatsApp?: string;
  phoneNumberCountryCode?: string;
  whatsAppNumberCountryCode?: string;
  /** The page that proves the advertising licence. */
  falLicenseUrl?: string;
  /** The number of the advertising licence, which a listing has once it may be advertised. */
  zoziAdvLicNo?: string;
  licenseExpired?: boolean;
};

export type Fact = {
  key: string;
  value?: Id | readonly Id[] | null;
  unit?: string;
  name?: string;
  iconClass?: string;
};

/** A listing as lists and detail pages get it from the back end. */
export type ListingRecord = {
  id: Id;
  propIdentityTypeId?: Id;
  propertyRegionId?: Id;
  /** The reference number that users see; a plan's is `refNo`. */
  listingReference?: Id;
  refNo?: Id;
  managedById?: Id;
  cityId?: Id;
  district?: string;
  districtId?: Id;
  zoneId?: Id;
  isVerified?: boolean;
  isZoziProp?: boolean;
  /** How long ago it was listed, as a text. */
  ageOfListing?: string;
  /** Whether the user had saved the listing when the server sent the list. */
  isFav?: boolean;
  /** Rails set this on their first listings when one of those has two rents: all then keep room for two. */
  isTwoPrice?: boolean;
  is_similar_nearby?: string;
  /** In kilometres, from the place that was searched. */
  distance?: Id | null;
  location?: { lat?: Id; lon?: Id } | null;
  /** The expected yearly return in per cent. */
  roiPrediction?: number | null;
  /** What the back end calls a plan: its kind, and then what can be done there. */
  labels?: readonly { name?: string }[];
  leadContactInfo?: object | null;
  /** Only units and plots have this. `compoundId`, in some answers `compundId`, is the id of their project or plan. */
  compoundDetails?: { unitNo?: Id; refNo?: string; compoundId?: Id; compundId?: Id };
  developerInfo?: { name?: string; logo?: string; pinBgColor?: string; pinTextColor?: string };
  /** In the results, the number of the carousel that shows this project. */
  cCount?: number;
  packageData?: { subsPkg?: string } | null;
  propertyFiles?: {
    images?: readonly (string | { name?: string })[];
    videoUrls?: readonly (string | { name?: string })[];
  };
  /** The pictures, in the answer for a detail page. */
  images?: { data?: readonly unknown[] };
  attributes?: readonly Fact[];
  propertyInfo?: ListingInfo;
  projectInfo?: ListingInfo;
  propertyOwner?: Lister;
  contactDetails?: Lister;
};
