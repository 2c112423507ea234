import { useStore } from 'react-redux';
import { locationData } from '#/domain/places/places';
import { getPremiumFilterData, returnAllFilterString } from '#/domain/search/filters';
import { readCopy } from '#/features/search/state/copies';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import type { AppState } from '#/state/actions';
import { verifiedIn } from './state/count';

/** Sends events about filters with the search as it stands then: that of the projects tab, or of the results. */
export function useFilterEvent({ isProjectOnlySRP = true } = {}) {
  const store = useStore<AppState>();
  return {
    fireEvent(name: string, screen_type: string, own: EventParams = {}) {
      if (!name) return;
      const state = store.getState();
      const copy = isProjectOnlySRP ? 'projects' : 'results';
      const { selection, places, purpose, category } = readCopy(state, copy);
      const { cityId, cityName, district, districtId } = locationData(places);
      const filters = selection ?? [];
      trackEventName(name, {
        city_id: cityId,
        city: cityName,
        district: String(district),
        district_id: String(districtId),
        searched_district_id: String(districtId),
        searched_district_name: String(district),
        property_type: getPremiumFilterData(filters, consts.PROPPERTY_TYPE),
        service: purpose,
        filter_applied: returnAllFilterString(filters, verifiedIn(state, copy)),
        property_sub_category: category,
        price: getPremiumFilterData(filters, consts.PROPERTY_PRICE),
        screen_type,
        ...own,
      });
    },
  };
}
