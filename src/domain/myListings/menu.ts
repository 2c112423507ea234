import {
  isShowOptionExpireProperty,
  isShowOptionToActivate,
  isShowOptionToDeactivate,
  isShowOptionToEdit,
  isShowOptionToMarkProperty,
} from '#/domain/listing/ownListings';
import { isRoleVerified, type User } from '#/domain/people/people';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { listingMenu, listingStatus } from '#/services/names/listingStatus';
import { isForRent, isIncomplete } from './card';
import type { MyListing } from './records';

export type ListingAction = (typeof listingMenu)[keyof typeof listingMenu];

/** Only verified brokers and developers hand listings to sub-users. */
export const isVerifiedBrokerAndDeveloper = (user?: User | null) =>
  isRoleVerified(user) &&
  (same(user?.roleId, consts.PROPERTY_ADD_BY_BROKER) || same(user?.roleId, consts.PROPERTY_ADD_BY_DEVELOPER));

const mayEdit = ({ general, serverTime, disableTime }: MyListing) =>
  isShowOptionToEdit(Number(general?.subStatusTypeId), serverTime, disableTime);

/** A title deed is worth verifying while the listing is, or is about to be, on the market. */
export const mayVerify = ({ general, postPropertyId }: MyListing) =>
  Boolean(postPropertyId) &&
  !general?.status?.isVerified &&
  (same(general?.subStatusTypeId, listingStatus.TAB_TYPE_ACTIVE) ||
    same(general?.subStatusTypeId, listingStatus.TAB_TYPE_UNDER_REVIEW));

/** The rows of a card's menu, in order. A draft has no menu. */
export function menuRows(listing: MyListing, mayAssign: boolean): ListingAction[] {
  if (isIncomplete(listing)) return [];
  const status = Number(listing.general?.subStatusTypeId);
  const assigns = mayAssign && status === listingStatus.TAB_TYPE_ACTIVE;
  const isMarked = isShowOptionToMarkProperty(status);
  const rows: [ListingAction, boolean][] = [
    [listingMenu.MESSAGE_CLICK, true],
    [listingMenu.EDIT_PROPERTY_CLICK, mayEdit(listing)],
    [listingMenu.REFRESH_CLICK, isShowOptionExpireProperty(status)],
    [listingMenu.ASSIGN_TO_SUBUSER, assigns],
    [listingMenu.ASSIGN_TO_ME, assigns && listing.userInfo?.subuser?.id !== undefined],
    // Where the purpose isn't told, its advertiser knows it.
    [listingMenu.MARK_AS_SOLD, isMarked && !isForRent(listing)],
    [listingMenu.MARK_AS_RENTED, isMarked && listing.general?.propertyFor !== consts.PROPERTY_BUY],
    [
      listingMenu.ACTIVATE_DEACTIVATE_CLICK,
      isShowOptionToActivate(status) || isShowOptionToDeactivate(status),
    ],
  ];
  return rows.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
