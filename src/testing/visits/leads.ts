/*
 * Opens the callback success screen with its property already in the store. `given` builds the
 * listing's details in the scene's language and wraps them in an action, while the route
 * parameters carry just a flag.
 */
import { routes } from '#/services/names/routes';
import { detailOf } from '../../../sandbox/areas/detail/record';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { Listing } from '../../../sandbox/world/records';
import type { FeatureVisits } from './visit';

export const leads = {
  [routes.REQUEST_CALLBACK_SUCCESS_SCREEN]: {
    person: 'plain',
    given: ({ world, language, address: origin }) => {
      const say = (en: string, ar: string) => (language === 'en' ? en : ar);
      const data = detailOf(world.find(EXAMPLES.detailed) as Listing, { language, say, origin });
      return { type: 'UPDATE_SUCCESS_SCREEN_PROPERTY_ITEM', payload: { data } };
    },
    params: { params: { isRCB: false } },
  },
} satisfies FeatureVisits;
