import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Banner, showBanner } from '../notices/Banner';
import { HideSnackBar, SnackBar } from '../notices/SnackBar';
import { SnackBarFloating, SnackBarSYR } from './snackBars';

beforeEach(() => {
  jest.useFakeTimers();
  render(<Banner />);
});
afterEach(() => act(() => HideSnackBar()));

test('a passing message uncovers the lasting one below it, and its timer hides no other', () => {
  act(() => void SnackBar('No connection', 4, 'It returns by itself', false, false, true));
  act(() => void SnackBar('Saved', 1, '', true));
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  expect(screen.queryByText('No connection')).toBeNull();

  act(() => void SnackBar('Removed', 4, '', true));
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.getByText('No connection')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(60_000));
  fireEvent.press(screen.getByRole('button', { name: 'إغلاق' }));
  expect(screen.queryByText('No connection')).toBeNull();
});

test('a long refusal stays until it can be read', () => {
  const reason = 'The number on the deed belongs to another property. '.repeat(3);
  act(() => void SnackBar('Refused', 4, reason, true));
  act(() => jest.advanceTimersByTime(9000));
  expect(screen.getByText('Refused')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Refused')).toBeNull();
});

test('a caller that times its own message hides only that one', () => {
  let mine = 0;
  act(() => {
    mine = SnackBar('Listing not found', 4);
  });
  act(() => void SnackBar('Payment failed', 4));
  act(() => HideSnackBar(mine));
  expect(screen.getByText('Payment failed')).toBeOnTheScreen();
  act(() => HideSnackBar());
  expect(screen.queryByText(/./)).toBeNull();
});

test('floating messages go when they are pressed', () => {
  act(() => void SnackBarFloating(undefined, 'Not completed'));
  act(() => jest.advanceTimersByTime(60_000));
  fireEvent.press(screen.getByText('Not completed'));
  expect(screen.queryByText('Not completed')).toBeNull();

  act(() => void SnackBarSYR('Submitted'));
  expect(screen.getByText('Submitted')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Submitted')).toBeNull();
});

test('news that joins stands together, the newest of each title, and each goes by itself', () => {
  const tell = (title: string, text = '') =>
    act(() => {
      showBanner({ title, text, kind: 'news', joins: true, autoHide: 4000 });
      // It is drawn after what it tells of.
      jest.advanceTimersByTime(0);
    });
  tell('New bid', '480');
  tell('Outbid');
  act(() => jest.advanceTimersByTime(2000));
  tell('New bid', '520');
  expect(screen.getAllByTestId('passingBanner')).toHaveLength(2);
  expect(screen.queryByText('480')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText('Outbid')).toBeNull();
  expect(screen.getByText('520')).toBeOnTheScreen();
});
