import { start } from '#/testing/store';
import { fetchSubUsers } from './list';

const rows = (from: number, count: number) => ({
  rows: Array.from({ length: count }, (_, index) => ({ id: from + index })),
});

function setUp() {
  const { store, calls } = start();
  const load = async (page: number, isRefresh?: boolean) => {
    const before = calls.length;
    store.dispatch(fetchSubUsers(page, isRefresh));
    while (calls.length === before) await Promise.resolve();
    return calls[before]!;
  };
  const list = () => store.getState().subUserReducer;
  return { load, list, ids: () => list().subUserListData.map(({ id }) => id) };
}

test('full pages go on, and a page that brings no new row ends the list', async () => {
  const { load, list, ids } = setUp();
  await (await load(0)).answer(rows(0, 10));
  await (await load(1)).answer(rows(9, 10));
  expect([ids().length, list().isPageFinished]).toEqual([19, false]);
  await (await load(2)).answer(rows(9, 10));
  expect([ids().length, list().isPageFinished]).toEqual([19, true]);
});

test('invitations that have no id yet are told apart', async () => {
  const { load, list } = setUp();
  await (await load(0)).answer({ rows: [{ invitationId: 1 }, { id: 1 }] });
  await (await load(1)).answer({ rows: [{ invitationId: 1 }, { invitationId: 2 }] });
  expect(list().subUserListData).toEqual([{ invitationId: 1 }, { id: 1 }, { invitationId: 2 }]);
});

test('whoever comes back to a long list keeps their place in it', async () => {
  const { load, ids } = setUp();
  await (await load(0)).answer(rows(0, 10));
  await (await load(1)).answer(rows(10, 10));
  const refresh = await load(0, true);
  expect([ids().length, refresh.body.pageSize]).toEqual([20, '20']);
});

test('a later page that a reload overtook is dropped', async () => {
  const { load, ids } = setUp();
  await (await load(0)).answer(rows(0, 10));
  const late = await load(1);
  const fresh = await load(0);
  await late.answer(rows(10, 10));
  await fresh.answer(rows(0, 2));
  expect(ids()).toEqual([0, 1]);
});
