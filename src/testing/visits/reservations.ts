/*
 * Sample visits for reserving a plot, the failures that can follow, other units or plots to
 * suggest, and the owner's bookings. The reservation and failure visits spread the same `plot`, so
 * they agree on the plot and its development.
 */
import { routes } from '#/services/names/routes';
import { DEVELOPMENTS } from '../../../sandbox/world/developments';
import type { FeatureVisits } from './visit';

/**
 * The plot id is an offset from the plan's id, so both have to come from the same development.
 */
const plot = { propertyId: DEVELOPMENTS.masterPlan + 9, compoundId: DEVELOPMENTS.masterPlan };
/** What the reserve sheet hands over of it. */
const PLOT = {
  en: { title: 'Corner plot on two streets', address: 'Tuwaiq, Riyadh' },
  ar: { title: 'قطعة زاوية على شارعين', address: 'طويق، الرياض' },
};
const person = 'owner';

export const reservations = {
  [routes.MUHAKATAT_RESERVATION_PAGE]: {
    person,
    // `PLOT` has the same two fields in either language, so the scene's language can index it
    // directly.
    params: ({ language }) => ({ ...plot, amount: 10_000, plotDetail: PLOT[language] }),
  },
  [routes.PAYMENT_FAILED]: { person, params: { ...plot, transactionId: 7_400_001 } },
  [routes.FAILED_REGISTRATION]: {
    person,
    params: {
      ...plot,
      isReserve: true,
      payment: { transactionId: 7_400_001, refNo: 'R-7400001', amount: 10_000 },
    },
  },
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
