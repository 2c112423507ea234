import type { Fact, Id } from '#/domain/listing/listingRecord';

/** One of the advertiser's own listings. */
export type MyListing = {
  id?: Id;
  /** The id of the posting, which editing, marking and refreshing use. */
  postPropertyId?: string;
  title?: string;
  address?: string;
  attributes?: readonly Fact[];
  userPropertyFiles?: { name?: string }[];
  createdAt?: string;
  updatedAt?: string;
  expiredAt?: string;
  isExpired?: boolean;
  isExpiringAlert?: boolean;
  /** The end of the edit window of a listing under review, and the server's clock when the list was served. */
  disableTime?: string;
  serverTime?: string;
  /** The device's clock when the list arrived. */
  localTimeWhenAPIhit?: number;
  userInfo?: { fullName?: string; role?: string; subuser?: { id?: Id; fullName?: string } };
  general?: {
    /** The status that the card shows; sold and rented share one. */
    subStatusTypeId?: number;
    propertyStatusTypeId?: number;
    listingReference?: string;
    /** The lister's role id. */
    postedAs?: number;
    propertyType?: string;
    propertyFor?: string;
    /** For a sale. */
    conversionPrice?: number;
    /** A year. */
    expectedRent?: number;
    /** As the app has just saved it. */
    price?: number;
    /** Posted with the website's form, which has fields that the app's lacks. */
    editOnWeb?: boolean;
    status?: { isVerified?: boolean; reason?: string; reasonDate?: string };
    /** A phrase with a detail in brackets. */
    occupiedDays?: string;
    expiredDays?: string;
  };
};

export type TabHeaderEntry = { statusTypeId?: number; statusType?: string; count?: number };

export type SubUserRow = { id?: Id; fullName?: string; count?: number };

/** Narrows both the list and the counts. */
export type ListingFilter = { subUserIds: readonly Id[]; isVerified: boolean };
export type ListingQuery = ListingFilter & { statusTypeId: number; page: number };
export type SubUserQuery = { page: number; pageSize: number; keyword: string };
export type Assignment = { subuserId: Id; propertyId?: Id };
export type StatusChange = {
  action: 'activate' | 'deactivate';
  propertyId?: Id;
  reason?: string;
  reasonId?: number;
};
export type DeactivationReason = { id?: Id; name?: string; slug?: string };
