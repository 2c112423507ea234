import { act, renderHook } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { auctionClient, type Client } from './clients';
import { useRoom } from './useRoom';

jest.mock('./clients', () => ({ auctionClient: jest.fn() }));
jest.useFakeTimers();

test('a room is joined as soon as the socket library’s script can be fetched', async () => {
  const client: Client = { connected: true, emit: jest.fn(), on: jest.fn(), off: jest.fn() };
  jest.mocked(auctionClient).mockRejectedValueOnce(new Error('offline')).mockResolvedValue(client);
  const room = { join: [['auction:join', {}]], ping: ['auction:ping', {}], exit: [], events: {} } as const;
  renderHook(() => useRoom('detail', 'b7', () => room), { wrapper: start().onPage });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(client.emit).toHaveBeenCalledWith('auction:join', {});
});
