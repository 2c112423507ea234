/*
 * Checks the headers and the bottom buttons by what can be pressed and what gets called. The last
 * test leaves rendering aside and checks the measures for several devices by changing the shared
 * `device` object.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { device } from '#/platform/device';
import { recorder } from '#/services/analytics';
import { HeaderBar } from '../headers/HeaderBar';
import { topInset } from '../headers/HeaderRow';
import { AbsoluteBottomBtnsBlack } from './bottomBars';
import { AppHeader, stickyHeaderHeight } from './headers';

const { press } = fireEvent;
const named = (name: string) => screen.getByRole('button', { name });
const events = () => recorder.filter(({ kind }) => kind === 'event').map(({ name }) => name);

test('a web page is left by the arrow and by the cross', () => {
  const [goBack, resetDistrict, before] = [jest.fn(), jest.fn(), jest.fn()];
  const { rerender } = render(<HeaderBar navigation={{ goBack }} callBackFunction={before} />);
  expect(screen.getByRole('heading', { name: 'WebView' })).toBeVisible();
  press(named('رجوع'));
  press(named('إغلاق'));
  // Both buttons go back, but the callback runs for just one of the two presses.
  expect([goBack.mock.calls.length, before.mock.calls.length]).toEqual([2, 1]);
  rerender(<HeaderBar navigation={{ goBack }} isCrossIcon resetDistrict={resetDistrict} />);
  press(named('إغلاق'));
  // The mocks keep counting across the rerender, so 3 means one more step back.
  expect([goBack.mock.calls.length, resetDistrict.mock.calls.length]).toEqual([3, 1]);
});

test('adding a listing is noted even where no page can open', async () => {
  // The recorder is shared by the whole module, so earlier events are cleared before counting.
  recorder.length = 0;
  render(<AppHeader showLogo={false} />);
  press(named('إضافة إعلان'));
  await screen.findByText('إضافة إعلان');
  // `AppHeader` gets no `navigation` here, yet its one press records two events.
  expect(events()).toHaveLength(2);
});

test('the results have a map, commercial ones only a list', () => {
  const toggleListMap = jest.fn();
  const { rerender } = render(<AbsoluteBottomBtnsBlack category="residential" />);
  expect(screen.getAllByRole('button')).toHaveLength(2);
  rerender(<AbsoluteBottomBtnsBlack category="commercial" />);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  rerender(<AbsoluteBottomBtnsBlack showListView toggleListMap={toggleListMap} />);
  press(screen.getByRole('button'));
  expect(toggleListMap).toHaveBeenCalledWith({ projectList: true });
});

// The pair holds the heights at an offset of 150 and of 151; the last number is the inset. On the
// web an inset of 0 still gives 10.
test.each([
  ['android', 'none', 24, [0, 50], 24],
  ['ios', 'none', 20, [0, 30], 20],
  ['ios', 'island', 59, [0, 80], 59],
  ['web', 'none', 0, [0, 50], 10],
] as const)('on %s with %s above it a header knows its place', (os, notch, top, heights, inset) => {
  // Changes the object in place because the functions read it when called. Nothing restores it, so
  // every row sets all three values.
  Object.assign(device, { os, notch, insets: { top, bottom: 0 } });
  expect([stickyHeaderHeight(150), stickyHeaderHeight(151)]).toEqual(heights);
  expect(topInset()).toBe(inset);
});
