import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Activity, createElement } from 'react';
import { ownListingChanged } from '#/features/results/state/results';
import { updateMyPropertySubUserFilter } from '#/features/search/state/context';
import {
  GET_EXPIRED_COUNT,
  MY_POSTED_PROPERTIES_LIST,
  MY_POSTED_PROPERTIES_LIST_COUNT,
} from '#/services/endpoints/myListings';
import { start } from '#/testing/store';
import { expiringCount } from '../selectors';
import { useMyListings } from '../useMyListings';
import { fetchMyPostedProperties, fetchSubuserList } from './actions';

function open() {
  const { store, calls } = start();
  const query = { statusTypeId: 0, subUserIds: [], isVerified: false };
  const ask = async (action: Parameters<typeof store.dispatch>[0]) => {
    const sent = calls.length;
    store.dispatch(action);
    await waitFor(() => expect(calls.length).toBe(sent + 1));
    return calls[sent]!;
  };
  return {
    store,
    held: () => store.getState().myPostedPropertyDataReducer,
    listings: (page: number) => ask(fetchMyPostedProperties({ param: { ...query, page } })),
    subUsers: (page: number) => ask(fetchSubuserList({ param: { page, pageSize: 10, keyword: '' } })),
  };
}
afterEach(() => jest.restoreAllMocks());
const rows = (...ids: number[]) => ids.map(id => ({ id }));

test('pages join without repeats until an empty one, and a failed page keeps what is held', async () => {
  const { held, listings } = open();
  await (await listings(0)).answer({ properties: rows(1, 2) });
  await (await listings(1)).fail();
  expect(held()).toMatchObject({ ppItem: rows(1, 2), page: 1, isPaginationError: true, isPaginating: false });
  await (await listings(1)).answer({ properties: rows(2, 3) });
  await (await listings(2)).answer({ properties: null });
  expect(held()).toMatchObject({ ppItem: rows(1, 2, 3), isPageFinished: true, isPaginationError: false });
  expect(held().ppItem?.[2]?.localTimeWhenAPIhit).toBeCloseTo(Date.now(), -4);
});

test('a reload empties the listings at once, keeps the sub-users meanwhile, and drops the page that it overtook', async () => {
  const { held, listings, subUsers } = open();
  await (await listings(0)).answer({ properties: rows(1) });
  await (await subUsers(0)).answer({ rows: rows(1) });
  const late = [await listings(1), await subUsers(1)];
  const fresh = [await listings(0), await subUsers(0)];
  expect(held()).toMatchObject({
    ppItem: [],
    subUserList: rows(1),
    isPaginating: false,
    isPaginatingSubUser: false,
  });
  for (const call of fresh) await call.answer({ properties: rows(7), rows: rows(7) });
  for (const call of late) await call.answer({ properties: rows(2), rows: rows(2) });
  expect(held()).toMatchObject({ ppItem: rows(7), subUserList: rows(7) });
});

test('the page keeps its rows until as many have loaded again, however many come at a time', async () => {
  const { calls, onPage } = start();
  const lists = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST);
  const asked = () => lists().map(({ body }) => (body as { page: number }).page);
  const filter = { subUserIds: [], isVerified: false };
  const { result, rerender } = renderHook(({ status }: { status: number }) => useMyListings(status, filter), {
    wrapper: onPage,
    initialProps: { status: 0 },
  });
  const shown = () => [result.current.pages.rows?.length, result.current.pages.failed];
  const twenty = (from: number) => rows(...Array.from({ length: 20 }, (_, at) => from + at));
  await lists()[0]!.answer({ properties: twenty(0) });
  await act(async () => result.current.pages.more());
  await lists()[1]!.answer({ properties: twenty(20) });
  await act(async () => result.current.reload());
  await lists()[2]!.answer({ properties: twenty(0) });
  expect([asked(), shown()]).toEqual([
    [0, 1, 0, 1],
    [40, false],
  ]);
  await lists()[3]!.fail();
  expect(shown()).toEqual([40, true]);
  await act(async () => result.current.pages.more());
  // The end is reached while they load.
  await act(async () => result.current.pages.more());
  await lists()[4]!.answer({ properties: twenty(0) });
  await lists()[5]!.answer({ properties: twenty(20).slice(1) });
  expect([asked().slice(4), shown()]).toEqual([
    [0, 1, 2],
    [40, false],
  ]);
  await lists()[6]!.answer({ properties: [] });
  expect(shown()).toEqual([39, false]);

  // A server that doesn't page sends the same again.
  await act(async () => result.current.reload());
  for (const at of [7, 8]) await lists()[at]!.answer({ properties: twenty(0) });
  expect([asked().slice(7), shown()]).toEqual([
    [0, 1],
    [20, false],
  ]);

  rerender({ status: 505 });
  expect(shown()).toEqual([0, false]);
});

test('a list that had to be loaded anew goes on with the next page, which had failed', async () => {
  const { calls, onPage } = start();
  const lists = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST);
  const filter = { subUserIds: [], isVerified: false };
  const { result } = renderHook(() => useMyListings(0, filter), { wrapper: onPage });
  await lists()[0]!.answer({ properties: rows(1, 2) });
  await act(async () => result.current.pages.more());
  await lists()[1]!.fail();
  await act(async () => result.current.reload());
  await lists()[2]!.fail();
  await act(async () => result.current.reload());
  await lists()
    .at(-1)!
    .answer({ properties: rows(1, 2) });
  expect(lists().at(-1)!.body.page).toBe(1);
});

test('what is known of a changed listing shows until the list tells it', async () => {
  const { store, calls, onPage } = start();
  const lists = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST);
  const filter = { subUserIds: [], isVerified: false };
  let now = 1000;
  jest.spyOn(Date, 'now').mockImplementation(() => now++);
  const { result } = renderHook(() => useMyListings(0, filter), { wrapper: onPage });
  const priced = (price: number) => ({
    properties: [{ id: 1, postPropertyId: 'a', expiredAt: '2027-01-01', general: { price } }],
  });
  await lists()[0]!.answer(priced(500));
  await act(async () => {
    store.dispatch(ownListingChanged('a', { price: '450', title: 'Villa' }));
    store.dispatch(ownListingChanged('a', { isRefreshed: true }));
    result.current.reload();
  });
  expect(result.current.pages.rows).toMatchObject([{ general: { price: 450 }, expiredAt: undefined }]);
  await lists()[1]!.answer(priced(470));
  expect(result.current.pages.rows).toMatchObject([{ general: { price: 470 }, expiredAt: '2027-01-01' }]);
});

test('the counts outlast a failed refresh, but not another filter', async () => {
  const { calls, onPage } = start();
  const counts = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST_COUNT);
  const { result, rerender } = renderHook(
    ({ isVerified }: { isVerified: boolean }) => useMyListings(0, { subUserIds: [], isVerified }),
    { wrapper: onPage, initialProps: { isVerified: false } },
  );
  await counts()[0]!.answer([{ statusTypeId: 0, count: 7 }]);
  await act(async () => result.current.reload());
  await counts()[1]!.answer({}, 500);
  expect(result.current.ppTotalCount).toBe(7);
  rerender({ isVerified: true });
  await counts()[2]!.answer({}, 500);
  expect(result.current.tabs).toEqual([]);
});

test('how many listings expire soon stays known while it is asked for anew', async () => {
  const { store, calls, onPage } = start();
  const expiring = () => calls.filter(({ path }) => path === GET_EXPIRED_COUNT);
  const { result } = renderHook(() => useMyListings(0, { subUserIds: [], isVerified: false }), {
    wrapper: onPage,
  });
  await expiring()[0]!.answer({ count: 2 });
  await act(async () => result.current.reload());
  expect(expiring()).toHaveLength(2);
  expect(expiringCount(store.getState())).toBe(2);
});

test('whoever signs in again finds the list, read from its first page', async () => {
  const { store, calls, onPage } = start();
  const lists = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST);
  const filter = { subUserIds: [], isVerified: false };
  let mode: 'visible' | 'hidden' = 'visible';
  const { result, rerender } = renderHook(() => useMyListings(0, filter), {
    wrapper: ({ children }) => onPage({ children: createElement(Activity, { mode, children }) }),
  });
  await lists()[0]!.answer({ properties: rows(1, 2) });
  await act(async () => result.current.reload());
  await lists()[1]!.answer({ properties: rows(1, 2) });
  await act(async () => {
    mode = 'hidden';
    rerender({});
    store.dispatch({ type: 'RESET_USER_DATA' });
  });
  mode = 'visible';
  await act(async () => rerender({}));
  expect(lists().map(({ body }) => body)).toMatchObject([{ page: 0 }, { page: 0 }, { page: 0 }]);
  await lists()[2]!.answer({ properties: rows(1, 3) });
  expect(result.current.pages.rows).toMatchObject(rows(1, 3));
});

test('signing out forgets the listings and the stored filter', async () => {
  const { store, held, listings } = open();
  await (await listings(0)).answer({ properties: rows(1) });
  store.dispatch(updateMyPropertySubUserFilter([6], true, { verifiedToggleEnable: true }));
  store.dispatch({ type: 'RESET_USER_DATA' });
  const { ppSubUserFilterList, otherFilterInfo, filterChanged } = store.getState().userInfoReducer;
  expect([held().ppItem, ppSubUserFilterList, otherFilterInfo, filterChanged]).toEqual([
    null,
    [],
    undefined,
    undefined,
  ]);
});
