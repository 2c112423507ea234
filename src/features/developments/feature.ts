import type { ListingParams } from '#/domain/content/doors';
import type {
  AllPlotsParams,
  PlanParams,
  PlotParams,
  PlotsMapParams,
  UnitParams,
} from '#/domain/development/params';
import type { routes } from '#/services/names/routes';
import { muhakatatDetailReducer } from './state/plan';
import { muhakatatDetailSaga } from './state/planWatcher';
import { compoundDetailReducer } from './state/project';
import { compoundDetailSaga } from './state/projectWatcher';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.COMPOUND_DETAIL_PAGE_ROUTE]: { params: ListingParams };
    [routes.UNIT_DETAIL_PAGE_ROUTE]: { params: UnitParams };
    [routes.MUHAKATAT_DETAIL_PAGE]: { param: PlanParams };
    [routes.PLOT_DETAIL_PAGE]: { params: PlotParams };
    [routes.MAP_PLOTS]: PlotsMapParams;
    [routes.MUHAKATAT_ALL_PLOTS]: AllPlotsParams;
  }
}

/**
 * The last few projects and plans, by id: `useProject`, `usePlan` and `useOutlines` read them. A page below one of them may
 * be opened alone, by a link or a booking, and loads it with `useLoadParent`.
 */
export const developments = {
  slices: { compoundDetailReducer, muhakatatDetailReducer },
  watchers: [compoundDetailSaga, muhakatatDetailSaga],
};
