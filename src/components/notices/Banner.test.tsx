import { act, render, screen } from '@testing-library/react-native';
import { strings } from '#/services/texts';
import { Banner, showBanner } from './Banner';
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
afterEach(() => jest.useRealTimers());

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
