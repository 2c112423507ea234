import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, View } from 'react-native';
import { restart } from '#/platform/direction';
import { setI18nConfig } from '#/services/texts';
import { Pager, type PagerHandle } from './Pager';

const WIDTH = 300;

test('a pager that runs back to its start tells the page where it ends, a swipe each page', () => {
  setI18nConfig('en');
  restart();
  const told: [page: number, isSwiped: boolean][] = [];
  const pager = createRef<PagerHandle>();
  render(
    <Pager
      ref={pager}
      items={[1, 2, 3, 4]}
      draw={() => <View />}
      width={WIDTH}
      onChange={(...change) => told.push(change)}
    />,
  );
  const moveTo = (page: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: {
        contentOffset: { x: page * WIDTH, y: 0 },
        contentSize: { width: 4 * WIDTH, height: 100 },
        layoutMeasurement: { width: WIDTH, height: 100 },
      },
    });
  for (const page of [1, 2, 3]) moveTo(page);
  act(() => pager.current?.go(0));
  for (const page of [2, 1, 0, 1]) moveTo(page);
  // Whoever scrolls the page may begin on it while it turns by itself.
  act(() => pager.current?.go(2));
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'touchStart');
  for (const page of [2, 3]) moveTo(page);
  expect(told).toEqual([
    [1, true],
    [2, true],
    [3, true],
    [0, false],
    [1, true],
    [2, false],
    [3, true],
  ]);
});
