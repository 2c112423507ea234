/*
 * Sample visits for the resident's requirements: the list, the details in several states, the
 * summary and closing. Most name a requirement by a fixed id, while the summary builds its record
 * from the seeds.
 */
import { routes } from '#/services/names/routes';
import { recordOf } from '../../../sandbox/areas/requirements/record';
import { startRequirements } from '../../../sandbox/areas/requirements/seeds';
import type { FeatureVisits } from './visit';

const person = 'resident';
/**
 * `as const` keeps `person` a literal type. Without it the helper would return a plain `string`
 * there, which `FeatureVisits` rejects.
 */
const details = (name: string, requirementId: number) =>
  ({ name, person, params: { data: { requirementId } } }) as const;

export const myRequirements = {
  [routes.MY_REQUIREMENTS_PAGE_ROUTE]: [
    { name: 'full', person },
    { name: 'empty', person: 'plain' },
  ],
  [routes.MY_REQUIREMENT_PAGE_DETAILS]: [
    details('plan on offer', 9112),
    details('premium', 9110),
    details('no brokers', 9107),
    details('closed', 9103),
    { name: 'just paid', person, params: { matchmakerReqId: 9110, isPaymentSuccess: true } },
  ],
  [routes.REQUIREMENT_LANDING_SCREEN]: {
    person: 'resident',
    params: { data: { requirementId: 9112, source: 'reminder' } },
  },
  [routes.MY_REQUIREMENT_SUMMARY]: {
    person,
    params({ world, language }) {
      // `at(-1)` gives the last seeded requirement, or undefined for an empty list, in which case
      // `data` becomes an empty object.
      const latest = startRequirements(world).requirements.at(-1);
      const reader = { state: { world }, language, say: (en: string, ar: string) => ({ en, ar })[language] };
      return { data: latest ? recordOf(latest, reader) : {} };
    },
  },
  [routes.CLOSE_REQUEST]: { person, params: { requirementId: 9112 } },
  [routes.MONETIZATION_FAQS]: {},
} satisfies FeatureVisits;
