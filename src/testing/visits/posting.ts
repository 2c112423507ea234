/*
 * Sample visits for posting a property, from onboarding to the form and the success page. The
 * account varies with the page, since several of them are meant for a certain kind of user.
 */
import { routes } from '#/services/names/routes';

import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

/**
 * The visits that name listing `700001` sign in as the owner, whose listing it is, so the id and
 * the account have to change together.
 */
export const posting = {
  [routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE]: [{ name: 'guest' }, { name: 'owner', person: 'owner' }],
  [routes.POST_PROPERTY_USER_PAGE_ROUTE]: { person: 'plain' },
  [routes.LITE_ONBOARDING_PAGE_ROUTE]: { person: 'developer' },
  [routes.SOFT_PROMPT_VIEW]: { person: 'broker', params: { myPropertyList: true, isSubUser: false } },
  [routes.POST_PROPERTY_SUCCESS_PAGE_ROUTE]: { person: 'owner', params: { propertyId: '700001' } },
  [routes.POST_PROPERTY_FORCE_VERIFICATION_PAGE_ROUTE]: {
    person: 'owner',
    params: { forcePropertyData: { id: '700001' } },
  },
  [routes.POST_PROPERTY_IMAGE_PAGE_ROUTE]: {
    params: { image: 'villa-1.jpg', property_id: EXAMPLES.media, showDeleteBtn: true },
  },
  [routes.POST_PROPERTY_FORM_PAGE_ROUTE]: { name: 'new', person: 'owner', params: { freshProperty: true } },
} satisfies FeatureVisits;
