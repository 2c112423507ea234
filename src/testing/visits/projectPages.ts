/*
 * Sample visits for the detail pages of projects, units, plans and plots, and for the project
 * description.
 */
import { routes } from '#/services/names/routes';
import { DEVELOPMENTS } from '../../../sandbox/world/developments';
import type { FeatureVisits } from './visit';

/**
 * Unit and plot ids are offsets from their development's id, so `masterPlan + 7` has to go with
 * `compoundId: masterPlan`.
 */
const { mixedProject, masterPlan } = DEVELOPMENTS;

export const projectPages = {
  [routes.COMPOUND_DETAIL_PAGE_ROUTE]: { params: { params: { id: mixedProject } } },
  [routes.UNIT_DETAIL_PAGE_ROUTE]: { params: { params: { id: mixedProject + 1, compoundId: mixedProject } } },
  [routes.MUHAKATAT_DETAIL_PAGE]: { params: { param: { id: masterPlan } } },
  [routes.PLOT_DETAIL_PAGE]: { params: { params: { id: masterPlan + 7, compoundId: masterPlan } } },
  [routes.PROJECT_DESCRIPTION_VIEW]: {
    // Both texts are undefined when the world has no projects.
    params: ({ world, language }) => ({
      title: world.projects[0]?.title[language],
      description: world.projects[0]?.description[language],
    }),
  },
} satisfies FeatureVisits;
