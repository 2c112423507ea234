import { act, renderHook } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { useNearby } from './useNearby';

afterEach(() => jest.restoreAllMocks());

test('short pages are each requested once, a failed one again, until one is empty, and show no home twice', async () => {
  const { calls, inStore } = start();
  const { result } = renderHook(() => useNearby(7, 5, { properties: [{ id: 1 }] }), { wrapper: inStore });
  for (const [properties, status] of [[[{ id: 1 }, { id: 2 }]], [[], 500], [[{ id: 3 }]], [[]]] as const) {
    await act(async () => result.current.more());
    await calls.at(-1)?.answer({ properties }, status);
  }
  await act(async () => result.current.more());
  expect(calls.map(({ body }) => body.page)).toEqual([1, 2, 2, 3]);
  expect(result.current.rows.map(({ id }) => id)).toEqual([1, 2, 3]);
});
