import { minutesBetween } from '#/services/dates';
import { same } from '#/services/formats';
import { listingStatus } from '#/services/names/listingStatus';
import type { Id } from './listingRecord';

const {
  TAB_TYPE_ACTIVE: ACTIVE,
  TAB_TYPE_UNDER_REVIEW: UNDER_REVIEW,
  TAB_TYPE_INACTIVE: INACTIVE,
  TAB_TYPE_REJECTED: REJECTED,
  TAB_TYPE_EXPIRED: EXPIRED,
} = listingStatus;

type Time = string | number;
/** While a listing is reviewed it can be edited until a time that the server tells. */
type EditWindow = {
  serverTime?: Time;
  disableTime?: Time;
  /** The phone's clock when the answer came. */
  localTimeWhenAPIhit?: Time;
};

// What the menu of one's own listing offers, by its status.

export const isShowOptionToEdit = (status: number, serverTime?: Time, disableTime?: Time) =>
  status === UNDER_REVIEW
    ? Boolean(serverTime && disableTime) && minutesBetween(serverTime, disableTime) > 0
    : status !== EXPIRED;
export const isShowOptionToDeactivate = (status: number) => status === ACTIVE;
export const isShowOptionToActivate = (status: number) => status === INACTIVE || status === REJECTED;
export const isShowOptionToMarkProperty = (status: number) => status === ACTIVE || status === EXPIRED;
export const isShowOptionExpireProperty = isShowOptionToMarkProperty;
export const activateOrDetactivate = (status: number) =>
  isShowOptionToActivate(status) ? 'activate' : 'deactivate';

/** Whether a listing may still be edited now, by the phone's clock since the listing was loaded. */
export function checkAgainBeforeEdit(
  status: number,
  { serverTime, disableTime, localTimeWhenAPIhit }: EditWindow = {},
) {
  if (status !== UNDER_REVIEW) return true;
  if (!serverTime || !disableTime) return false;
  return minutesBetween(localTimeWhenAPIhit, Date.now()) < minutesBetween(serverTime, disableTime);
}

/** The name of a status in the server's list; a later entry wins. */
export const getStatus = (
  statuses: readonly { statusTypeId?: Id; statusType?: string }[] = [],
  status?: Id,
) => statuses.findLast(({ statusTypeId }) => same(statusTypeId, status))?.statusType ?? '';
