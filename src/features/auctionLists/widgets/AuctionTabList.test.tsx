import { act, renderHook } from '@testing-library/react-native';
import { selectAuctionEntry } from '#/features/auctions/state/entry';
import { start } from '#/testing/store';
import { selectAuctionFilters } from '../state/filters';
import { useAuctionTabs } from './AuctionTabList';

const LIVE = { id: 572, name: 'Live', slug: 'live' };

function open(linked?: string) {
  const { store, calls, onPage } = start();
  const { result } = renderHook(() => useAuctionTabs(7, linked), { wrapper: onPage });
  return { store, result, request: calls.find(({ path }) => path.endsWith('/tabs')) };
}

test('the only tab of a city is chosen by itself, and events name it', async () => {
  const { store, result, request } = open();
  expect(result.current.isLoading).toBe(true);
  await request?.answer([LIVE]);
  expect(result.current).toMatchObject({ isLoading: false, chosen: LIVE });
  expect(selectAuctionEntry(store.getState()).selectedAuctionTabName).toBe('Live');
});

test('the tab of all auctions is known by its id, whatever its slug', async () => {
  const { store, result, request } = open();
  const all = { id: '89', name: 'All', slug: 'auction-all' };
  await request?.answer([LIVE, all]);
  expect(result.current.chosen).toEqual(all);
  act(() => result.current.choose(LIVE));
  expect(result.current.chosen).toEqual(LIVE);
  act(() => result.current.choose(all));
  expect(selectAuctionFilters(store.getState()).auctionStatusData).toEqual([]);
});

test.each(['live', 'on-going'])('a link to "%s" opens the tab of what runs', async linked => {
  const { result, request } = open(linked);
  const live = { ...LIVE, slug: 'on-going' };
  await request?.answer([{ id: 89, name: 'All', slug: 'all' }, live]);
  expect(result.current.chosen).toEqual(live);
});

test('tabs that fail hold no room', async () => {
  const { result, request } = open();
  await request?.fail();
  expect(result.current).toMatchObject({ isLoading: false, tabs: [] });
});
