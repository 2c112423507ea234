/*
 * Sample visits for the short forms that add an auction, a project or a plan, and for their
 * success page.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const shortForms = {
  [routes.ADD_AN_AUCTION]: { person: 'owner' },
  [routes.POST_PROJECT_LITE]: { person: 'developer' },
  [routes.POST_MUHAKATAT_LITE]: { person: 'developer' },
  [routes.LITE_SUCCESS_PAGE_ROUTE]: {
    person: 'developer',
    params: { _id: 70_001, productName: 'Project', params: {} },
  },
} satisfies FeatureVisits;
