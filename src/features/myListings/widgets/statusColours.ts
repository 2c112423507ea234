import { tone } from '#/components/theme/colors';
import { listingStatus } from '#/services/names/listingStatus';

const COLOURS: Record<number, string> = {
  [listingStatus.TAB_TYPE_ACTIVE]: tone.green,
  [listingStatus.TAB_TYPE_UNDER_REVIEW]: tone.gold,
  [listingStatus.TAB_TYPE_REJECTED]: tone.red,
  [listingStatus.TAB_TYPE_INACTIVE]: tone.quiet,
  [listingStatus.TAB_TYPE_SOLD_RENTED]: tone.quiet,
  [listingStatus.TAB_TYPE_SOLDID]: tone.quiet,
  [listingStatus.TAB_TYPE_RENTEDID]: tone.quiet,
  [listingStatus.TAB_TYPE_EXPIRED]: tone.quiet,
};

/** The colour of a status's strip, dot and badge. Drafts and unknown statuses have none. */
export const getBackgroundColor = (status?: number): string | undefined => COLOURS[Number(status)];
