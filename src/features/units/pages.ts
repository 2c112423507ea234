import type { Id } from '#/domain/listing/listingRecord';
import type { ChildFilter } from '#/domain/units/childFilter';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CompoundAllUnits } from './screens/CompoundAllUnits';
import { FilterPageCompound } from './screens/FilterPageCompound';
import { MuhakatatAllPlots } from './screens/MuhakatatAllPlots';

declare module '#/services/names/routes' {
  interface RouteParams {
    /** `propertyTypeParam` is the purpose to open with. */
    [routes.ALL_UNITS_COMPOUND_SCREEN]: { compoundId: Id; propertyTypeParam?: string };
    /** `chosen` is not applied yet. */
    [routes.UNIT_FILTER_PAGE_ROUTE]: { compoundId?: Id; chosen?: ChildFilter };
  }
}

export const unitsPages = screenTable({
  [routes.ALL_UNITS_COMPOUND_SCREEN]: () => CompoundAllUnits,
  [routes.UNIT_FILTER_PAGE_ROUTE]: () => FilterPageCompound,
  [routes.MUHAKATAT_ALL_PLOTS]: () => MuhakatatAllPlots,
});
