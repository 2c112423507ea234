import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { SnackBar } from '#/components/notices/SnackBar';
import { type Places, readPlaces } from '#/domain/places/places';
import { filterPropertiesPayload } from '#/domain/search/filters';
import { verifiedIn } from '#/features/filters/state/count';
import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import {
  getAllCitiesKML,
  getAllCountryCitiesKML,
  getAllZoomConfig,
  getCityDistrictCountActions,
  mapBoxPropertiesActions,
} from '#/features/search/state/map';
import { useReconnect } from '#/platform/useReconnect';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { type AppAction, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useAged } from '#/state/useAged';
import { useAsk } from '#/state/useAsk';
import { createMapSearch, type MapScene } from './state/search/mapSearch';
import { selectCityOutlines } from './state/search/outlines';

/** Runs the map's rules for a copy of the search, and keeps the map in step with that search. */
export function useMapSearch(isProjectOnlySRP: boolean) {
  const copy = isProjectOnlySRP ? 'projects' : 'results';
  const store = useStore() as AppStore;
  const [scene, setScene] = useState<MapScene>({});
  /** How many homes a search has found is known once its pins have come. */
  const isUntold = useRef(false);
  const pins = useAnswer(mapBoxPropertiesActions.type, {
    ok: ({ data }) => {
      if (isUntold.current && isFocused) srpLoadedEvent(data.count);
      isUntold.current = false;
    },
    failed: () => SnackBar(strings('app.error'), 4, strings('srp_map.pinsFailed'), true),
  });
  const [search] = useState(() => {
    const dispatch = (action: AppAction) => {
      if (action.type === mapBoxPropertiesActions.type) pins.send(action.payload);
      else store.dispatch(action);
    };
    return createMapSearch({ copy, store: { getState: store.getState, dispatch }, onChange: setScene });
  });

  const { places, selection, purpose, category } = useSearchCopy(copy);
  const { cityId, districtIds } = readPlaces(places);
  const switches = useApp(
    state => ({
      isVerified: verifiedIn(state, copy),
      project: selectSearch(state).projectStatus,
    }),
    shallowEqual,
  );
  const isFocused = useIsFocused();
  const outlines = useApp(state => selectCityOutlines(state, cityId));
  // The store holds one city's outlines at a time: a covered map would take them from the one in front.
  useAsk(isFocused && Boolean(cityId) && !outlines && getAllCitiesKML({ cityID: cityId }));

  const [held] = useState(() => store.getState().mapboxReducer);
  useAsk(!held.zoomConfigData && getAllZoomConfig({}));
  useAsk(!held.multipleKmlCitiesData && getAllCountryCitiesKML());
  useAsk(
    getCityDistrictCountActions({
      filters: { ...switches, propertyFor: purpose, filterSelectionData: selection, isShowLoader: false },
    }),
  );

  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  const srpLoadedEvent = (search_result_displayed?: number) =>
    fireEvent(events.SRP_LOADED_EVENT, consts.SRP_MAP_PAGE, { search_result_displayed, price: undefined });

  const what = JSON.stringify([purpose, category, filterPropertiesPayload(selection ?? []), switches]);
  const shownPlaces = useRef<Places>(undefined);
  const follow = useEffectEvent(() => {
    if (shownPlaces.current === places) search.refresh();
    else search.showChosenPlaces();
    shownPlaces.current = places;
    if (!isFocused) return;
    // The whole country has no pins at first.
    if (cityId) isUntold.current = true;
    else srpLoadedEvent();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for every change of the search
  useEffect(() => follow(), [places, what]);
  useEffect(() => {
    if (outlines) search.frameChosenPlaces();
  }, [outlines, search]);

  // The pins are gone after a failure, and after a place search that ended at the same places.
  const recover = () => {
    const { geoJSONPropertiesData, isFetchingPropertyPins } = store.getState().mapboxReducer;
    if (!geoJSONPropertiesData && !isFetchingPropertyPins) search.refresh();
  };
  const onFocus = useEffectEvent(recover);
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);
  useReconnect(recover);
  useAged(() => {
    if (!scene.card) search.refresh();
  });

  return { search, scene, outlines, cityId, districtIds, purpose };
}
