import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { AboutProjectDescription } from './screens/AboutProjectDescription';
import { CompoundDetailPage } from './screens/CompoundDetailPage';
import { MuhakatatDetail } from './screens/MuhakatatDetail';
import { PlotDetail } from './screens/PlotDetail';
import { UnitDetailPage } from './screens/UnitDetailPage';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.PROJECT_DESCRIPTION_VIEW]: { title?: string; description?: string };
  }
}

export const projectPagesPages = screenTable({
  [routes.COMPOUND_DETAIL_PAGE_ROUTE]: () => CompoundDetailPage,
  [routes.UNIT_DETAIL_PAGE_ROUTE]: () => UnitDetailPage,
  [routes.MUHAKATAT_DETAIL_PAGE]: () => MuhakatatDetail,
  [routes.PLOT_DETAIL_PAGE]: () => PlotDetail,
  [routes.PROJECT_DESCRIPTION_VIEW]: () => AboutProjectDescription,
});
