import { act, renderHook } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { Provider } from 'react-redux';
import { start } from '#/testing/store';
import { useAnswer } from './answers';

const ask = (cityId: number) => ({ data: { bodyData: { cityId } } }) as never;

/** Asks as its page opens. */
function useDistricts(ok: () => void) {
  const answer = useAnswer('POPULAR_DISTRICT_FOR_CITY_REQUEST', { ok });
  const begin = useEffectEvent(() => answer.send(ask(1)));
  useEffect(() => begin(), []);
  return answer;
}

test.each(['while another covers it', 'after its return'])(
  'a page whose request was overtaken by another page’s sends it again: answered %s',
  async when => {
    const { store, calls, navigation, onPage } = start();
    const ok = jest.fn();
    const { result } = renderHook(() => useDistricts(ok), { wrapper: onPage });
    await act(async () => navigation.navigate('AUCTION_FAQ_PAGE_ROUTE'));
    act(() => void store.dispatch({ type: 'POPULAR_DISTRICT_FOR_CITY_REQUEST', payload: ask(2) }));
    await calls[1]?.answer({ allCities: [] });

    const late = () => calls[0]?.answer({ allCities: [] });
    if (when === 'while another covers it') await late();
    expect(calls).toHaveLength(2);
    await act(async () => navigation.goBack());
    if (when === 'after its return') await late();
    expect([calls.length, ok.mock.calls.length, result.current.busy]).toEqual([3, 0, true]);
    await calls[2]?.answer({ allCities: [] });
    expect([calls.length, ok.mock.calls.length, result.current.busy]).toEqual([3, 1, false]);
  },
);

test.each([
  ['POPULAR_DISTRICT_FOR_CITY_REQUEST', ask(1)],
  // The store keeps its answers for the pages about this auction alone.
  ['AUCTION_WITHDRAWAL_REQUEST', { data: { param: { auctionId: 5 } } }],
] as const)('once the page has gone, its answer is heard in another way: %s', async (type, question) => {
  const { calls, store } = start();
  const auction = store.of('auction 5');
  const close = auction.hold();
  const [ok, left] = [jest.fn(), jest.fn()];
  const { result, unmount } = renderHook(() => useAnswer(type, { ok, left }), {
    wrapper: ({ children }) => <Provider store={auction}>{children}</Provider>,
  });
  act(() => result.current.send(question as never));
  unmount();
  await act(async () => close());
  await calls[0]?.answer({ allCities: [] });
  expect(ok).not.toHaveBeenCalled();
  expect(left.mock.calls).toMatchObject([[{ on: type, end: 'ok' }]]);
});
