import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import type { FormSession } from './formSession';
import { locationPages } from './location/pages';
import type { FormParams } from './params';
import { PostShareRequirements } from './screens/PostShareRequirements';
import { UserDetail } from './screens/UserDetail';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.POST_SHARE_REQUIREMENT]: FormParams | undefined;
    [routes.USER_DETAIL_ROUTE_PAGE]: { form: FormSession };
  }
}

export const requirementFormPages = screenTable({
  [routes.POST_SHARE_REQUIREMENT]: () => PostShareRequirements,
  [routes.USER_DETAIL_ROUTE_PAGE]: () => UserDetail,
  ...locationPages,
});
