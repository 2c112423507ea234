import { act, renderHook } from '@testing-library/react-native';
import { getAuctionBiddingPanelData, getAuctionSpecificProperties } from '#/features/auctions/state/open';
import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_DETAILS_URL,
  AUCTION_SPECIFIC_PROPERTIES,
} from '#/services/endpoints/auctions';
import { start } from '#/testing/store';
import { useAuctionData } from './useAuctionData';

test('what is sold and who holds the auction show whichever answer tells them, and whichever comes last', async () => {
  const { store, calls, onPage } = start();
  renderHook(() => useAuctionData({ auctionId: 5 }), { wrapper: onPage });
  act(() => void store.dispatch(getAuctionSpecificProperties({ auctionId: 5 })));
  const answer = (url: string, data: object) =>
    calls.findLast(({ path }) => path.startsWith(url.replace(/\?.*/, '')))?.answer(data);
  await answer(AUCTION_DETAILS_URL, { title: null, address: 'Riyadh' });
  await answer(AUCTION_SPECIFIC_PROPERTIES, { id: 7, propertyInfo: { title: 'Villa' } });
  await answer(AUCTION_BIDDING_PANEL_URL, { managedByDetails: { managedByName: 'Saad' } });
  expect(store.getState().propertyDetailReducer.propertyDetailData?.data).toMatchObject({
    propertyInfo: { title: 'Villa', address: 'Riyadh' },
    propertyOwner: { managedBy: 'Saad' },
  });
});

test('an auction can be followed as soon as the page for bids knows its bidding id', async () => {
  const { store, calls, onPage } = start();
  const { result } = renderHook(() => useAuctionData({ auctionId: 5 }), { wrapper: onPage });
  await calls.find(({ path }) => path.startsWith(AUCTION_DETAILS_URL.replace(/\?.*/, '')))?.answer({});
  act(() => void store.dispatch(getAuctionBiddingPanelData({ auctionId: 5 })));
  await calls.at(-1)?.answer({ auctionUUID: 'b5' });
  expect(result.current).toMatchObject({ isLoaded: true, biddingId: 'b5' });
});
