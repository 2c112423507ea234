import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { PostPropertyImage } from './screens/PostPropertyImage';

export const postingPages = screenTable({
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: () => PostPropertyImage,
});
