import type { Id } from '#/domain/listing/listingRecord';
import { areEqual } from '#/services/operators';
import { strings } from '#/services/texts';
import type { ListingFilter } from './records';

const filtersOn = ({ subUserIds, isVerified }: ListingFilter) =>
  Number(subUserIds.length > 0) + Number(isVerified);

/** The filter button's label, with the number of filters in force. */
export function getFilterText(filter: ListingFilter) {
  const count = filtersOn(filter);
  return strings('postProperty.item.filters') + (count ? ` (${count})` : '');
}

/** Whether the filter chip shows, and its text. */
export function isFilterApplied(filter: ListingFilter) {
  const count = filtersOn(filter);
  if (!count) return { isApplied: false, filterType: '' };
  const single = filter.isVerified ? 'postProperty.item.verifiedFilter' : 'postProperty.item.subUserFilter';
  return { isApplied: true, filterType: strings(count > 1 ? 'postProperty.item.filters' : single) };
}

/** Whether the choice of sub-users differs from the stored one; undefined when both are empty. */
export const hasChanged = (chosen: readonly Id[], stored: readonly Id[]) =>
  chosen.length || stored.length ? !areEqual(chosen, stored) : undefined;
