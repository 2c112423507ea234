import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { shallowEqual, useStore } from 'react-redux';
import { propertyOf } from '#/domain/auction/property';
import type { AuctionPageParams } from '#/features/auctions/routes';
import {
  auctionOpened,
  BIDS_SHOWN,
  fetchAuctionHistory,
  getAuctionBiddingPanelData,
  getAuctionDetails,
  getAuctionSpecificData,
  getAuctionSpecificProperties,
  selectAuction,
  selectOpenAuction,
} from '#/features/auctions/state/open';
import { detailReceived, galleryDetailAction } from '#/features/listings/state/detail/actions';
import { useToken } from '#/features/session/selectors';
import { useReconnect } from '#/platform/useReconnect';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { useOnFocus } from '#/state/useOnFocus';

/** How the first request for each of the page's two records ended; a later failure leaves what is held. */
type Ends = { details?: 'ok' | 'failed'; panel?: 'ok' | 'failed' };

/** Loads the auction of a page, and again for another person. Its property is the detail page's own request. */
export function useAuctionData({ auctionId, mongoAuctionId, card }: AuctionPageParams) {
  const store = useStore() as AppStore;
  const token = useToken() ?? '';
  const loadedFor = useRef<string>(undefined);
  const [ends, setEnds] = useState<Ends>({});
  const settle = (part: keyof Ends) => ({
    ok: () => setEnds(ends => ({ ...ends, [part]: 'ok' })),
    failed: () => setEnds(ends => ({ ...ends, [part]: ends[part] ?? 'failed' })),
  });
  const details = useAnswer(getAuctionDetails.type, settle('details'));
  const panel = useAnswer(getAuctionBiddingPanelData.type, settle('panel'));
  const biddingId = useApp(state => selectAuction(state)?.auctionId ?? mongoAuctionId);
  const history =
    biddingId && fetchAuctionHistory({ paramsData: { auctionId: biddingId, page: 1, limit: BIDS_SHOWN } });
  useAsk(history);

  /** Asks how things stand, after a time in which events may have been missed. */
  const catchUp = () => {
    if (auctionId) store.dispatch(getAuctionSpecificData({ auctionId }));
    if (history) store.dispatch(history);
  };
  const load = () => {
    if (!auctionId) return;
    if (Object.values(ends).includes('failed')) setEnds({});
    details.send({ auctionId });
    panel.send({ auctionId });
    if (history) store.dispatch(history);
  };

  /** Loads what its seller may have changed: the property too, which the page asks for only once. */
  const renew = () => {
    load();
    if (auctionId) store.dispatch(getAuctionSpecificProperties({ auctionId }));
  };

  useOnFocus(() => {
    if (!auctionId || loadedFor.current === token) return;
    loadedFor.current = token;
    store.dispatch(auctionOpened({ auctionId, record: card }));
    load();
  }, token);

  const hasFailed = Object.values(ends).includes('failed');
  // The room may have been joined again before requests got through. The history asks again by itself, and a page that has
  // failed has a button for all that it lacks.
  useReconnect(() => {
    if (auctionId && !hasFailed) store.dispatch(getAuctionSpecificData({ auctionId }));
  });
  usePropertyShown(ends.panel);
  return {
    biddingId,
    /** The panel may be late or fail: the page for bids asks for it too, and needs the auction's room. */
    isLoaded: ends.details === 'ok',
    isAwaited: !ends.details || !ends.panel,
    hasFailed,
    load,
    renew,
    catchUp,
  };
}

/** Puts the property and its media where all detail pages have theirs, once neither of their records is awaited. */
function usePropertyShown(panel: Ends['panel']) {
  const store = useStore() as AppStore;
  const isFocused = useIsFocused();
  const { property, gallery } = useApp(state => {
    const { auctionSpecificProperties, auctionGallery, isAuctionDataFetching } = selectOpenAuction(state);
    return isAuctionDataFetching ? {} : { property: auctionSpecificProperties, gallery: auctionGallery };
  }, shallowEqual);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the panel may tell more of the property, or who holds it
  useEffect(() => {
    if (!isFocused || !property) return;
    const data = propertyOf(selectAuction(store.getState()) ?? {}, property);
    store.dispatch(detailReceived({ propertyDetailData: { status: true, data } }));
    if (gallery) store.dispatch(galleryDetailAction(gallery));
  }, [store, isFocused, property, gallery, panel]);
}
