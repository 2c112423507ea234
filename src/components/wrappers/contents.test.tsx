/*
 * Checks the markup reader, the clocks, the share of a time window, the form's tick and the page
 * that closes by itself. Time is faked for the whole module, so the clock moves only when a test
 * advances or sets it, and the results are exact. The tests of text first go through two small
 * helpers that turn parsed blocks into plain strings; the others render the component or hook and
 * look at what a user would see or what a callback received.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Covered } from '#/platform/covered';
import { setI18nConfig, strings } from '#/services/texts';
import { useCountdown, useSeconds } from '../pages/clocks';
import { OutcomePage } from '../pages/OutcomePage';
import { shareLeft } from '../pictures/GradientCircle';
import { blocksOf, RichText } from '../words/RichText';
import { CustomToolTipShare } from './tooltips';

/**
 * The prefix `mock` is needed: Jest lifts `jest.mock` above this line and lets its factory refer
 * only to outer names that begin so.
 */
const mockOpened = jest.fn();
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  // Wrapped in a function so that `mockOpened` is read at the time of a press. Handing it over
  // directly would read the constant before it is initialised, because the factory runs while the
  // imports load.
  openAddress: (address: string) => mockOpened(address),
}));

// This fakes `Date` as well as the timers, so advancing by 500 ms also moves `Date.now()` by 500
// ms.
jest.useFakeTimers();

/**
 * Flattens each block to its mark followed by the text of its runs, so the first item of an
 * ordered list reads '1.a'. Bold and links are lost here on purpose of comparison: these cases
 * look at lines and marks only.
 */
const said = (markup: string) =>
  blocksOf(markup).map(({ mark = '', runs }) => mark + runs.map(({ text }) => text).join(''));

test.each([
  ['plain text keeps its lines', 'one\ntwo &amp; three', ['one', 'two & three']],
  [
    'so does what people write between tags',
    '<p>one\r\n\r\ntwo<br />\nthree <b>four</b>\n- five</p>\n<ul>\n<li>\na</li>\n</ul>',
    ['one', 'two', 'three four', '- five', '•a'],
  ],
  [
    'the lines of a long text too',
    `<p>${'A home for a large family, near the park and the schools of the district'}\nPrice: 900,000\nCall us</p>`,
    ['A home for a large family, near the park and the schools of the district', 'Price: 900,000', 'Call us'],
  ],
  [
    'an editor breaks lines only in its source',
    '<h2>Home</h2>\n<p>The tower stands at the corner of the park, and from its <b>upper\n' +
      'floors</b> one sees the old town. Each home has two parking lots, a\nstore and a balcony.</p>\n<p>b</p>',
    [
      'Home',
      'The tower stands at the corner of the park, and from its upper floors one sees the old town. ' +
        'Each home has two parking lots, a store and a balcony.',
      'b',
    ],
  ],
  [
    'a row of a table stays one line',
    '<table>\n<tr>\n<td>Size</td>\n<td>200</td>\n</tr>\n<tr>\n<th>Price</th>\n<td>900</td>\n</tr>\n</table>',
    ['Size 200 ', 'Price 900 '],
  ],
  ['lists are marked', '<ol><li>a</li><li>b</li></ol><ul><li>c</li></ul>', ['1.a', '2.b', '•c']],
  ['a paragraph in an item stays in it', '<ul><li><p>a</p></li></ul>', ['•a']],
  [
    'what is no text is left out',
    'a<script>b()</script><style>c</style><!-- d -->e<img src=x onerror="f()">',
    ['ae'],
  ],
  ['an open script hides the rest', 'a<script>b()', ['a']],
  ['broken markup is read as far as it goes', '<p>a < b</i><b>c', ['a < bc']],
])('advertisers’ text: %s', (_, markup, expected) => expect(said(markup)).toEqual(expected));

/**
 * Collects what stands between the invisible direction marks U+2066 U+202D and U+202C U+2069,
 * which keep a number reading from left to right inside Arabic text. The look-around leaves the
 * marks out of the match, and a text without any gives an empty list instead of null.
 */
const numbers = (text: string) =>
  said(text)
    .join()
    .match(/(?<=\u2066\u202d).*?(?=\u202c\u2069)/g) ?? [];
// Whatever follows the text in a row is expected as a found number. Rows with the text alone
// expect none: prices, dates, licences, web addresses and measures must not be taken for phone
// numbers.
test.each([
  ['اتصل 055 123 4567 شقة 12', '055 123 4567'],
  ['شقة 12 055-123-4567 350 م²', '055-123-4567'],
  ['واتس +966 55 123 4567', '+966 55 123 4567'],
  ['واتس +966551234567.', '+966551234567'],
  ['هاتف 00966 11 234 5678', '00966 11 234 5678'],
  ['جوال ٠٥٥ ١٢٣ ٤٥٦٧', '٠٥٥ ١٢٣ ٤٥٦٧'],
  ['السعر 1 050 000 000 ريال أو 850000 900000'],
  ['من 01-01-2026 09:00 إلى 31-12-2026 10:30، ترخيص 7200012345'],
  ['المعاينة 05-06-2025 10 صباحا، واتساب https://wa.me/+966551234567 أو wa.me/0551234567'],
  ['الأطوال 20 30 20 30 م، 0.5 كم، 3-4 غرف، قطع 101 102 103'],
])('the phone numbers of "%s" keep their order', (text, ...found) => expect(numbers(text)).toEqual(found));

// 50,000 openings that never close would take far too long if each made the reader scan the
// remaining text again.
test.each(['<a ', '<!--', '<b>'])('a text full of %s holds nobody up', tag => {
  // Uses the real clock, since the faked one stands still while `blocksOf` runs and would measure
  // 0.
  const start = jest.getRealSystemTime();
  blocksOf(tag.repeat(50_000));
  expect(jest.getRealSystemTime() - start).toBeLessThan(2000);
});

test('links lead to pages of the web and nowhere else', () => {
  render(
    <RichText
      markup={
        '<a href="https://a.example/?b=1&amp;c=2">page</a> <a href="javascript:alert(1)">bad</a>' +
        '<a href="https://selvar.example/?auth_token=1">sign-in</a>'
      }
    />,
  );
  fireEvent.press(screen.getByRole('link', { name: 'page' }));
  // The `&amp;` in the markup has to arrive as a plain `&`, or the address would carry a wrong
  // query.
  expect(mockOpened).toHaveBeenCalledWith('https://a.example/?b=1&c=2');
  // One link out of three is left: the `javascript:` address and the one that carries an
  // `auth_token` are not offered as links.
  expect(screen.getAllByRole('link')).toHaveLength(1);
});

test('a text that is cut at the end of a paragraph still ends in dots', () => {
  // The limit of 5 is exactly the length of 'First', so no word is cut; the dots must come from
  // the second paragraph being dropped.
  render(<RichText markup="<p>First</p><p>Second</p>" limit={5} />);
  expect(screen.getByText('First...')).toBeOnTheScreen();
});

test('a text that is cut within a phone number ends before it', () => {
  // The first word and its space take 8 characters, so a limit of 17 falls after '055 123 4'. The
  // whole number goes, because part of one would be misleading.
  render(<RichText markup="للتواصل 055 123 4567 بعد العصر" limit={17} />);
  expect(screen.getByText('للتواصل ...')).toBeOnTheScreen();
});

test('a countdown ends once for each time that it is given', () => {
  const ended = jest.fn();
  const start = Date.now();
  const { result, rerender } = renderHook((until: number) => useCountdown(until, ended), {
    initialProps: start + 2500,
  });
  // Seconds are rounded up: 2500 ms show as 3, and after 500 ms the remaining 2000 show as 2.
  expect(result.current).toBe(3);
  act(() => jest.advanceTimersByTime(500));
  expect(result.current).toBe(2);
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe(0);
  expect(ended).toHaveBeenCalledTimes(1);
  // A new end time arms the countdown again, so the second call belongs to the second time and not
  // to a repeat of the first.
  rerender(Date.now() + 1000);
  act(() => jest.advanceTimersByTime(1000));
  expect(ended).toHaveBeenCalledTimes(2);
});

test('nobody waits longer for a countdown because the clock is set back', () => {
  const { result } = renderHook((until: number) => useCountdown(until), {
    initialProps: Date.now() + 60_000,
  });
  act(() => jest.advanceTimersByTime(20_000));
  // Puts the clock back by an hour after 20 seconds. With 10 more, 30 of the 60 must remain; a
  // countdown that trusted the clock alone would show about 3,630.
  jest.setSystemTime(Date.now() - 3_600_000);
  act(() => jest.advanceTimersByTime(10_000));
  expect(result.current).toBe(30);
});

test('all who count seconds are told at once, until the last has left', () => {
  const told: string[] = [];
  const count = (name: string) => renderHook(() => useSeconds(true, () => told.push(name)));
  const first = count('first');
  // The second counter joins 700 ms into a running second and is told after only 300 more, because
  // it shares the beat of the first.
  jest.advanceTimersByTime(700);
  const second = count('second');
  jest.advanceTimersByTime(300);
  expect(told).toEqual(['first', 'second']);
  first.unmount();
  jest.advanceTimersByTime(1000);
  expect(told).toEqual(['first', 'second', 'second']);
  second.unmount();
  // No timer may outlive the last counter, or it would go on waking the app for nobody.
  expect(jest.getTimerCount()).toBe(0);
});

test('beneath another page no second is told, the end comes in time, and what comes back is right at once', () => {
  let isCovered = false;
  const [told, ended] = [jest.fn(), jest.fn()];
  const until = Date.now() + 9000;
  const count = () => {
    useSeconds(true, told);
    return useCountdown(until, ended);
  };
  // Reads `isCovered` whenever it renders, which is why `turn` has to render again after changing
  // it.
  const wrapper = (page: { children: ReactNode }) => <Covered value={isCovered} {...page} />;
  const { result, rerender } = renderHook(count, { wrapper });
  const turn = (covers: boolean) => {
    isCovered = covers;
    rerender({});
  };
  turn(true);
  act(() => jest.advanceTimersByTime(5000));
  // While covered, the shown value stays at 9 although 5 seconds have gone; uncovering below
  // corrects it to 4 at once and tells the missed second a single time.
  expect([told.mock.calls.length, result.current]).toEqual([0, 9]);
  turn(false);
  expect([told.mock.calls.length, result.current]).toEqual([1, 4]);
  turn(true);
  act(() => jest.advanceTimersByTime(4000));
  turn(false);
  expect([ended.mock.calls.length, result.current]).toEqual([1, 0]);
});

// The share is what remains divided by the length: (200 - 100) / 200 is 0.5. Before the start it
// would be 1.25 and is held at 1, after the end it is held at 0, and a window of no length gives 0
// instead of dividing by zero.
test.each([
  ['half of it', 0, 200, 100, 0.5],
  ['before its start', 0, 200, -50, 1],
  ['after its end', 0, 200, 300, 0],
  ['an empty window', 100, 100, 100, 0],
  ['no window', undefined, undefined, 100, 0],
])('the share of a time window that is left: %s', (_, startDate, endDate, now, share) =>
  expect(shareLeft({ startDate, endDate }, now)).toBe(share),
);

test('a form that goes on without the tick asks for it, and the tick takes the question away', () => {
  const form = createRef<{ onClick: () => void }>();
  const ticks: boolean[] = [];
  render(<CustomToolTipShare ref={form} onPressHandleTooltip={ticked => ticks.push(ticked)} />);
  // Calls the handle that the form holds through its ref while the box is unticked, which brings
  // up the information.
  act(() => form.current?.onClick());
  expect(screen.getByLabelText(strings('action.information'))).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('checkbox'));
  expect(ticks).toEqual([true]);
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(screen.queryByLabelText(strings('action.information'))).toBeNull();
});

test('a page that closes by itself says in how many seconds, also with the words of the content service', () => {
  // Neither of these words contains the number as text, so the 5 in the expected sentence has to
  // come from `closesIn`.
  const item = { redirectedAutomatically: 'Closes in', '5seconds': 'seconds' };
  setI18nConfig('en', { en: { postProperty: { item } } });
  render(<OutcomePage tone="success" closesIn={5} />);
  expect(screen.getByText('Closes in 5 seconds')).toBeVisible();
  setI18nConfig('ar');
});
