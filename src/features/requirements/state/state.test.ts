import { act, renderHook } from '@testing-library/react-native';
import { selectMatchMaker } from '#/features/banners/selectors';
import { getRequirementStatus } from '#/features/banners/state/propertyBanners';
import { fetchPaymentStatusApi } from '#/features/payments/state/listingPayment';
import {
  ABANDON_FORM_DATA_API,
  GET_REQUIREMENT_LITE,
  REQUIREMENT_MANAGER_API,
} from '#/services/endpoints/requirements';
import { useAnswer } from '#/state/answers';
import { start } from '#/testing/store';
import { getAssignedAgentsList, selectAgents, selectAgentsFailed } from './agents';
import {
  closeRequestAction,
  deactivateRequirement,
  getAllRequirements,
  getSpecificRequirmentAction,
  selectRequirement,
  selectRequirements,
} from './own';
import { getAbandonedFormData, postShareRequirement } from './posts';
import { withSource } from './shared';

afterEach(() => jest.restoreAllMocks());

const agentsOf = (requirementId: number) => getAssignedAgentsList({ bodyData: { requirementId } });
const page = (pageNo: number) => getAllRequirements({ pageNo, pageSize: 5 });
const listOf = (...ids: number[]) => ({ requirement: ids.map(requirementId => ({ requirementId })) });

function begin() {
  const { store, calls } = start();
  /** Dispatches a request and returns the call that it makes. */
  const send = async (action: Parameters<typeof store.dispatch>[0], from = store) => {
    from.dispatch(action);
    await new Promise(done => setTimeout(done));
    return calls.at(-1) as (typeof calls)[number];
  };
  /** The store as the page of another requirement sees it. */
  const open = (subject: string) => {
    const page = store.of(subject);
    page.hold();
    return page;
  };
  return { store, calls, send, open };
}

test('two open requirements keep their brokers apart, and a failed reload keeps them', async () => {
  const { send, open } = begin();
  const [first, second] = [open('first'), open('second')];
  const seen = () => [first, second].map(page => selectAgents(page.getState()));
  const late = await send(agentsOf(1), first);
  const failing = await send(agentsOf(2), second);
  await late.answer([{ agentId: 7 }]);
  await failing.fail();
  expect(seen()).toEqual([[{ agentId: 7 }], undefined]);
  expect([first, second].map(page => selectAgentsFailed(page.getState()))).toEqual([false, true]);

  await (await send(agentsOf(2), second)).answer([{ agentId: 8 }]);
  await (await send(agentsOf(1), first)).fail();
  expect(seen()).toEqual([[{ agentId: 7 }], [{ agentId: 8 }]]);
});

test('pages follow each other until an empty one, and one that a refresh overtook is dropped', async () => {
  const { store, send } = begin();
  const ids = () => selectRequirements(store.getState()).myRequirementsData.map(each => each.requirementId);
  await (await send(page(1))).answer(listOf(1, 2));
  const second = await send(page(2));
  expect(second.headers).toMatchObject({ pageno: '2', size: '5' });
  await second.answer(listOf(3));
  expect(ids()).toEqual([1, 2, 3]);

  const third = await send(page(3));
  await (await send(page(1))).answer(listOf(1, 2));
  await third.answer(listOf(4));
  await (await send(page(2))).answer(listOf());
  expect(ids()).toEqual([1, 2]);
  expect(selectRequirements(store.getState())).toMatchObject({ isPageFinished: true, isPaginating: false });
});

test('a form gets its draft, also when another is asked for meanwhile', async () => {
  const { calls, inStore } = start();
  const drafts = [1, 2].map(draftId => {
    const ok = jest.fn();
    const { result } = renderHook(() => useAnswer(getAbandonedFormData.type, { ok }), { wrapper: inStore });
    act(() => result.current.send({ data: { bodyData: { draftId } } }));
    return ok;
  });
  for (const call of calls) await call.answer(listOf(7));
  for (const ok of drafts) expect(ok).toHaveBeenCalledTimes(1);
});

test('signing out forgets the requirement and its brokers, also those on their way', async () => {
  const { store, send, open } = begin();
  const page = open('requirement');
  await (await send(getSpecificRequirmentAction({ bodyData: { requirementId: 1 } }), page)).answer(listOf(1));
  expect(selectRequirement(page.getState())).toBeDefined();
  const late = await send(agentsOf(1), page);
  store.dispatch({ type: 'RESET_USER_DATA' });
  await late.answer([{ agentId: 7 }]);
  expect([selectRequirement, selectAgents].map(select => select(page.getState()))).toEqual([
    undefined,
    undefined,
  ]);
});

test.each([
  ['posting a', postShareRequirement({ bodyData: {} })],
  ['upgrading the', fetchPaymentStatusApi({ bodyData: {}, isSubscriptionPackage: true })],
  ['closing the', closeRequestAction({ bodyData: { requirementId: 1 } })],
  ['closing an older', closeRequestAction({ bodyData: { requirementId: 2 } }), { requirementId: 1 }],
  ['deactivating the', deactivateRequirement(), undefined, [GET_REQUIREMENT_LITE]],
])('%s requirement reloads what depends on it', async (_, action, known = undefined, further = []) => {
  const { store, calls, send } = begin();
  await (await send(getRequirementStatus())).answer({ requirementId: 1 });
  await (await send(action)).answer({ isTransactionSuccess: true });
  await new Promise(done => setTimeout(done));
  expect(calls.slice(2).map(({ path }) => path)).toEqual([REQUIREMENT_MANAGER_API, ...further]);
  // It may offer the premium plan, which must not show for a requirement that has changed.
  expect(selectMatchMaker(store.getState()).requirmentStatusData).toEqual(known);
});

test.each([
  ['12', true, 'wa', '12'],
  ['12', false, undefined, '12?source='],
  ['../close', false, 'a&b=c', '..%2Fclose?source=a%26b%3Dc'],
])('a link’s id %s (signed in: %s, source %s) gives the address …%s', (id, isSignedIn, source, end) =>
  expect(withSource(ABANDON_FORM_DATA_API, id, isSignedIn, source)).toBe(ABANDON_FORM_DATA_API + end),
);
