/*
 * Sample visits for the mortgage page, a form filled in from a rental listing, and two web views.
 */
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { EXAMPLES } from '../../../sandbox/world/examples';
import type { FeatureVisits } from './visit';

/**
 * Twelve instalments of 5250 come to 63,000, which is 3,000 above the expected rent.
 */
const rental = {
  parentScreen: consts.PDP,
  propertyId: EXAMPLES.rental,
  expectedRent: 60_000,
  monthlyRentEMI: 5250,
};

export const financing = {
  [routes.MORTGAGE_ZAVIVO_BANK_PAGE]: [{ name: 'guest' }, { name: 'signed in', person: 'plain' }],
  [routes.ZOZO_FORM]: { params: rental },
  [routes.WEBVIEW_ZAVIVO_PAGE]: { person: 'plain' },
  [routes.WEBVIEW_ZOZO_PAGE]: { params: { parentScreen: consts.SRP_LIST_PAGE } },
} satisfies FeatureVisits;
