import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

export const leads = {
  [routes.REQUEST_CALLBACK_SUCCESS_SCREEN]: { person: 'plain', params: { params: { isRCB: false } } },
} satisfies FeatureVisits;
