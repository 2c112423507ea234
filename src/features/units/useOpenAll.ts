import { categoryOf } from '#/domain/units/childFilter';
import type { OpenListing } from '#/features/listings/openListing';
import { useDoor } from '#/features/session/useDoor';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { useAppDispatch } from '#/state/actions';
import { childKindOf } from './kinds';
import { updateFilterDataUnit } from './state/units';

/** Opens the full list of units or plots from the page of a project, plan, unit or plot. */
export function useOpenAll({ kind, view }: OpenListing) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const go = useDoor();
  const compoundId = view.parent || view.id;
  return (propertyTypeParam?: string) => {
    if (childKindOf(kind) === 'plot') return go('allPlots', { compoundId });
    const type = categoryOf(view.info.propertyMainType);
    dispatch(updateFilterDataUnit({ compoundId, type, parkingCount: '' }));
    navigation.navigate(routes.ALL_UNITS_COMPOUND_SCREEN, { compoundId, propertyTypeParam });
  };
}
