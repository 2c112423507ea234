import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import type { Posted } from './products';
import { PostAuctionLitePage } from './screens/PostAuctionLitePage';
import { PostMuhakatatLitePage } from './screens/PostMuhakatatLitePage';
import { PostProjectLitePage } from './screens/PostProjectLitePage';
import { SuccessRegistrationLite } from './screens/SuccessRegistrationLite';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.ADD_AN_AUCTION]: undefined;
    [routes.POST_PROJECT_LITE]: undefined;
    [routes.POST_MUHAKATAT_LITE]: undefined;
    [routes.LITE_SUCCESS_PAGE_ROUTE]: Posted;
  }
}

export const shortFormsPages = screenTable({
  [routes.ADD_AN_AUCTION]: () => PostAuctionLitePage,
  [routes.POST_PROJECT_LITE]: () => PostProjectLitePage,
  [routes.POST_MUHAKATAT_LITE]: () => PostMuhakatatLitePage,
  [routes.LITE_SUCCESS_PAGE_ROUTE]: () => SuccessRegistrationLite,
});
