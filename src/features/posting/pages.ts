import type { Id } from '#/domain/listing/listingRecord';
import type { FormParams } from '#/domain/posting/entry';
import { type NestedParams, routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { LiteOnboardingPage } from './screens/LiteOnboardingPage';
import { PostPropertyImage } from './screens/PostPropertyImage';
import { PostPropertyPage } from './screens/PostPropertyPage';
import { PostPropertySuccessPage } from './screens/PostPropertySuccessPage';
import { type GateParams, PostPropertyTypeSelectionPage } from './screens/PostPropertyTypeSelectionPage';
import { PostpropertyForceVerification } from './screens/PostpropertyForceVerification';
import { SoftPromptView } from './screens/SoftPromptView';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: GateParams | undefined;
    [routes.POST_PROPERTY_USER_PAGE_ROUTE]: GateParams | undefined;
    [routes.LITE_ONBOARDING_PAGE_ROUTE]: undefined;
    [routes.POST_PROPERTY_PAGE_ROUTE]: NestedParams<
      'POST_PROPERTY_FORM_PAGE_ROUTE' | 'POST_PROPERTY_IMAGE_PAGE_ROUTE'
    >;
    [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: {
      forcePropertyData: { id?: Id };
      screenName?: string;
      isEditModeOn?: boolean;
    };
    [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: FormParams | undefined;
    [routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE]: { propertyId: Id; isEdited?: boolean };
  }
}

export const postingPages = screenTable({
  [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: () => PostPropertyTypeSelectionPage,
  // The route of the drafts opens the same page, which shows them once the user may post.
  [routes.POST_PROPERTY_USER_PAGE_ROUTE]: () => PostPropertyTypeSelectionPage,
  [routes.LITE_ONBOARDING_PAGE_ROUTE]: () => LiteOnboardingPage,
  [routes.SOFT_PROMPT_VIEW]: () => SoftPromptView,
  [routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE]: () => PostPropertySuccessPage,
  [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: () => PostpropertyForceVerification,
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: () => PostPropertyPage,
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: () => PostPropertyImage,
});
