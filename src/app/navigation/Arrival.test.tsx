import { act, render, screen } from '@testing-library/react-native';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { Arrival } from './Arrival';

jest.useFakeTimers();

test.each([
  ['a press', ['press'], 1],
  ['a swipe', ['swipe', 'end'], 0],
  ['a press that follows a swipe given up', ['swipe', 'press'], 1],
])('a page that comes back by %s', async (_, steps, shields) => {
  const { navigation, onPage } = start();
  render(<Arrival />, { wrapper: onPage });
  await act(async () => navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE as never));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  const [below, above] = screen.UNSAFE_root.findAll(
    ({ type, props }) => (type as unknown) === 'RNSScreen' && props.onWillAppear,
  ).map(({ props }) => props);
  // In the order in which an iPhone tells them.
  const told: Record<string, () => void> = {
    press() {
      navigation.goBack();
      below?.onWillAppear({ nativeEvent: {} });
    },
    swipe: () => below?.onWillAppear({ nativeEvent: {} }),
    end: () => above?.onDismissed({ nativeEvent: { dismissCount: 1 } }),
  };
  for (const step of steps) await act(async () => told[step]?.());
  expect(navigation.getCurrentRoute()?.name).toBe(routes.BOTTOMBAR_HOME_PAGE_ROUTE);
  expect(screen.queryAllByTestId('tapShield', { includeHiddenElements: true })).toHaveLength(shields);
});
