/*
 * Sample visits for a sub-user's activity and details, seen by the developer account.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const subUsers = {
  [routes.SUB_USER_ACTIVITY_PAGE_ROUTE]: { person: 'developer' },
  [routes.SUB_USER_DETAIL_PAGE_ROUTE]: {
    person: 'developer',
    // A function, so that the name follows the scene's language.
    params: ({ language }) => ({
      userDetail: {
        id: 201,
        fullName: language === 'ar' ? 'طارق العمري' : 'Tariq Alamri',
        phoneNumber: '550000201',
      },
    }),
  },
} satisfies FeatureVisits;
