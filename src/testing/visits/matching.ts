/*
 * Sample visits for the matchmaker pages. The success pages are opened for a requirement with
 * brokers and for one without, selected by `matchmakerReqId`. These requirements belong to the
 * resident, so the visits that name one sign in as that account.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits } from './visit';

/** Two of the resident's requirements: one with three brokers and the plan on offer, one without brokers. */
const [MATCHED, UNMATCHED] = [9112, 9107];

export const matching = {
  [routes.MM_ONBOARDING_SCREEN]: {},
  [routes.MATCHMAKER_SUCCESS_REVAMP]: [
    { name: 'without the plan', person: 'resident', params: { matchmakerReqId: UNMATCHED } },
    { name: 'from a link', person: 'resident', params: { matchmakerReqId: MATCHED, isdeeplink: true } },
  ],
  [routes.MATCHMAKER_SUCCESS_SCREEN]: [
    { name: 'with brokers', person: 'resident', params: { matchmakerReqId: MATCHED } },
    { name: 'without brokers', person: 'resident', params: { matchmakerReqId: UNMATCHED } },
  ],
  [routes.LEAD_SUCCESS_SCREEN]: { person: 'resident' },
  [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: { person: 'resident' },
  [routes.MM_MICROSITE_ROUTE]: {
    // Built from the scene, so the microsite is loaded from the local back end in the current
    // language.
    params: ({ address, language }) => ({
      microSiteUrl: `${address}/web/${language}/broker-microsite/9030?source=selvar&authToken=1`,
    }),
  },
} satisfies FeatureVisits;
