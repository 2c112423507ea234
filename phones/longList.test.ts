import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import { Text } from 'react-native';
import { LongList } from '#/platform/LongList';

const layout = { x: 0, y: 0, width: 400, height: 100 };

test('a list that has just become shorter hears the sizes of the rows that it has lost', async () => {
  const list = (count: number) =>
    createElement(LongList<number>, {
      rows: Array.from({ length: count }, (_, row) => row),
      draw: row => createElement(Text, undefined, `Row ${row}`),
      keyOf: String,
      rowHeight: 100,
    });
  const screen = render(list(5));
  await act(async () => {});
  const sizes = () =>
    screen.UNSAFE_root.findAll(view => typeof view.type === 'string' && view.props.onLayout).map(
      view => view.props.onLayout as (event: object) => void,
    );
  await act(async () => {
    for (const tell of sizes()) tell({ nativeEvent: { layout } });
  });
  const late = sizes();
  expect(screen.getByText('Row 4')).toBeOnTheScreen();
  screen.rerender(list(1));
  await act(async () => {
    for (const tell of late) tell({ nativeEvent: { layout } });
  });
  expect(screen.getByText('Row 0')).toBeOnTheScreen();
});
