import { useStore } from 'react-redux';
import type { AdditionalInfo, DetailRecord, Gallery, PriceChart } from '#/domain/listing/detailRecord';
import type { ListingView } from '#/domain/listing/listing';
import { trackEventName } from '#/services/analytics';
import type { EventParams } from '#/services/names/params';
import { type AppState, useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import type { CardOrigin } from './place';

/** The listing of a detail page. */
export type OpenListing = {
  /** `view.id` is the record's id; the route's may be a link's text. */
  view: ListingView;
  /** The card's record until `ready`, then the detail response with its amenities. */
  record: DetailRecord;
  kind: ListingView['kind'];
  /** `screen` is this page, `previous` the one that opened it. */
  place: CardOrigin;
  ready: boolean;
  isAbroad: boolean;
  /** Opened from the similar or nearby listings of another page. */
  isSimilar: boolean;
  /** The card's photos until the gallery response arrives. */
  gallery: Gallery;
  chart?: PriceChart;
  additional?: AdditionalInfo;
};

/** The props of every block of a detail page. A block with nothing to show renders nothing. */
export type BlockProps = { listing: OpenListing };

/** For screens that a detail page opens, such as its gallery, map or forms. Null after a reload in the browser. */
export const useShownListing = () => useApp(state => state.propertyDetailReducer.shownListing);

/** The analytics properties of the detail page, also for the screens that it opens. */
export const selectEventData = (state: AppState) => state.eventsReducer.eventData;

/** `trackDetail(name, ...records)` sends an event with the page's properties; later records win. */
export function useTrackDetail() {
  const store = useStore() as AppStore;
  return (name: string, ...records: (EventParams | undefined)[]) =>
    trackEventName(name, selectEventData(store.getState()), ...records);
}
