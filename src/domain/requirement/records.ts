import type { Id } from '#/domain/listing/listingRecord';

export const REQ_ACTIVE = 'req-match-in-progress';
export const REQ_INACTIVE = 'req-inactive';
export const REQ_CLOSED = 'req-closed';

/** A requirement as the server describes it: places and types come by name, in the app's language. */
export type RequirementRecord = {
  requirementId?: Id;
  title?: string;
  location?: string;
  /** A date and time, which may stand in double quotes. */
  createdOn?: string;
  /** The status response's name for it. */
  createdAt?: string;
  status?: string;
  statusId?: Id;
  /** "req-match-in-progress", "req-closed" or "req-inactive". */
  statusSlug?: string;
  agentCount?: number;
  eligibleToUpgrade?: boolean;
  premiumPkgPurchased?: boolean;
  iam?: string;
  /** Residential or commercial. */
  lookingFor?: string;
  /** Buy or rent. */
  purpose?: string;
  purchaseType?: string;
  city?: string;
  zone?: string;
  district?: readonly string[];
  /** Type names, joined by ", ". */
  propertyType?: string;
  /** Counts joined by ","; "0" is a studio and "10" more than nine. */
  bedrooms?: string;
  min?: number;
  max?: number;
  timeframe?: string;
  note?: string;
};

/** A broker who was matched to a requirement. */
export type AssignedAgent = {
  agentId?: Id;
  name?: string;
  companyName?: string;
  /** Any value means that the broker has been contacted. */
  actionType?: string | null;
  /** The premium plan brought this broker. */
  isUnlocked?: boolean;
  brkrRating?: { ratingValue?: number } | null;
  countryCode?: string;
  phoneNumber?: string;
  whatsappNumber?: string;
};

/** An unfinished form as the server gives it back: places by id, the other choices by slug. */
export type RequirementDraft = {
  city?: Id;
  districtIds?: readonly Id[];
  purpose?: string;
  purchaseType?: string;
  lookingFor?: string;
  /** Slugs joined by ",". */
  propertyType?: string;
  /** The names that were saved, joined by ",". */
  bedrooms?: string;
  min?: number;
  max?: number;
  iam?: string;
};

/** The premium plan on offer. */
export type SubscriptionPackage = {
  name?: string;
  price?: number;
  /** What the free and the premium plan give: a text, or whether they include it. */
  benefits?: readonly { title?: string; free?: string | boolean; premium?: string | boolean }[];
};
export type PurchaseDetails = {
  transactionId?: string;
  transactionDate?: string;
  totalAmount?: number;
  variant?: string;
};
