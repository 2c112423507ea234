import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { ListingRecord } from '#/domain/listing/listingRecord';
import { isMarked, type MarkName } from '#/domain/listing/marks';
import {
  type MarkedListing,
  saveContactedProperty,
  saveLastSeenProperty,
  toggleFavorite,
} from '#/features/saved/state/actions';
import { savedCount } from '#/features/saved/useMark';
import { updateUserInfo } from '#/features/session/state/user';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL } from '#/services/endpoints/saved';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { setI18nConfig } from '#/services/texts';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { useMarked } from './useMarked';
import { SavedFavList } from './widgets/SavedFavList';

const { PROPERTY_BUY: SALE, PROPERTY_RENT: RENT, PROPERTY_TYPE_ID: HOME } = consts;

type Marking = (data: MarkedListing) => AppAction;

beforeAll(() => setI18nConfig('en'));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

function open() {
  const { store, calls, inStore: Store } = start();
  const navigation = { isFocused: () => true, addListener: () => () => {}, navigate: jest.fn() };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Store>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Store>
  );
  const mark = (as: Marking, propertyFor: string, ...ids: number[]) =>
    act(async () => {
      for (const propertyId of ids) store.dispatch(as({ propertyId, propertyFor, propIdentityTypeId: HOME }));
    });
  return { store, calls, wrapper, navigate: navigation.navigate, mark };
}

const home = (id: number): ListingRecord => ({
  id,
  propIdentityTypeId: HOME,
  propertyInfo: { address: `Street ${id}` },
});
const ids = (rows: readonly { id: unknown }[] = []) => rows.map(({ id }) => id);

test.each<[MarkName, Marking, string]>([
  ['saved', toggleFavorite, consts.SAVE_TYPE_PROPERTY],
  ['contacted', saveContactedProperty, consts.SAVE_TYPE_PROPERTY_CONTACTED],
  ['seen', saveLastSeenProperty, consts.SAVE_TYPE_PROPERTY_SEEN],
])('a guest’s %s homes for sale and for rent come, plans apart', async (kind, as, type) => {
  const { calls, wrapper, mark } = open();
  await mark(as, SALE, 1, 3);
  await mark(as, RENT, 2);
  const { result } = await renderHook(() => useMarked(kind), { wrapper });
  expect(calls).toHaveLength(1);
  expect(calls[0]?.body).toMatchObject({ type, entityIds: [{ id: 1 }, { id: 3 }, { id: 2 }] });
  expect(result.current.listings).toMatchObject({ busy: true, rows: undefined });
  const plan = { id: 3, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID };
  await calls[0]?.answer({ properties: [home(1), home(2), plan] });
  expect(ids(result.current.listings.rows)).toEqual([1, 2]);
  expect(ids(result.current.plans.rows)).toEqual([3]);
});

test('what a guest has saved counts while it is on the market', async () => {
  const { store, calls, wrapper, mark } = open();
  await mark(toggleFavorite, SALE, 1, 2);
  await mark(toggleFavorite, RENT, 3);
  const { result } = await renderHook(() => useMarked('saved'), { wrapper });
  const count = () => savedCount(store.getState());
  const visit = async (...answer: [body: object, status?: number]) => {
    await act(async () => result.current.listings.restart());
    await calls.at(-1)?.answer(...answer);
    return count();
  };
  await calls[0]?.answer({ properties: [home(2)] });
  expect(count()).toBe(1);
  // They may come back: their hearts stay, and they are asked for again.
  expect(isMarked(store.getState().personalizeDataReducer, 'saved', { id: 3 })).toBe(true);
  expect(await visit({}, 500)).toBe(1);
  expect(await visit({ properties: [home(1), home(2)] })).toBe(2);
  // An answer without a list says nothing of them.
  expect(await visit({})).toBe(2);
  expect(calls.at(-1)?.body).toEqual(calls[0]?.body);
});

test('a failure is no empty list, and keeps what is shown', async () => {
  const { calls, wrapper, mark } = open();
  await mark(toggleFavorite, SALE, 1, 2);
  const { result } = await renderHook(() => useMarked('saved'), { wrapper });
  await calls[0]?.fail();
  expect(result.current.listings).toMatchObject({ busy: false, failed: true, rows: undefined });
  await act(async () => result.current.listings.restart());
  await calls[1]?.answer({ properties: [home(1), home(2)] });
  expect(result.current.listings.failed).toBeFalsy();
  await act(async () => result.current.listings.restart());
  await calls[2]?.answer({}, 500);
  expect(ids(result.current.listings.rows)).toEqual([1, 2]);

  await mark(toggleFavorite, SALE, 1);
  expect(ids(result.current.listings.rows)).toEqual([2]);
  expect(calls).toHaveLength(3);
});

test('a home whose first save got no answer joins the list once it is saved', async () => {
  // With real timers, the requests that follow the list would hold up those of the next test.
  jest.useFakeTimers();
  const { store, calls, wrapper, mark } = open();
  const asked = (path: string) => calls.filter(call => call.path === path);
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't', refreshToken: 'r' } }));
  store.dispatch({ type: 'MARKS_CLAIMED', payload: { account: 7 } });
  await mark(toggleFavorite, SALE, 1);
  const { result } = await renderHook(() => useMarked('saved'), { wrapper });
  const lists = () => asked(SAVE_ALL_SERVER_FAV_URL).filter(({ body }) => body.includeProperties);
  await lists()[0]?.answer({ properties: [home(2)] });
  expect(ids(result.current.listings.rows)).toEqual([2]);
  expect(lists()).toHaveLength(1);
  await asked(SAVE_FAV_URL)[0]?.answer({});
  await lists()[1]?.answer({ properties: [home(1), home(2)] });
  expect(ids(result.current.listings.rows)).toEqual([1, 2]);
  expect(lists()).toHaveLength(2);
});

test('every saved home is listed, however many there are, and a page that fails can be asked for again', async () => {
  const { calls, wrapper, mark } = open();
  const newest = Array.from({ length: 101 }, (_, index) => 101 - index);
  const pages = [newest.slice(0, 50), newest.slice(50, 100), newest.slice(100)] as const;
  await mark(toggleFavorite, SALE, ...newest.toReversed());
  const { result } = await renderHook(() => useMarked('saved'), { wrapper });
  const answer = async (page: readonly number[]) => {
    expect(ids(calls.at(-1)?.body.entityIds as { id: number }[])).toEqual(page.toReversed());
    await calls.at(-1)?.answer({ properties: page.map(home) });
  };
  await answer(pages[0]);
  expect(result.current.listings).toMatchObject({ busy: true, ended: false });
  await answer(pages[1]);
  await calls.at(-1)?.fail();
  expect(result.current.listings).toMatchObject({ busy: false, failed: true, ended: false });
  await act(async () => result.current.listings.more());
  await answer(pages[0]);
  // The older rows stay meanwhile, so that nobody loses their place.
  expect(result.current.listings.rows).toHaveLength(100);
  await answer(pages[1]);
  await answer(pages[2]);
  expect(result.current.listings).toMatchObject({ busy: false, failed: undefined, ended: true });
  expect(ids(result.current.listings.rows)).toEqual(newest);

  await act(async () => result.current.listings.restart());
  await answer(pages[0]);
  expect(result.current.listings.rows).toHaveLength(101);
});

test('the rail shows the saved homes of one purpose, and never those of the other', async () => {
  const { calls, wrapper, mark, navigate } = open();
  await render(<SavedFavList />, { wrapper });
  expect(screen.toJSON()).toBeNull();
  expect(calls).toHaveLength(0);

  // The rail would push away the card whose heart was pressed, so it appears only at the next visit.
  await mark(toggleFavorite, RENT, 1, 2, 3, 4, 5, 6);
  expect([screen.toJSON(), calls]).toEqual([null, []]);
  screen.unmount();
  await render(<SavedFavList />, { wrapper });
  expect(calls[0]?.body.fav).toMatchObject([6, 5, 4, 3, 2].map(id => ({ id })));
  await calls[0]?.answer({ properties: [6, 5, 4, 3, 2].map(home) });
  screen.getByText('Street 6');
  expect(screen.queryByText(/^Rent/)).toBeNull();
  await act(async () => fireEvent.press(screen.getByTestId('seeAllButton')));
  expect(navigate).toHaveBeenCalledWith(routes.FAVORITE_PAGE_ROUTE, expect.anything());

  await mark(toggleFavorite, SALE, 7);
  expect(screen.queryByText('Street 6')).toBeNull();
  await act(async () => fireEvent.press(screen.getByText('Rent (6)')));
  await calls[2]?.answer({ properties: [6, 5, 4, 3, 2].map(home) });
  await calls[1]?.answer({ properties: [home(7)] });
  screen.getByText('Street 6');
  expect(screen.queryByText('Street 7')).toBeNull();
});
