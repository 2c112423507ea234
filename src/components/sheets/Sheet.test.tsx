import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Banner, hideBanner, showBanner, showOfflineBanner } from '#/components/notices/Banner';
import { Kept } from '#/components/pages/Kept';
import { Text } from '#/components/words/Text';
import * as keyboard from '#/platform/keyboard';
import { emit } from '#/services/bus';
import { strings } from '#/services/texts';
import { Sheet, type SheetHandle } from './Sheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const settle = () => act(() => jest.advanceTimersByTime(1000));

test('shows one sheet at a time: the next waits until the last has gone', () => {
  const first = createRef<SheetHandle>();
  const second = createRef<SheetHandle>();
  const log: string[] = [];
  render(
    <>
      <Sheet ref={first} title="First" onHide={() => log.push('first hidden')}>
        <Text>one</Text>
      </Sheet>
      <Sheet ref={second} title="Second" onShow={() => log.push('second shown')}>
        <Text>two</Text>
      </Sheet>
    </>,
  );
  expect(screen.queryByText('one')).toBeNull();

  act(() => first.current?.open());
  expect(screen.getByText('one')).toBeTruthy();
  act(() => second.current?.open());
  expect(screen.queryByText('two')).toBeNull();
  settle();
  expect(screen.queryByText('one')).toBeNull();
  expect(screen.getByText('two')).toBeTruthy();
  settle();
  expect(log).toEqual(['first hidden', 'second shown']);

  fireEvent.press(screen.getByRole('button', { name: 'إغلاق' }));
  settle();
  expect(screen.queryByText('two')).toBeNull();
});

test('a sheet that is asked for again while it closes comes back', () => {
  const sheet = createRef<SheetHandle>();
  const shown = jest.fn();
  render(
    <Sheet ref={sheet} onShow={shown}>
      <Text>one</Text>
    </Sheet>,
  );
  act(() => sheet.current?.open());
  settle();
  act(() => sheet.current?.close());
  act(() => sheet.current?.open());
  settle();
  settle();
  expect(screen.getByText('one')).toBeOnTheScreen();
  expect(shown).toHaveBeenCalledTimes(2);
});

test('a sheet inside another lies over it, and closing it leaves the other open', () => {
  const outer = createRef<SheetHandle>();
  const inner = createRef<SheetHandle>();
  render(
    <Sheet ref={outer}>
      <Text>outer</Text>
      <Sheet ref={inner}>
        <Text>inner</Text>
      </Sheet>
    </Sheet>,
  );
  act(() => outer.current?.open());
  act(() => inner.current?.open());
  settle();
  expect(screen.getByText('inner')).toBeTruthy();
  act(() => inner.current?.close());
  settle();
  expect(screen.queryByText('inner')).toBeNull();
  expect(screen.getByText('outer')).toBeTruthy();
});

test('a sheet that waits can be called off, and a page that ends lets the next one in', () => {
  const first = createRef<SheetHandle>();
  const second = createRef<SheetHandle>();
  const both = (hasFirst: boolean) => (
    <>
      {hasFirst ? <Sheet ref={first}>{<Text>one</Text>}</Sheet> : null}
      <Sheet ref={second}>
        <Text>two</Text>
      </Sheet>
    </>
  );
  const { rerender } = render(both(true));
  act(() => first.current?.open());
  act(() => {
    second.current?.open();
    second.current?.close();
  });
  settle();
  expect(screen.queryByText('two')).toBeNull();

  act(() => first.current?.open());
  rerender(both(false));
  act(() => second.current?.open());
  expect(screen.getByText('two')).toBeTruthy();
});

test('a link that turns its page to another side closes it for good', () => {
  const sheet = createRef<SheetHandle>();
  const page = (isShown: boolean) => (
    <Kept isShown={isShown}>
      <Sheet ref={sheet}>
        <Text>one</Text>
      </Sheet>
    </Kept>
  );
  const { rerender } = render(page(true));
  act(() => sheet.current?.open());
  settle();
  emit('LINK_OPENS', undefined);
  rerender(page(false));
  settle();
  rerender(page(true));
  settle();
  expect(screen.queryByText('one')).toBeNull();
});

test('a message shows above the sheet that covers the page, and only there', () => {
  const sheet = createRef<SheetHandle>();
  render(
    <>
      <Sheet ref={sheet}>
        <Text>form</Text>
      </Sheet>
      <Banner />
    </>,
  );
  act(() => sheet.current?.open());
  act(() => void showBanner({ title: 'Saved' }));
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  act(() => sheet.current?.close());
  settle();
  expect(screen.getAllByText('Saved')).toHaveLength(1);
  act(() => hideBanner());
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a line that drops at sending is told above the sheet, beside what became of the request', () => {
  const sheet = createRef<SheetHandle>();
  render(
    <Sheet ref={sheet}>
      <Text>form</Text>
    </Sheet>,
  );
  act(() => sheet.current?.open());
  act(() => void showBanner({ title: 'No confirmation came', autoHide: true }));
  act(() => void showOfflineBanner());
  expect(screen.getByText('No confirmation came')).toBeOnTheScreen();
  expect(screen.getByText(strings('app.nointernet'))).toBeOnTheScreen();
  act(() => hideBanner());
  settle();
});

test('a tap beside a sheet puts away the keyboard first, and closes the sheet then', () => {
  const sheet = createRef<SheetHandle>();
  render(
    <Sheet ref={sheet}>
      <Text>one</Text>
    </Sheet>,
  );
  act(() => sheet.current?.open());
  settle();
  jest.spyOn(keyboard, 'dismissKeyboard').mockReturnValueOnce(true);
  const tapBeside = () => {
    fireEvent(screen.getByTestId('sheetShade', { includeHiddenElements: true }), 'responderRelease');
    settle();
  };
  tapBeside();
  expect(screen.getByText('one')).toBeOnTheScreen();
  tapBeside();
  expect(screen.queryByText('one')).toBeNull();
});

test.each([
  ['a short stroke', 'closes', 40, 900],
  ['a slow drag over half its height', 'closes', 375, 0],
  ['a drag down and back up again', 'keeps', 375, -900],
  ['a slow drag over a few points', 'keeps', 40, 100],
])('%s %s a sheet', (_, outcome, translationY, velocityY) => {
  const sheet = createRef<SheetHandle>();
  render(
    <Sheet ref={sheet} testID="panel">
      <Text>one</Text>
    </Sheet>,
  );
  act(() => sheet.current?.open());
  fireEvent(screen.getByTestId('panel'), 'layout', { nativeEvent: { layout: { height: 750 } } });
  settle();
  fireGestureHandler<PanGesture>(getByGestureTestId('sheetDrag'), [{ translationY, velocityY }]);
  settle();
  settle();
  expect(screen.queryAllByText('one')).toHaveLength(outcome === 'keeps' ? 1 : 0);
});
