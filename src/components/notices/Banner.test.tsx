import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { Banner, hideBanner, showBanner, WithBanners } from './Banner';
import { showFailure } from './outcomes';

let mockIsOpen = true;
let mockComeBack = () => {};
jest.mock('#/platform/life', () => ({
  ...jest.requireActual('#/platform/life'),
  isOpen: () => mockIsOpen,
  useForeground(then: () => void) {
    mockComeBack = then;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => hideBanner());
  jest.useRealTimers();
});

const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));

test('who was away can still read what has become of their last press', () => {
  render(<Banner />);
  act(() => void showBanner({ title: 'The bank refused', autoHide: true }));
  pass(1000);
  mockIsOpen = false;
  pass(60_000);
  mockIsOpen = true;
  mockComeBack();
  pass(2500);
  expect(screen.getByText('The bank refused')).toBeTruthy();
  pass(1000);
  expect(screen.queryByText('The bank refused')).toBeNull();
});

test.each([
  [undefined, 4000, 0],
  [4000, undefined, 1],
])('a card whose news changes stays as long as the newest asks for: %p, then %p', (first, then, left) => {
  render(<Banner />);
  for (const autoHide of [first, then]) {
    act(() => void showBanner({ title: 'Your bid', joins: true, autoHide }));
    pass(1000);
  }
  pass(10_000);
  expect(screen.queryAllByText('Your bid')).toHaveLength(left);
});

test('what may have been done all the same is not told as an error', () => {
  render(<Banner />);
  act(() => showFailure(strings('app.unconfirmed')));
  expect(screen.getByText(strings('app.unconfirmed'))).toBeTruthy();
  expect(screen.queryByText(strings('app.error'))).toBeNull();
});

test('what lasts is said as it comes, and not again above a sheet or once a newer message has gone', () => {
  const draw = (...places: string[]) => (
    <View>
      {places.map(place => (
        <WithBanners key={place}>{null}</WithBanners>
      ))}
    </View>
  );
  const app = render(draw('pages'));
  const isSaid = () => JSON.stringify(screen.toJSON()).includes('"role":"alert"');
  act(() => void showBanner({ title: 'Not paid yet', pushesPage: true }));
  expect(isSaid()).toBe(true);
  let newer = 0;
  act(() => {
    newer = showBanner({ title: 'No connection', pushesPage: true });
  });
  expect(isSaid()).toBe(true);
  act(() => hideBanner(newer));
  app.rerender(draw('pages', 'sheet'));
  expect(screen.getAllByText('Not paid yet')).toHaveLength(2);
  expect(isSaid()).toBe(false);
});

test.each([
  ['came down before', -100, 1],
  ['comes down right after', 200, 0],
  ['comes down later', 400, 1],
])('as a message moves the pages, a finger that %s (%p ms) presses %p on a phone', (_, after, presses) => {
  jest.replaceProperty(device, 'os', 'android');
  // The test library leaves this clock running.
  jest.spyOn(performance, 'now').mockImplementation(() => Date.now());
  const onPress = jest.fn();
  render(<Touch aria-label="Villa" onPress={onPress} />);
  const touch = { persist() {}, currentTarget: { measure() {} }, nativeEvent: { pageX: 50, pageY: 300 } };
  const come = () => fireEvent(screen.getByRole('button'), 'responderGrant', touch);
  if (after < 0) come();
  pass(Math.max(-after, 0));
  act(() => void showBanner({ title: 'No connection', pushesPage: true }));
  pass(Math.max(after, 0));
  if (after > 0) come();
  fireEvent(screen.getByRole('button'), 'responderRelease', touch);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
