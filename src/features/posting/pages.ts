import type { Id } from '#/domain/listing/listingRecord';
import { type NestedParams, routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PostPropertyImage } from './screens/PostPropertyImage';
import { PostPropertyPage } from './screens/PostPropertyPage';
import { PostpropertyForceVerification } from './screens/PostpropertyForceVerification';
import type { FormParams } from './useListingForm';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.POST_PROPERTY_PAGE_ROUTE]: NestedParams<
      'POST_PROPERTY_FORM_PAGE_ROUTE' | 'POST_PROPERTY_IMAGE_PAGE_ROUTE'
    >;
    [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: {
      forcePropertyData: { id?: Id };
      screenName?: string;
      isEditModeOn?: boolean;
    };
    [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: FormParams | undefined;
    [routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE]: { propertyId: Id };
  }
}

export const postingPages = screenTable({
  [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: () => PostpropertyForceVerification,
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: () => PostPropertyPage,
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: () => PostPropertyImage,
});
