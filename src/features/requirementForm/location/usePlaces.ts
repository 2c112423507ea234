import type { ChosenCity, ChosenDistrict } from '#/domain/requirement/places';
import {
  resetCityListData,
  resetYourRequirementDistrict,
  selectChosenPlaces,
  setCityListData,
  shareYourRequirementDistrict,
} from '#/features/requirements/state/places';
import { useApp, useAppDispatch } from '#/state/actions';

/** The form's city and districts. They live in the store, because the city page and the map choose them. */
export function usePlaces() {
  const dispatch = useAppDispatch();
  const held = useApp(state => selectChosenPlaces(state).cityListData);
  const districts = useApp(state => selectChosenPlaces(state).districtListData);
  return {
    city: held.id == null ? undefined : (held as ChosenCity),
    districts,
    chooseCity: ({ id, name }: ChosenCity) => dispatch(setCityListData({ id, name })),
    setDistricts: (list: readonly ChosenDistrict[]) => dispatch(shareYourRequirementDistrict(list)),
    clear() {
      dispatch(resetCityListData());
      dispatch(resetYourRequirementDistrict());
    },
  };
}
