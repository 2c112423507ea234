import { act, render, renderHook, screen } from '@testing-library/react-native';
import { setI18nConfig } from '#/services/texts';
import { start } from '#/testing/store';
import { headingOf } from './kinds';
import { useChildList } from './useChildList';
import { PurposeChip } from './widgets/filter/PurposeChip';

jest.mock('@react-navigation/native', () => {
  const { createContext, use } = require('react');
  const MockFocus = createContext(true);
  return { ...jest.requireActual('@react-navigation/native'), MockFocus, useIsFocused: () => use(MockFocus) };
});
const { MockFocus } = jest.requireMock('@react-navigation/native');

beforeAll(() => setI18nConfig('en'));
afterEach(() => jest.restoreAllMocks());

const pageOf = (from: number, length: number, count = 25) => ({
  properties: Array.from({ length }, (_, i) => ({ id: from + i })),
  count,
});

/** A screen with the full list of a project; `focus` covers and uncovers it. */
function showList({ inStore: InStore }: ReturnType<typeof start>, compoundId: number) {
  let isFocused = true;
  const { result, rerender } = renderHook(() => useChildList('unit', 'full', { compoundId }), {
    wrapper: ({ children }) => (
      <InStore>
        <MockFocus value={isFocused}>{children}</MockFocus>
      </InStore>
    ),
  });
  return {
    list: () => result.current,
    ids: () => result.current.rows.map(({ id }) => id),
    more: () => act(async () => result.current.more()),
    async focus(value: boolean) {
      isFocused = value;
      await act(async () => rerender({}));
    },
  };
}

test('a failed page is asked for again, one at a time, and a row that comes twice stands once', async () => {
  const back = start();
  const { calls } = back;
  const { list, ids, more } = showList(back, 1);
  await act(async () => {});
  await calls[0]?.answer(pageOf(1, 10));
  await more();
  await more();
  await calls[1]?.fail();
  expect(list()).toMatchObject({ failed: true, busy: false, count: 25 });

  await more();
  await calls[2]?.answer(pageOf(10, 10));
  expect(calls.map(({ body }) => body.page)).toEqual([0, 1, 1]);
  expect(ids()).toEqual(pageOf(1, 19).properties.map(({ id }) => id));
});

test('a covered screen keeps its rows while another project’s load, and renews all of them on its return', async () => {
  const back = start();
  const { calls } = back;
  const first = showList(back, 1);
  await act(async () => {});
  await calls[0]?.answer(pageOf(1, 10));
  await first.more();
  await calls[1]?.answer(pageOf(11, 10));
  await first.focus(false);

  const second = showList(back, 2);
  await act(async () => {});
  expect(second.list()).toMatchObject({ rows: [], busy: true });
  await calls[2]?.answer(pageOf(101, 3, 3));
  expect([first.ids().length, second.ids()]).toEqual([20, [101, 102, 103]]);

  await second.focus(false);
  await first.focus(true);
  expect(calls[3]?.body).toMatchObject({ compoundId: 1, page: 0, pageSize: 20 });
  await calls[3]?.answer(pageOf(2, 20, 24));
  expect(first.ids()).not.toContain(1);
});

test('a new screen doesn’t offer rows from before it opened', async () => {
  const back = start();
  const earlier = showList(back, 1);
  await act(async () => {});
  await back.calls[0]?.answer(pageOf(1, 10));
  await earlier.focus(false);
  const later = showList(back, 1);
  await act(async () => {});
  expect(later.list()).toMatchObject({ rows: [], busy: true });
});

test.each([
  ['', 'Purpose'],
  ['sale', 'Buy'],
  ['rent', 'Rent'],
])('the purpose chip names only a purpose that narrows the list: %j', (purpose, name) => {
  render(<PurposeChip purpose={purpose} onChoose={jest.fn()} />, { wrapper: start().inStore });
  expect(screen.getByRole('button', { name })).toBeTruthy();
});

test.each([
  ['Units (COUNT)', 'Units (37)', 'Units'],
  ['Units: COUNT', 'Units: 37', 'Units'],
  ['COUNT units', '37 units', 'units'],
])('a heading delivered as "%s" does without a number that is not known', (units, counted, alone) => {
  setI18nConfig('en', { en: { compoundUnit: { units } } });
  expect([headingOf('unit', 37), headingOf('unit')]).toEqual([counted, alone]);
});
