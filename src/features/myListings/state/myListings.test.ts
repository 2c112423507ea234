import { act, renderHook, waitFor } from '@testing-library/react-native';
import { updateMyPropertySubUserFilter } from '#/features/search/state/context';
import { MY_POSTED_PROPERTIES_LIST } from '#/services/endpoints/myListings';
import { start } from '#/testing/store';
import { useMyListings } from '../useMyListings';
import { fetchMyPostedProperties, fetchSubuserList } from './actions';

function open() {
  const { store, calls } = start();
  const query = { pageSize: 10, statusTypeId: 0, subUserIds: [], isVerified: false };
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

test('a reload empties a list at once and drops the page that it overtook', async () => {
  const { held, listings, subUsers } = open();
  await (await listings(0)).answer({ properties: rows(1) });
  await (await subUsers(0)).answer({ rows: rows(1) });
  const late = [await listings(1), await subUsers(1)];
  const fresh = [await listings(0), await subUsers(0)];
  expect(held()).toMatchObject({
    ppItem: [],
    subUserList: [],
    isPaginating: false,
    isPaginatingSubUser: false,
  });
  for (const call of fresh) await call.answer({ properties: rows(7), rows: rows(7) });
  for (const call of late) await call.answer({ properties: rows(2), rows: rows(2) });
  expect(held()).toMatchObject({ ppItem: rows(7), subUserList: rows(7) });
});

test('the page keeps its rows while they load again, and asks for as many', async () => {
  const { calls, onPage } = start();
  const lists = () => calls.filter(({ path }) => path === MY_POSTED_PROPERTIES_LIST);
  const filter = { subUserIds: [], isVerified: false };
  const { result, rerender } = renderHook(({ status }: { status: number }) => useMyListings(status, filter), {
    wrapper: onPage,
    initialProps: { status: 0 },
  });
  const shown = () => result.current.pages.rows?.length;
  const ten = (from: number) => rows(...Array.from({ length: 10 }, (_, at) => from + at));
  await lists()[0]!.answer({ properties: ten(0) });
  await act(async () => result.current.pages.more());
  await lists()[1]!.answer({ properties: ten(10) });
  await act(async () => result.current.reload());
  expect([shown(), lists()[2]!.body]).toEqual([20, expect.objectContaining({ page: 0, pageSize: 20 })]);
  await lists()[2]!.fail();
  expect([shown(), result.current.pages.failed]).toEqual([20, true]);
  await act(async () => result.current.pages.more());
  // The end is reached while they load.
  await act(async () => result.current.pages.more());
  await lists()[3]!.answer({ properties: [...ten(0), ...ten(10)].slice(1) });
  expect([shown(), result.current.pages.failed]).toEqual([19, false]);
  expect(lists()[4]!.body).toMatchObject({ page: 2, pageSize: 10 });

  rerender({ status: 505 });
  expect(shown()).toBe(0);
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
