import { type ChosenCity, type ChosenDistrict, withRecentCity } from '#/domain/requirement/places';
import { type AppState, dataAction, plainAction } from '#/state/actions';
import { slice } from '#/state/slice';

/** The city and the districts of the requirement being written. */
type ChosenPlaces = { cityListData: Partial<ChosenCity>; districtListData: readonly ChosenDistrict[] };
type RecentCities = { recentCityData: readonly ChosenCity[] };

declare module '#/state/actions' {
  interface AppActions {
    SET_CITY_DATA: { data: ChosenCity };
    RESET_CITY_DATA: undefined;
    SHARE_REQUIREMNT_DISTRICT_LIST: { data: readonly ChosenDistrict[] };
    RESET_REQUIREMNT_DISTRICT_LIST: undefined;
    ADD_RECENT_SEARCH_ACTION: { data: ChosenCity };
  }
  interface AppState {
    shareYourRequirementReducer: ChosenPlaces & RecentCities;
  }
}

export const shareYourRequirementReducer = slice(
  { cityListData: {}, districtListData: [], recentCityData: [] } as ChosenPlaces & RecentCities,
  {
    SET_CITY_DATA: ({ data }) => ({ cityListData: data }),
    RESET_CITY_DATA: () => ({ cityListData: {} }),
    SHARE_REQUIREMNT_DISTRICT_LIST: ({ data }) => ({ districtListData: data }),
    RESET_REQUIREMNT_DISTRICT_LIST: () => ({ districtListData: [] }),
    ADD_RECENT_SEARCH_ACTION: ({ data }, { recentCityData }) => ({
      recentCityData: withRecentCity(recentCityData, data),
    }),
  },
  { personal: ['recentCityData'], perSubject: ['cityListData', 'districtListData'] },
);

export const setCityListData = dataAction('SET_CITY_DATA');
export const resetCityListData = plainAction('RESET_CITY_DATA');
export const shareYourRequirementDistrict = dataAction('SHARE_REQUIREMNT_DISTRICT_LIST');
export const resetYourRequirementDistrict = plainAction('RESET_REQUIREMNT_DISTRICT_LIST');
export const addRecentCities = dataAction('ADD_RECENT_SEARCH_ACTION');

export const selectChosenPlaces = (state: AppState) => state.shareYourRequirementReducer;
