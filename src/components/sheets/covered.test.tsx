import { act, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Text } from '#/components/words/Text';
import { emit } from '#/services/bus';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { Dialog } from './Dialog';
import { Sheet, type SheetHandle } from './Sheet';

jest.useFakeTimers();
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('what a covered page shows over itself waits until that page is in front', async () => {
  const { navigation, onPage } = start();
  const sheet = createRef<SheetHandle>();
  const page = (isDone: boolean) => (
    <>
      <Sheet ref={sheet}>
        <Text>next step</Text>
      </Sheet>
      {isDone ? (
        <Dialog label="done" onClose={() => {}}>
          <Text>thanks</Text>
        </Dialog>
      ) : null}
    </>
  );
  const shown = () => [screen.queryByText('next step'), screen.queryByText('thanks')].map(Boolean);
  const { rerender } = render(page(false), { wrapper: onPage });

  act(() => navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE as never));
  act(() => sheet.current?.open());
  rerender(page(true));
  await settle();
  expect(shown()).toEqual([false, false]);
  act(() => navigation.goBack());
  await settle();
  expect(shown()).toEqual([true, true]);

  // The next page closes the sheet, and takes the dialog out of sight.
  act(() => navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE as never));
  await settle();
  expect(shown()).toEqual([false, false]);
  act(() => navigation.goBack());
  await settle();
  expect(shown()).toEqual([false, true]);
});

let times = 0;
/** Starts anew whenever it mounts. */
const Typed = () => <Text>{useState(() => ++times)[0]}</Text>;

test('a sheet waits beneath the page of a link, but not over its own', async () => {
  const { navigation, onPage } = start();
  const sheet = createRef<SheetHandle>();
  render(
    <Sheet ref={sheet}>
      <Typed />
    </Sheet>,
    { wrapper: onPage },
  );
  const follow = async (route: string) => {
    await act(async () => {
      emit('LINK_OPENS', undefined);
      navigation.navigate(route as never);
      await jest.advanceTimersByTimeAsync(0);
    });
    await settle();
  };
  act(() => sheet.current?.open());
  await follow(routes.AUCTION_FAQ_PAGE_ROUTE);
  expect(screen.queryByText('1')).toBeNull();
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('1')).toBeTruthy();
  await follow(routes.BOTTOMBAR_HOME_PAGE_ROUTE);
  expect(screen.queryByText('1')).toBeNull();
});

test('a sheet that a page opens again while the next page is closing it comes back with that page', async () => {
  const { navigation, onPage } = start();
  const sheet = createRef<SheetHandle>();
  render(
    <Sheet ref={sheet}>
      <Text>next step</Text>
    </Sheet>,
    { wrapper: onPage },
  );
  act(() => sheet.current?.open());
  await settle();
  act(() => navigation.navigate(routes.AUCTION_FAQ_PAGE_ROUTE as never));
  act(() => sheet.current?.open());
  await settle();
  expect(screen.queryByText('next step')).toBeNull();
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('next step')).toBeTruthy();
});
