import { act, renderHook } from '@testing-library/react-native';
import { selectListingData } from '#/features/listings/state/detail/selectors';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import { selectOutlines, selectPlan, selectPlotCard, selectProject } from '../selectors';
import { useOutlines } from '../useParent';
import { fetchMuhakatatDetail, fetchMuhakatatPlotCardDetail, fetchMuhakatatPlotDetail } from './plan';
import { fetchCompoundDetail, fetchRevampCompoundDetail, fetchRevampUnitDetail } from './project';

afterEach(() => jest.restoreAllMocks());

function begin() {
  const { store, calls } = start();
  const files = new Map<string, (file: unknown) => void>();
  const backEnd = jest.mocked(fetch).getMockImplementation() as typeof fetch;
  jest
    .mocked(fetch)
    .mockImplementation((url, options) =>
      String(url).startsWith('https://files.test')
        ? new Promise(done => files.set(String(url), file => done(new Response(JSON.stringify(file)))))
        : backEnd(url, options),
    );
  return {
    calls,
    of: store.of,
    state: store.getState,
    send: (...actions: AppAction[]) => act(async () => actions.forEach(store.dispatch)),
    sendFile: (id: number, file: unknown) => act(async () => files.get(plan(id).kmlUrl)?.(file)),
    shown: () => selectListingData(store.getState()).detail?.data?.id,
  };
}
const plan = (id: number) => ({ id, kmlUrl: `https://files.test/${id}` });
const outlines = (id: string) => ({ features: [{ id }] });

test.each<[string, AppAction, string[]]>([
  [
    'a unit and its amenities',
    fetchRevampUnitDetail({ compoundId: 1, propertyId: 2 }),
    ['units/1/unit/2', 'units/1/unit/2/amenities'],
  ],
  [
    "a link's text",
    fetchMuhakatatPlotDetail({ muhakatatId: '../a', propertyId: 'b?c' }),
    ['plots/..%2Fa/unit/b%3Fc'],
  ],
])('the addresses for %s', async (_, action, expected) => {
  const { send, calls } = begin();
  await send(action);
  expect(calls.map(({ path }) => path.replace(/.*\/v\d\//, ''))).toEqual(expected);
  for (const call of calls) await call.fail();
});

test('a slow project stays with the page that asked for it', async () => {
  const { of, calls } = begin();
  const pages = [1, 2].map(propertyId => {
    const page = of(`project ${propertyId}`);
    page.hold();
    page.dispatch(fetchRevampCompoundDetail({ propertyId }));
    return page;
  });
  await calls[1]?.answer({ id: 2 });
  await calls[0]?.answer({ id: 1 });
  expect(pages.map(({ getState }) => selectListingData(getState()).detail?.data?.id)).toEqual([1, 2]);
  expect([1, '2'].map(id => selectProject(of().getState(), id))).toEqual([{ id: 1 }, { id: 2 }]);
});

test.each([
  [fetchRevampUnitDetail({ compoundId: 1, propertyId: 2 }), fetchCompoundDetail, selectProject],
  [fetchMuhakatatPlotDetail({ muhakatatId: 1, propertyId: 2 }), fetchMuhakatatDetail, selectPlan],
])(
  'a parent loads beside the open unit or plot without taking its place',
  async (child, fetchParent, select) => {
    const { send, calls, shown, state } = begin();
    await send(child, fetchParent({ propertyId: 1 }));
    await calls[0]?.answer({ id: 2 });
    for (const call of calls.slice(1)) await call.answer({ id: 1 });
    expect([shown(), select(state(), 1)]).toEqual([2, { id: 1 }]);
  },
);

test('each plan keeps its own outlines, whichever file comes first, and an unreadable one leaves the plan', async () => {
  const { send, sendFile, calls, state } = begin();
  for (const id of [1, 2]) {
    await send(fetchMuhakatatDetail({ propertyId: id, isPage: true }));
    await calls.at(-1)?.answer(plan(id));
  }
  await sendFile(2, outlines('12'));
  await sendFile(1, outlines('11'));
  expect([selectOutlines(state(), 1), selectOutlines(state(), 2)]).toEqual([outlines('11'), outlines('12')]);

  await send(fetchMuhakatatDetail({ propertyId: 3, isPage: true }));
  await calls.at(-1)?.answer(plan(3));
  expect(selectOutlines(state(), 3)).toBeUndefined();
  await sendFile(3, {});
  expect([selectPlan(state(), 3), selectOutlines(state(), 3)]).toEqual([plan(3), null]);
});

test('outlines that could not be read are awaited again at the next attempt, not taken for none', async () => {
  const { calls, inStore, store } = start();
  const ask = () => act(async () => void store.dispatch(fetchMuhakatatDetail({ propertyId: 1 })));
  const { result } = renderHook(() => useOutlines(1), { wrapper: inStore });
  await ask();
  await calls[0]?.fail();
  expect(result.current).toBeNull();
  await ask();
  expect(result.current).toBeUndefined();
});

test("a plot whose request failed doesn't get the previous plot's card", async () => {
  const { send, calls, state } = begin();
  await send(fetchMuhakatatPlotCardDetail({ muhakatatId: 1, propertyId: 7 }));
  await calls[0]?.answer({ id: 7 });
  await send(fetchMuhakatatPlotCardDetail({ muhakatatId: 1, propertyId: 9 }));
  await calls[1]?.answer({}, 500);
  expect([selectPlotCard(state(), 7), selectPlotCard(state(), 9)]).toEqual([{ id: 7 }, undefined]);
});
