import { routes } from '#/services/names/routes';

import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

export const posting = {
  [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: { person: 'broker' },
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: {
    params: { image: 'villa-1.jpg', property_id: EXAMPLES.media, showDeleteBtn: true },
  },
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: { name: 'new', person: 'owner', params: { freshProperty: true } },
} satisfies FeatureVisits;
