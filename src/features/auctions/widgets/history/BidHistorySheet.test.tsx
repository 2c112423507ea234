/*
 * Checks that losing the room's connection reloads the whole stretch of bids on show, not just the
 * first page. The list and the room are replaced by mocks that catch what the sheet hands them, so
 * the test can ask for more rows and report a lost connection itself.
 */
import { act, render } from '@testing-library/react-native';
import type { Pages } from '#/components/lists/ListPage';
import type { BiddingId } from '#/domain/auction/records';
import { start } from '#/testing/store';
import type { Room } from '../../socket/followRoom';
import { BidHistorySheet } from './BidHistorySheet';

/**
 * The "mock" prefix matters: Jest lifts jest.mock above the imports and lets its factory use only
 * outer variables named so.
 */
let mockPages: Pages<unknown>;
jest.mock('#/components/lists/ListPage', () => ({
  ListPage: ({ pages }: { pages: typeof mockPages }) => {
    mockPages = pages;
    return null;
  },
}));
let mockRoom: Room;
jest.mock('../../socket/useRoom', () => ({
  useRoom: (_name: string, _wanted: unknown, room: () => Room) => {
    mockRoom = room();
  },
}));
jest.mock('#/components/sheets/Sheet', () => ({
  Sheet: ({ children }: { children: React.ReactNode }) => children,
}));

test('while their room is out of reach the bids are read anew, and whoever has scrolled far down keeps their place', async () => {
  const { calls, onPage } = start();
  await render(<BidHistorySheet ref={null} auctionId={'a' as BiddingId} />, { wrapper: onPage });
  // Ids run downwards: 40 to 31, then 30 to 21, so the pages do not overlap.
  const bids = (from: number) => Array.from({ length: 10 }, (_, at) => ({ bidId: from - at, amount: 1 }));
  await calls.at(-1)?.answer({ bids: bids(40) });
  act(() => mockPages.more());
  await calls.at(-1)?.answer({ bids: bids(30) });
  act(() => mockRoom.onLost?.());
  expect(calls.at(-1)?.body).toMatchObject({ limit: 20, lastKey: null });
  expect(mockPages.rows).toHaveLength(20);
});
