import { deriveChoice, type Options, type Selection } from '#/domain/search/filters';
import { planPurposes } from '#/domain/search/plans';
import { selectPlanSearch } from '#/features/search/selectors';
import { updateFilterSelectionMuhakatat, updateMuhakatatPropertyType } from '#/features/search/state/plans';
import { useApp, useAppDispatch } from '#/state/actions';

/** The applied filters of the plan search, and the way to replace them. */
export function usePlanFilters() {
  const dispatch = useAppDispatch();
  const criteria = useApp(selectPlanSearch);
  const { propertyPrice, propertySize } = deriveChoice(criteria.selectedFilter);
  return {
    criteria,
    applied: { purposes: planPurposes(criteria), price: propertyPrice, size: propertySize },
    apply(purposes: Options, selection: Selection) {
      dispatch(updateMuhakatatPropertyType({ propertyStatus: purposes }));
      dispatch(updateFilterSelectionMuhakatat(selection));
    },
  };
}
