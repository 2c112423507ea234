import { act, render, screen } from '@testing-library/react-native';
import { beginLaunch, endLaunch } from '#/platform/launch';
import { Chips } from './Chips';

const options = Array.from({ length: 40 }, (_, id) => ({ id, text: `Chip ${id}` }));

test('a row comes with the chips in view, and with all once the first screen shows its content', () => {
  beginLaunch();
  render(<Chips scrolls options={options} chosen={39} />);
  expect(screen.getByText('Chip 0')).toBeTruthy();
  expect(screen.queryByText('Chip 39')).toBeNull();
  act(endLaunch);
  expect(screen.getAllByRole('radio')).toHaveLength(40);
});
