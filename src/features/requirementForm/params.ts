import type { Origin } from '#/domain/requirement/form/events';

export type FormParams = Origin & {
  /** Opened from the home page, the profile or a link: smart fill offers the last search. */
  isHomePage?: boolean;
  /** Smart fill leaves out the searched places. */
  isTopCta?: boolean;
  propertyCategory?: string;
  /** A reminder link whose draft is gone. */
  isLinkExpired?: boolean;
  /** Openers pass more, which the form does not read. */
  [other: string]: unknown;
};
