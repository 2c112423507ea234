export type Id = string | number;

/** What a purpose costs by frequency of payment. */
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
  propertyMainType?: string;
  statusTypeId?: Id;
  city?: string;
  cityId?: Id;
  country?: string;
  territory?: string;
  zone?: string;
  zoneId?: Id;
  district?: string;
  /** The back end writes it in both ways. */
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
};

/** Who is called about a listing. */
export type Lister = {
  name?: string;
  fullName?: string;
  companyName?: string;
  phone?: string;
  whatsApp?: string;
  phoneNumberCountryCode?: string;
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
  managedById?: Id;
  cityId?: Id;
  district?: string;
  districtId?: Id;
  zoneId?: Id;
  isVerified?: boolean;
  isZoziProp?: boolean;
  is_similar_nearby?: string;
  packageData?: { subsPkg?: string } | null;
  propertyFiles?: { images?: readonly (string | { name?: string })[] };
  /** The pictures of a detail answer. */
  images?: { data?: readonly unknown[] };
  attributes?: readonly Fact[];
  propertyInfo?: ListingInfo;
  projectInfo?: ListingInfo;
  propertyOwner?: Lister;
  contactDetails?: Lister;
};
