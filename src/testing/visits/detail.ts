import { routes } from '#/services/names/routes';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

const opening = (id: number) => ({ params: { id } });

export const detail = {
  [routes.PROPERTY_DESCRIPTION_VIEW]: {
    params: ({ world, language }) => ({
      isGroupAuction: true,
      groupDescription: world.projects[0]?.description[language],
    }),
  },
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: [
    { name: 'for sale', params: opening(EXAMPLES.detailed) },
    { name: 'for rent', person: 'plain', params: opening(EXAMPLES.rental) },
    { name: 'abroad', params: opening(EXAMPLES.abroad) },
  ],
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { params: opening(EXAMPLES.sold) },
} satisfies FeatureVisits;
