import { showProblem } from '#/components/notices/outcomes';
import { checkAgainBeforeEdit } from '#/domain/listing/ownListings';
import { isIncomplete, isRejected } from '#/domain/myListings/card';
import type { MyListing } from '#/domain/myListings/records';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

/** Opens the form on a listing. Once the edit window of one under review has closed, it says so and reloads. */
export function useEditListing(reload: () => void) {
  const navigation = useAppNavigation();
  return (listing: MyListing) => {
    if (!checkAgainBeforeEdit(Number(listing.general?.subStatusTypeId), listing)) {
      showProblem(strings('postProperty.item.editTimout'));
      reload();
      return;
    }
    navigation.navigate(routes.POST_PROPERTY_PAGE_ROUTE, {
      screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE,
      params: {
        propertyId: listing.postPropertyId,
        ...(isIncomplete(listing) && { draftProperty: true }),
        ...(isRejected(listing) && { isRejected: true }),
      },
    });
    trackEventName(events.MYPROPERTIES_EDIT_CLICKED);
  };
}
