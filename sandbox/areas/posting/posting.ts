import type { SectionOf, StepName } from '#/domain/posting/steps';
import type { Listing } from '../../world/records';

/** A listing as its advertiser has it, from the first step of the form onwards. */
export interface Posting {
  /** Its id on the market. */
  id: number;
  /** Its id in the form, and the reference that its advertiser sees. */
  postPropertyId: string;
  accountId: number;
  /** The sub-user who looks after it. */
  subUserId?: number;
  /** One of `listingStatus`; change it with `setStatus`. */
  status: number;
  sections: { [Name in StepName]?: SectionOf<Name> };
  /** The registry knows its title deed. */
  isVerified?: boolean;
  /** The key of the furthest step that is saved. */
  currentStep: string;
  /** Whom enquiries reach, if not the account itself. */
  assignee?: { fullName: string; phoneNumber: string };
  createdAt: number;
  updatedAt: number;
  /** The listing of the world that a seeded posting is made from. */
  model?: Listing;
}
