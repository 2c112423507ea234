import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { listingView } from '#/domain/listing/listing';
import type { OpenListing } from '#/features/listings/openListing';
import { setI18nConfig } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { start } from '#/testing/store';
import { headingOf } from './kinds';
import { CompoundAllUnits } from './screens/CompoundAllUnits';
import { updateFilterDataUnit } from './state/units';
import { useChildFilter, useChildList } from './useChildList';
import { UnitAvailable } from './widgets/blocks/UnitAvailable';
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

function useUnits(compoundId: number) {
  const dispatch = useAppDispatch();
  const narrow = (bedroomsCount: number[]) => dispatch(updateFilterDataUnit({ compoundId, bedroomsCount }));
  return { ...useChildList('unit', 'full', useChildFilter('unit', compoundId)), narrow };
}

/** A screen with the full list of a project, opened from that project's page; `focus` covers and uncovers it. */
function showList({ store }: ReturnType<typeof start>, compoundId: number) {
  let isFocused = true;
  const own = store.of(`project ${compoundId}`);
  own.hold();
  const { result, rerender } = renderHook(() => useUnits(compoundId), {
    wrapper: ({ children }) => (
      <Provider store={own}>
        <MockFocus value={isFocused}>{children}</MockFocus>
      </Provider>
    ),
  });
  return {
    list: () => result.current,
    narrow: (bedrooms: number[]) => act(async () => result.current.narrow(bedrooms)),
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

test('an end that is reached while the list loads again is followed by the next page', async () => {
  const back = start();
  const { calls } = back;
  const { more, focus } = showList(back, 1);
  await act(async () => {});
  await calls[0]?.answer(pageOf(1, 10));
  await focus(false);
  await focus(true);
  await more();
  await calls[1]?.answer(pageOf(1, 10));
  expect(calls.map(({ body }) => body.page)).toEqual([0, 0, 1]);
});

test('a covered screen keeps its filter and rows while another project’s load, and renews all on its return', async () => {
  const back = start();
  const { calls } = back;
  const first = showList(back, 1);
  await first.narrow([2]);
  // The unfiltered list is asked for first.
  calls.shift();
  await calls[0]?.answer(pageOf(1, 10));
  await first.more();
  await calls[1]?.answer(pageOf(11, 10));
  await first.focus(false);

  const second = showList(back, 2);
  await act(async () => {});
  expect(second.list()).toMatchObject({ rows: [], busy: true });
  expect(calls[2]?.body.bedroomsCount).toEqual([]);
  await calls[2]?.answer(pageOf(101, 3, 3));
  expect([first.ids().length, second.ids()]).toEqual([20, [101, 102, 103]]);

  await second.focus(false);
  await first.focus(true);
  expect(calls[3]?.body).toMatchObject({ compoundId: 1, bedroomsCount: [2], page: 0, pageSize: 20 });
  await calls[3]?.answer(pageOf(2, 20, 24));
  expect(first.ids()).not.toContain(1);
});

test('a commercial project is still chosen from by the kinds of offices once its filters are cleared', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateFilterDataUnit({ compoundId: 1, type: 'commercial', bedroomsCount: [9] }));
  render(<CompoundAllUnits {...({ route: { params: { compoundId: 1 } } } as object)} />, { wrapper: onPage });
  await act(async () => {});
  await calls[0]?.answer({ properties: [], count: 0 });
  await act(async () => fireEvent.press(screen.getByText('Clear all')));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Filters' })));
  expect(await screen.findByRole('checkbox', { name: /Villa|Office/ })).toHaveAccessibleName('Office');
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

test('a chosen purpose is let go of by a second tap', () => {
  const onChoose = jest.fn();
  render(<PurposeChip purpose="rent" onChoose={onChoose} />, { wrapper: start().inStore });
  fireEvent.press(screen.getByRole('button', { name: 'Rent' }));
  fireEvent.press(screen.getByRole('radio', { name: 'Rent' }));
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
  expect(onChoose).toHaveBeenCalledWith('');
});

test.each([
  ['Units (COUNT)', 'Units (37)', 'Units'],
  ['Units: COUNT', 'Units: 37', 'Units'],
  ['COUNT units', '37 units', 'units'],
])('a heading delivered as "%s" does without a number that is not known', (units, counted, alone) => {
  setI18nConfig('en', { en: { compoundUnit: { units } } });
  expect([headingOf('unit', 37), headingOf('unit')]).toEqual([counted, alone]);
});

test('units whose price is not known do not start from 0', async () => {
  const { onPage } = start();
  const record = { id: 1, unitsAvailable: { sale: { count: 3 }, rent: { price: 33_000, count: 1 } } };
  const listing = { kind: 'project', view: listingView(record), record } as unknown as OpenListing;
  render(<UnitAvailable listing={listing} />, { wrapper: onPage });
  expect(await screen.findAllByText(/^From/)).toHaveLength(1);
  expect(screen.getByText('From 33K SAR / year')).toBeOnTheScreen();
});
