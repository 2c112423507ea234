import { renderHook } from '@testing-library/react-native';
import { usePages } from './pages';

/** A list that holds its first page. */
function paged(busy: boolean) {
  const load = jest.fn();
  const { result, rerender } = renderHook(
    ({ busy, query = 'all' }: { busy: boolean; query?: string }) =>
      usePages({ held: 12, size: 12, busy, query, isAnswered: query === 'all', load }),
    { initialProps: { busy } },
  );
  return {
    load,
    reachEnd: () => result.current.more(),
    refresh: () => result.current.restart(),
    turn: (busy: boolean, query?: string) => rerender({ busy, query }),
  };
}

test('an end that is reached during a refresh is followed by the next page', () => {
  const { load, reachEnd, turn } = paged(true);
  reachEnd();
  expect(load).not.toHaveBeenCalled();
  turn(false);
  expect(load.mock.calls).toEqual([[1]]);
});

test('an end that is reached again while the next page loads does not repeat a failed one', () => {
  const { load, reachEnd, turn } = paged(false);
  reachEnd();
  turn(true);
  reachEnd();
  turn(false);
  expect(load.mock.calls).toEqual([[1]]);
});

test.each(['has overtaken', 'finds failed'])('a next page that a refresh %s follows it', which => {
  const { load, reachEnd, refresh, turn } = paged(false);
  reachEnd();
  turn(true);
  if (which === 'finds failed') turn(false);
  refresh();
  turn(true);
  turn(false);
  expect(load.mock.calls).toEqual([[1], [0], [1]]);
});

test('another list begins with its first page alone, even if it is as long', () => {
  const { load, reachEnd, turn } = paged(false);
  reachEnd();
  turn(true);
  for (const busy of [false, true, false]) turn(busy, 'some');
  expect(load.mock.calls).toEqual([[1], [0]]);
});
