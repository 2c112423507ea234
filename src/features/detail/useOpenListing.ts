import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { isForGood } from '#/components/notices/outcomes';
import { type DetailRecord, type Gallery, unwrapGallery, withAmenities } from '#/domain/listing/detailRecord';
import { type ListingView, listingView } from '#/domain/listing/listing';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import { getImages } from '#/domain/listing/media';
import type { OpenListing } from '#/features/listings/openListing';
import type { CardOrigin } from '#/features/listings/place';
import { detailListingShown, type ListingData } from '#/features/listings/state/detail/actions';
import { selectListingData } from '#/features/listings/state/detail/selectors';
import { besideDrawing, whenIdle } from '#/platform/idle';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { EventParams } from '#/services/names/params';
import { setDetailEventData } from '#/services/screenTrail';
import { type AppAction, useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useAged } from '#/state/useAged';

type Options = {
  place: CardOrigin;
  /** The request for the record. Its watcher puts the record and the gallery into the detail slice. */
  request: (id: Id) => AppAction;
  /** Further requests, for what `held` still lacks. `signal` aborts when the page loses focus. */
  extras?: (id: Id, held: ListingData, signal: AbortSignal) => AppAction[];
  /** The same for what stands so far down that the price and the pictures come first. */
  later?: (id: Id, held: ListingData) => AppAction[];
  /** The analytics properties that the events of all blocks start from. */
  eventsOf: (listing: OpenListing) => EventParams;
  /** The record of the card that was tapped, shown until the response arrives. */
  card?: ListingRecord;
  /** The project of a unit, the plan of a plot or the auction of a home. */
  parent?: Id;
  isSimilar?: boolean;
  /** Loads the record again on every return to the page, since a reservation may have changed it. */
  isLive?: boolean;
};

/**
 * `gone`: the server knows no such listing, or no longer does. `lost`: a reload in the browser has taken the page's
 * parameters. `error`: worth another try.
 */
export type Failure = 'gone' | 'lost' | 'error';
export type Opened = { listing?: OpenListing; eventData?: EventParams; failed?: Failure; retry: () => void };

const photosOf = ({ propertyFiles }: ListingRecord): Gallery => ({
  isPreview: true,
  images: {
    type: consts.MEDIA_FILE_IMAGE,
    data: getImages(propertyFiles?.images).map(content => ({ type: consts.MEDIA_FILE_IMAGE, content })),
  },
});

const mediaOf = ({ images, ...others }: Gallery) =>
  JSON.stringify([others, images?.data?.map(({ content }) => content).sort()]);
/** Whichever image comes first. */
const hasSameMedia = (one: Gallery, other?: Gallery) =>
  one === other || (other !== undefined && mediaOf(one) === mediaOf(other));

/** Loads the listing of a detail page of any kind. A page shows one id for life: give it the id as its `key`. */
export function useOpenListing(kind: ListingView['kind'], id: Id | undefined, options: Options): Opened {
  const { place, request, extras, later, eventsOf, card, parent = '', isSimilar = false, isLive } = options;
  const store = useStore() as AppStore;
  const isFocused = useIsFocused();
  const data = useApp(selectListingData, shallowEqual);
  const [attempt, setAttempt] = useState(0);
  const [failure, setFailure] = useState<Failure>();
  const asked = request(id ?? '');
  const answer = useAnswer(asked.type, {
    ok(body) {
      // Each kind has a request of its own, and all bring a record.
      const { data } = body as NonNullable<ListingData['detail']>;
      // An auction knows its property, so that answer may leave the id out.
      setFailure(data && (data.id || kind === 'auction') ? undefined : 'gone');
    },
    failed: (_error, _asked, status) => setFailure(isForGood(status) ? 'gone' : 'error'),
  });

  const ask = () => {
    if (!id) return;
    noteAsked();
    answer.send(asked.payload);
  };
  const noteAsked = useAged(ask);
  const load = useEffectEvent((signal: AbortSignal) => {
    if (!id) return;
    if (isLive || !data.detail?.data) {
      setFailure(undefined);
      ask();
    }
    for (const action of extras?.(id, data, signal) ?? []) store.dispatch(action);
    if (!later) return;
    whenIdle(() => {
      if (signal.aborted) return;
      for (const action of later(id, data)) store.dispatch(action);
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt loads again
  useLayoutEffect(() => {
    if (!isFocused) return;
    const leaving = new AbortController();
    const { signal } = leaving;
    // What the card tells shows first.
    if (card) besideDrawing(() => signal.aborted || load(signal));
    else load(signal);
    return () => leaving.abort();
  }, [isFocused, attempt]);

  const { detail, amenities, chart, additional } = data;
  const loaded = detail?.data?.id ? detail.data : undefined;
  const record: DetailRecord | undefined =
    loaded && amenities ? withAmenities(loaded, amenities) : (loaded ?? card);
  const isPart = kind === 'unit' || kind === 'plot' || kind === 'auction';
  // The slice rotates its images for the full-screen gallery; the page keeps the order of the response.
  const [gallery, setGallery] = useState<Gallery>();
  const received = unwrapGallery(data.gallery);
  if (received && !hasSameMedia(received, gallery)) setGallery(received);

  const listing: OpenListing | undefined = record && {
    view: listingView(record, isPart ? { kind, parent } : undefined),
    record,
    kind,
    place,
    ready: Boolean(loaded),
    isAbroad: same(record.propertyRegionId, consts.INTERNATIONAL_REGION),
    isSimilar,
    gallery: gallery ?? photosOf(card ?? record),
    chart: chart?.data,
    additional: additional?.data,
  };
  const eventData = listing && eventsOf(listing);
  // In a layout effect, so that the effects of the blocks find both in the store.
  const publish = useEffectEvent(() => {
    store.dispatch(detailListingShown(listing ?? null));
    store.dispatch(setDetailEventData({ eventData: eventData ?? {} }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: `data` is what the listing is made from
  useLayoutEffect(() => publish(), [data]);

  // A refresh that fails leaves the loaded page as it is.
  const failed = !id ? 'lost' : loaded && failure === 'error' ? undefined : failure;
  return { listing, eventData, failed, retry: () => setAttempt(attempt + 1) };
}
