import { routes } from '#/services/names/routes';
import { DEVELOPMENTS } from '../../../sandbox/world/developments';
import type { FeatureVisits } from './visit';

const plot = { propertyId: DEVELOPMENTS.masterPlan + 9, compoundId: DEVELOPMENTS.masterPlan };
const person = 'owner';

export const reservations = {
  [routes.MUHAKATAT_RESERVATION_PAGE]: { person, params: { ...plot, amount: 10_000 } },
  [routes.PAYMENT_FAILED]: { person, params: { ...plot, transactionId: 7_400_001 } },
  [routes.FAILED_REGISTRATION]: { person, params: { ...plot, isReserve: true } },
  [routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS]: {
    params: { compoundId: DEVELOPMENTS.mixedProject, reserveSuggest: true },
  },
  [routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS]: {
    params: { compoundId: plot.compoundId, reserveSuggest: true },
  },
  [routes.MUHAKATAT_MYBOOKINGS_PAGE]: [
    { name: 'plots', person },
    { name: 'units', person, params: { tabIndex: 1 } },
    { name: 'none', person: 'plain' },
  ],
  [routes.MUHAKATAT_TERMS_PAGE]: {},
} satisfies FeatureVisits;
