import type { Id } from '#/domain/listing/listingRecord';

export const REQ_ACTIVE = 'req-match-in-progress';
export const REQ_INACTIVE = 'req-inactive';
export const REQ_CLOSED = 'req-closed';

/** A posted requirement, as the list and the details response carry it. */
export type RequirementRecord = {
  requirementId?: Id;
  title?: string;
  /** Type names joined by commas. */
  propertyType?: string;
  /** Counts joined by commas: "0" is a studio, "10" nine and more. */
  bedrooms?: string;
  min?: number;
  max?: number;
  location?: string;
  city?: string;
  zone?: string;
  district?: readonly string[];
  purpose?: string;
  purchaseType?: string;
  lookingFor?: string;
  iam?: string;
  note?: string;
  timeframe?: string;
  /** May come wrapped in double quotes. */
  createdOn?: string;
  createdAt?: string;
  agentCount?: number;
  status?: string;
  statusId?: Id;
  statusSlug?: string;
  eligibleToUpgrade?: boolean;
  premiumPkgPurchased?: boolean;
};

/** A broker matched to a requirement. */
export type AssignedAgent = {
  agentId?: Id;
  name?: string;
  companyName?: string;
  /** Unlocked by the premium plan. */
  isUnlocked?: boolean;
  /** Absent until the user has contacted the broker. */
  actionType?: string;
  brkrRating?: { ratingValue?: number };
  whatsappNumber?: string;
  countryCode?: string;
  phoneNumber?: string;
};
