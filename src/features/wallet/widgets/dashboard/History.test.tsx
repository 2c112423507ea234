/*
 * Renders a single history row with a status outside the app's own wording, and expects its
 * underscore to be shown as a space.
 */
import { render } from '@testing-library/react-native';
import { start } from '#/testing/store';
import { WalletHistoryItem } from './History';

test('a movement that the app doesn’t know is headed by the server’s word for it', () => {
  const entry = { id: 7, status: 'partly_refunded', amount: 250 };
  const screen = render(<WalletHistoryItem entry={entry} isLast onPress={() => {}} />, {
    wrapper: start().inStore,
  });
  expect(screen.getByText('partly refunded')).toBeTruthy();
});
