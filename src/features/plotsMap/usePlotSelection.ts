import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { MapHandle } from '#/components/map/MapView';
import { showProblem } from '#/components/notices/outcomes';
import { plotStatus } from '#/domain/development/plotShapes';
import { outlineOf, type PlotOutlines } from '#/domain/development/records';
import type { Id } from '#/domain/listing/listingRecord';
import { boundsOf } from '#/domain/places/geo';
import { selectOpenPlan, selectPlotCard } from '#/features/developments/selectors';
import { fetchMuhakatatPlotCardDetail } from '#/features/developments/state/plan';
import { useTrackDetail } from '#/features/listings/openListing';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { type AppState, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';

/** Room for the length labels, and at the bottom for the card. */
const PLOT_PADDING = { top: 48, right: 48, bottom: 280, left: 48 };
const FLIGHT = { zoom: 17, duration: 5000 };
/** Into the flight, the camera settles on the plot. */
const LANDING = 3000;

/** The selected plot of the plots map: its camera moves, its events and the record for its card. */
export function usePlotSelection(planId: Id, outlines: PlotOutlines) {
  const store = useStore<AppState>();
  const trackDetail = useTrackDetail();
  const map = useRef<MapHandle>(null);
  const [selected, setSelected] = useState<{ id: Id; isFlying?: boolean }>();
  const [loadedId, setLoadedId] = useState<Id>();
  const landing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(landing.current), []);

  const card = useAnswer(fetchMuhakatatPlotCardDetail.type, {
    ok: (_, { payload }) => setLoadedId(payload.data.propertyId),
    failed() {
      // The card that shows was only asked for again.
      if (selected && same(loadedId, selected.id)) return;
      setLoadedId(undefined);
      if (selected) showProblem(strings('plotsMap.cardFailed'));
    },
  });
  const loadCard = (propertyId: Id) => card.send({ data: { propertyId, muhakatatId: planId } });
  // The plot may have been reserved meanwhile.
  useOnFocus(() => selected && loadCard(selected.id));
  const record = useApp(state => selectPlotCard(state, selected?.id));

  const addTrackEvent = (plotId: Id, isOpened: boolean) =>
    trackDetail(isOpened ? events.map_MDP_card_opened : events.map_MDP_card_closed, {
      screen_type: consts.MDP_map,
      compoundId: planId,
      plotId,
    });

  const select = (id: Id, flies = false) => {
    const plot = outlineOf(outlines, id);
    const bounds = boundsOf(plot);
    if (!plot || !bounds || plotStatus(plot) === 'foreign') return;
    clearTimeout(landing.current);
    const show = (duration: number) => {
      setSelected({ id });
      map.current?.fit(bounds, { padding: PLOT_PADDING, duration });
    };
    if (flies) {
      setSelected({ id, isFlying: true });
      map.current?.flyTo([bounds[0], bounds[1]], FLIGHT);
      landing.current = setTimeout(() => show(1000), LANDING);
    } else {
      show(2000);
      addTrackEvent(id, true);
    }
    loadCard(id);
  };

  return {
    map,
    plot: selected && !selected.isFlying ? outlineOf(outlines, selected.id) : undefined,
    /** Only ever the selected plot's own record. */
    item: selected && same(loadedId, selected.id) ? record : undefined,
    isLoading: Boolean(selected) && card.busy,
    onPressPolygon: (id: Id) => select(id),
    /** Selects the plot that the map was opened on; coming from its page, the camera flies in. */
    openOn: (id: Id) =>
      select(id, selectOpenPlan(store.getState()).currentScreenMuhakatat === consts.PDP_PLOT),
    close() {
      if (!selected) return;
      clearTimeout(landing.current);
      setSelected(undefined);
      addTrackEvent(selected.id, false);
    },
  };
}
