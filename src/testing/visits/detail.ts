/*
 * Sample visits for the property detail page and the views around it, such as the description,
 * expanded lists and similar listings. Fixed ids come from `EXAMPLES`, while texts and cards are
 * built from the scene, so they follow its language.
 */
import { routes } from '#/services/names/routes';
import { cardOf } from '../../../sandbox/areas/listings/cards';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

const opening = (id: number) => ({ params: { id } });

export const detail = {
  [routes.PROPERTY_DESCRIPTION_VIEW]: {
    // A world without projects leaves `groupDescription` undefined instead of throwing.
    params: ({ world, language }) => ({
      isGroupAuction: true,
      groupDescription: world.projects[0]?.description[language],
    }),
  },
  [routes.EXPAND_LIST_VIEW]: {
    params: ({ world, language, address }) => {
      const say = (en: string, ar: string) => (language === 'en' ? en : ar);
      // With fewer than three listings the slice is simply shorter, and with none `data` is an
      // empty array.
      return {
        data: world.listings.slice(0, 3).map(home => cardOf(home, { language, say, origin: address })),
      };
    },
  },
  [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK]: [
    { name: 'found', params: { propertyId: EXAMPLES.deal } },
    { name: 'none', params: {} },
  ],
  [routes.NEAR_BY_EXPAND_LIST_VIEW]: { params: { propertyId: EXAMPLES.deal, kmsValue: 5 } },
  [routes.PROPERTY_DETAIL_PAGE_ROUTE]: [
    { name: 'for sale', params: opening(EXAMPLES.detailed) },
    { name: 'for rent', person: 'plain', params: opening(EXAMPLES.rental) },
    { name: 'abroad', params: opening(EXAMPLES.abroad) },
  ],
  [routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE]: { params: opening(EXAMPLES.sold) },
} satisfies FeatureVisits;
