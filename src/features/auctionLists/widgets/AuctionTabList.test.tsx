import { renderHook } from '@testing-library/react-native';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import { start } from '#/testing/store';
import { useAuctionTabs } from './AuctionTabList';

const LIVE = { id: 572, name: 'Live', slug: 'live' };

function open() {
  const { store, calls, onPage } = start();
  const { result } = renderHook(() => useAuctionTabs(7), { wrapper: onPage });
  return { store, result, request: calls.find(({ path }) => path.endsWith('/tabs')) };
}

test('the only tab of a city is chosen by itself, and events name it', async () => {
  const { store, result, request } = open();
  expect(result.current.isLoading).toBe(true);
  await request?.answer([LIVE]);
  expect(result.current).toMatchObject({ isLoading: false, chosen: LIVE });
  expect(selectAuctionEntry(store.getState()).selectedAuctionTabName).toBe('Live');
});

test('tabs that fail hold no room', async () => {
  const { result, request } = open();
  await request?.fail();
  expect(result.current).toMatchObject({ isLoading: false, tabs: [] });
});
