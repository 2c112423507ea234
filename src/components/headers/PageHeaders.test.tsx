/*
 * Presses the back button of two headers and compares what happened, in order, with what each
 * combination of props should cause. Callbacks and the fake navigation write to one shared list,
 * `noted`, so the order between them is tested too. The last two tests cover a header without a
 * back button and the analytics event of a search.
 */
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { recorder } from '#/services/analytics';
import { routes } from '#/services/names/routes';
import { InternationalHeader } from './InternationalHeader';
import { NewHeader } from './NewHeader';

const noted: unknown[] = [];
/**
 * Makes a callback that records its name followed by its arguments, so `note('open')` called with
 * a route adds `['open', route]`.
 */
const note =
  (name: string) =>
  (...told: unknown[]) => {
    noted.push([name, ...told]);
  };
/**
 * Supplied through the context, so the headers find it as their navigation.
 */
const navigation = { goBack: note('back'), navigate: note('open') };
const show = (header: ReactElement) =>
  render(<NavigationContext value={navigation as never}>{header}</NavigationContext>);
const leave = () => fireEvent.press(screen.getByRole('button', { name: 'رجوع' }));

const own = { handleEvents: note('report'), onClosePress: note('close') };
// Each row holds the end of the test name, the header and the exact calls expected. Without
// `handleBackNav`, `handleEvents` stays silent even when given, as the third and fourth rows show.
test.each([
  ['by itself, once it has reported it', <NewHeader key="" {...own} handleBackNav />, [['report'], ['back']]],
  [
    'for the page that it is told',
    <NewHeader key="" {...own} handleBackNav navigateBackSource={routes.MORE_PAGE_SCREEN} />,
    [['report'], ['open', routes.MORE_PAGE_SCREEN]],
  ],
  ['by the page', <NewHeader key="" {...own} />, [['close']]],
  ['not at all', <NewHeader key="" handleEvents={own.handleEvents} />, []],
  ['from abroad', <InternationalHeader key="" />, [['back']]],
  ['from abroad by the page', <InternationalHeader key="" onBackPress={note('close')} />, [['close']]],
])('the back button leaves %s', (_, header, expected) => {
  // The list is shared by all rows, so it is emptied in place before each one.
  noted.length = 0;
  show(header);
  leave();
  expect(noted).toEqual(expected);
});

test('a step that cannot be taken back has no back button', () => {
  show(<NewHeader title="Welcome" onboardingScreen handleBackNav />);
  expect(screen.getByRole('heading', { name: 'Welcome' })).toBeVisible();
  // `handleBackNav` is set here, yet `onboardingScreen` still removes the button.
  expect(screen.queryByRole('button')).toBeNull();
});

test('leaving a search abroad tells which country it was', async () => {
  // Drops events recorded by earlier tests, since exactly one is expected below.
  recorder.length = 0;
  show(
    <InternationalHeader headerText="Egypt" circularsearch settingFn={jest.fn()} noOfFilterSelected={2} />,
  );
  expect(screen.getByText('2')).toBeVisible();
  leave();
  await screen.findByText('Egypt');
  expect(recorder).toEqual([expect.objectContaining({ params: expect.objectContaining({ city: 'Egypt' }) })]);
});
