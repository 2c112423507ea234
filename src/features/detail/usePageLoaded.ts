import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import type { ListingParams } from '#/domain/content/doors';
import { hasLicencePage } from '#/domain/listing/licence';
import { hasSecondRent } from '#/domain/listing/rail';
import type { OpenListing } from '#/features/listings/openListing';
import { selectResults } from '#/features/results/selectors';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { insights } from '#/services/names/insights';
import { type EventParams, params } from '#/services/names/params';
import type { AppStore } from '#/state/store';

/** The event says whether there is a forecast, so it waits this long for the chart's response. */
const CHART_WAIT = 2000;

/** Sends a property page's loaded event, once. */
export function usePageLoaded(
  listing: OpenListing | undefined,
  eventData: EventParams | undefined,
  { parentScreen, isSimilarProperty }: Partial<ListingParams>,
) {
  const store = useStore() as AppStore;
  const isSent = useRef(false);
  const send = useEffectEvent(() => {
    if (!listing?.ready || isSent.current) return;
    isSent.current = true;
    const { record, chart } = listing;
    const hasValuation = Boolean(record.priceValuation);
    trackEventName(events.PDP_LOADED_EVENT, eventData, {
      [params.PREVIOUS_SCREEN]: parentScreen,
      [params.AD_LIC_QR_EXIST]: hasLicencePage(record),
      [insights.PV_GRAPH_DISPLYED]: hasValuation || Boolean(chart?.predictions?.length),
      [params.IS_SIMILAR_NEARBY]: isSimilarProperty ? params.YES_SIMILAR : null,
      [params.IS_MONTHLY_FREQ]: hasSecondRent(record),
      is_similar_prop_displayed: selectResults(store.getState()).similarPropertySRPcount > 0,
    });
  });

  const ready = listing?.ready;
  const hasChart = Boolean(listing?.chart);
  useEffect(() => {
    if (!ready) return;
    const timer = setTimeout(() => send(), hasChart ? 0 : CHART_WAIT);
    return () => clearTimeout(timer);
  }, [ready, hasChart]);
  // A page that closes during the wait was seen all the same.
  useEffect(() => () => send(), []);
}
