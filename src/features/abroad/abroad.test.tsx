import { act, renderHook } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { useHomesAbroad } from './useHomesAbroad';
import { useCountries } from './widgets/CountrySheet';

afterEach(() => jest.restoreAllMocks());

/** Homes whose ids tell their country. */
const homes = (country: number, count: number, from = 0) =>
  Array.from({ length: count }, (_, i) => ({ id: `${country}-${from + i}` }));

test('a failed page is asked for again, and no country ever shows the homes of another', async () => {
  const { inStore, calls } = start();
  const shown = new Set<string>();
  const { result, rerender } = renderHook(
    ({ country }: { country: number }) => {
      const list = useHomesAbroad(country);
      for (const { id } of list.rows ?? []) shown.add(`${country} shows ${String(id).split('-')[0]}`);
      return list;
    },
    { wrapper: inStore, initialProps: { country: 4 } },
  );
  const more = () => act(() => result.current.more());
  await calls[0]!.answer({ count: 12, properties: homes(4, 10) });
  more();
  await calls[1]!.fail();
  expect(result.current).toMatchObject({ count: 12, failed: true, rows: { length: 10 } });
  more();
  await calls[2]!.answer({ count: 12, properties: homes(4, 2, 10) });
  more();
  await calls[3]!.answer({ count: 12, properties: [] });
  more();
  expect(calls.map(({ body }) => body.page)).toEqual([0, 1, 1, 2]);

  rerender({ country: 3 });
  await calls[4]!.answer({ count: 1, properties: homes(3, 1) });
  expect([...shown]).toEqual(['4 shows 4', '3 shows 3']);
});

test('a page of homes that are known already, because as many new ones came in on top, is followed by the next', async () => {
  const { inStore, calls } = start();
  const { result } = renderHook(() => useHomesAbroad(4), { wrapper: inStore });
  for (const page of [0, 1]) {
    await calls[page]!.answer({ count: 40, properties: homes(4, 10) });
    act(() => result.current.more());
  }
  expect(calls.map(({ body }) => body.page)).toEqual([0, 1, 2]);
});

test('no country to choose is an answer, a failed request is none', async () => {
  const { inStore, calls } = start();
  const { result } = renderHook(useCountries, { wrapper: inStore });
  act(() => void result.current.ask());
  await calls[0]!.answer({ countries: null });
  expect(result.current).toMatchObject({ countries: [], isBusy: false });
  act(() => void result.current.ask());
  await calls[1]!.fail();
  expect(result.current).toMatchObject({ countries: undefined, isBusy: false });
});
