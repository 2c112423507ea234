import { consts } from '#/services/names/consts';
import { answerTo } from '#/state/answersSlice';
import { start } from '#/testing/store';
import { walletSource } from '../events';
import { withdrawalStep } from '../useWithdraw';
import {
  fetchTransactionHistory,
  fetchWalletBalance,
  getWithDrawStatus,
  registerForAuctionRequest,
} from './actions';
import { selectWallet } from './walletState';

function begin() {
  const { store, calls } = start();
  return {
    calls,
    dispatch: store.dispatch,
    wallet: () => selectWallet(store.getState()),
    ask: (page: number, ...status: string[]) =>
      store.dispatch(fetchTransactionHistory({ page, pageSize: 10, status })),
    ids: () => selectWallet(store.getState()).eWalletHistoryData?.map(({ id }) => id),
  };
}
const rows = (...ids: number[]) => ({ walletTransactionHistory: ids.map(id => ({ id })) });
const sent = () => new Promise(done => setTimeout(done));
afterEach(() => jest.restoreAllMocks());

test('the history appends its pages, shows no movement twice that a new one has moved on, and ends on a null list', async () => {
  const { calls, ask, ids, wallet } = begin();
  for (const [page, data] of [rows(1), rows(1, 2), { walletTransactionHistory: null }].entries()) {
    ask(page);
    await sent();
    await calls[page]?.answer(data);
  }
  expect(ids()).toEqual([1, 2]);
  expect(wallet()).toMatchObject({ isPageFinished: true, isPaginating: false });
});

test('a page that a refresh or a filter overtook changes nothing and leaves no loader', async () => {
  const { calls, ask, ids, wallet } = begin();
  ask(2);
  ask(0);
  ask(0, consts.CREDITED);
  await sent();
  await calls[2]?.fail();
  await calls[0]?.answer(rows(30));
  await calls[1]?.answer(rows(1));
  expect(ids()).toEqual([]);
  expect(wallet()).toMatchObject({ historyFail: true, isPaginating: false, istransactionsFetching: false });
});

test('a refresh brings as many movements as are shown, another filter begins anew', async () => {
  const { calls, ask, ids } = begin();
  const ten = (from: number) => rows(...Array.from({ length: 10 }, (_, at) => from + at));
  for (const page of [0, 1]) {
    ask(page);
    await sent();
    await calls[page]?.answer(ten(page * 10));
  }
  ask(0);
  expect(ids()).toHaveLength(20);
  ask(0, consts.CREDITED);
  expect(ids()).toEqual([]);
  await sent();
  expect(calls.map(({ body }) => [body.page, body.pageSize])).toEqual([
    [0, 10],
    [1, 10],
    [0, 20],
    [0, 10],
  ]);
});

test('sign-out forgets the wallet, and the responses that were still on their way', async () => {
  const { calls, dispatch, ask, wallet } = begin();
  const initial = wallet();
  dispatch(fetchWalletBalance());
  dispatch(getWithDrawStatus({ body: {} }));
  ask(0);
  await sent();
  await calls[0]?.answer({ availableAmount: '10.00' });
  expect(wallet().eWalletBalanceData).toBe(10);
  dispatch({ type: 'RESET_USER_DATA' });
  await calls[1]?.answer({ userIban: 'SA0380000000608010167519' });
  await calls[2]?.answer(rows(1));
  expect(wallet()).toEqual(initial);
});

test('a registration for a rejected auction is an error, although the server agreed', async () => {
  const { calls, dispatch, wallet } = begin();
  dispatch(registerForAuctionRequest({ auctionId: 1 }));
  await sent();
  await calls[0]?.answer({ isAuctionReject: true });
  expect(wallet()).toMatchObject({ isAuctionNotComplete: true });
});

test('an IBAN whose holder has agreed to nothing yet begins the first withdrawal', async () => {
  const { store, calls } = start();
  store.dispatch(getWithDrawStatus({ body: {} }));
  await sent();
  await calls[0]?.answer({ iban: 'SA03' });
  const { body } = answerTo(store.getState(), getWithDrawStatus.type) ?? {};
  expect(withdrawalStep((body as { data: object }).data)).toBe('new');
});

test.each([
  [{}, 'new'],
  [{ userIban: 'SA03', isIbanVerified: true }, 'edit'],
  [{ userIban: 'SA03', isConcede: true }, 'edit'],
  [{ userIban: 'SA03', isConcede: true, isIbanVerified: true }, 'amount'],
  [{ userIban: 'SA03', isConcede: true, isManuallyVerified: true }, 'amount'],
])('with the payout account %j a withdrawal starts at %s', (account, step) => {
  expect(withdrawalStep(account)).toBe(step);
});

test.each([
  [undefined, consts.PROFILE],
  [{}, ''],
  [{ status: consts.LIVE }, consts.BID_PLACEMENT],
  [{ status: consts.UPCOMING }, ''],
  [{ status: consts.UPCOMING, isRegistrationOpen: true }, consts.REGISTER_AUCTION],
])('entered from the auction %j, events name the source %j', (auction, source) => {
  expect(walletSource(auction)).toBe(source);
});
