import { act, renderHook } from '@testing-library/react-native';
import type { Room } from '#/features/auctions/socket/followRoom';
import { auctionOpened, selectAuction } from '#/features/auctions/state/open';
import { consts } from '#/services/names/consts';
import { start } from '#/testing/store';
import { useAuctionRoom } from './useAuctionRoom';

let mockRoom: Room;
jest.mock('#/features/auctions/socket/useRoom', () => ({
  useRoom(_name: string, _key: unknown, room: () => Room) {
    mockRoom = room();
  },
}));

const LATER = '2027-03-14T13:00:00Z';
const NEIGHBOUR = { id: 8 };
test.each<[string, string, object, object]>([
  [
    'a bid counts, whatever id it has',
    'bid:create',
    { id: 'b-1', bid: { amount: 480 } },
    { highestBid: 480 },
  ],
  ['so does more time', 'auction:extended', { id: 'x', end_date: LATER }, { endDate: LATER }],
  ['an end is this auction’s', 'auction:closed', { id: '7' }, { status: consts.PAST }],
  ['a neighbour’s end is not', 'auction:closed', NEIGHBOUR, { status: consts.LIVE }],
  [
    'nor is its rejection',
    'auction:unapproved',
    { ...NEIGHBOUR, status: consts.AWAITING_REJECTED },
    { status: consts.LIVE },
  ],
  [
    'but an edit of its group is its own',
    'auctionGroup:action',
    { id: 501, isAuctionGroupEditModeOn: true },
    { isEditing: true },
  ],
  [
    'and so is its group’s rejection',
    'auctionGroup:unapproved',
    { id: 501, status: consts.AWAITING_REJECTED },
    { status: consts.UPCOMING },
  ],
])('%s', async (_, event, payload, expected) => {
  const { store, inStore } = start();
  const record = { id: 7, status: consts.LIVE, highestBid: 440, endDate: '2027-03-14T12:00:00Z' };
  store.dispatch(auctionOpened({ auctionId: 7, record }));
  const ignore = () => {};
  const on = { onMissed: ignore, onChanged: ignore, onClosed: ignore, onWithdrawn: ignore };
  renderHook(() => useAuctionRoom({ auctionId: 7, biddingId: 'b7', groupId: 501, ...on }), {
    wrapper: inStore,
  });
  await act(async () => mockRoom.events[event]?.(payload));
  expect(selectAuction(store.getState())).toMatchObject(expected);
});
