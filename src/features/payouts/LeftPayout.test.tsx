import { act, render } from '@testing-library/react-native';
import { priceText } from '#/domain/money/money';
import { PAYOUT } from '#/domain/money/payout';
import { updateUserInfo } from '#/features/session/state/user';
import {
  WALLET_BALANCE_URL,
  WALLET_TRANSACTION_HISTORY,
  WALLET_WITHDRAW_STATUS_URL,
} from '#/services/endpoints/wallet';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { LeftPayout } from './LeftPayout';

afterEach(() => jest.useRealTimers());

test('a withdrawal that never came is told also where the first looks after its time fail', async () => {
  jest.useFakeTimers();
  const { store, calls, besidePages } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { sentAt: Date.now(), amount: 700, iban: 'SA03', known: [] };
  const key = `7 ${PAYOUT} `;
  store.dispatch({ type: 'SENT_UNSETTLED', payload: { key, record } });
  render(<LeftPayout />, { wrapper: besidePages });
  const last = (url: string) => calls.findLast(({ path }) => path.endsWith(url));
  for (let time = 0; time < 140; time += 10) {
    await last(WALLET_BALANCE_URL)?.fail();
    await act(async () => jest.advanceTimersByTime(10_000));
  }
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 1000 });
  await last(WALLET_WITHDRAW_STATUS_URL)?.answer({});
  await last(WALLET_TRANSACTION_HISTORY)?.answer({ walletTransactionHistory: [] });
  const title = strings('EWallet.payoutMissing', { amount: priceText(700) });
  expect(store.getState().unsettledReducer.news[key]).toMatchObject({ title });
});
