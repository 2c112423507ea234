import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { updateBankDetails } from '#/features/wallet/state/payoutAccount';
import { UPDATE_USER_BANK_DETAILS } from '#/services/endpoints/payouts';
import {
  WALLET_BALANCE_URL,
  WALLET_TRANSACTION_HISTORY,
  WALLET_WITHDRAW_REQUEST_URL,
  WALLET_WITHDRAW_STATUS_URL,
} from '#/services/endpoints/wallet';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { WalletWithdraw } from './WalletWithdraw';

jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  confirmPerson: async () => 'yes',
}));

test('a withdrawal leaves only for the account that its person has read', async () => {
  const { store, calls, onPage, navigation } = start(routes.WALLET_WITHDRAW_PAGE_ROUTE);
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const to = (url: string) => calls.filter(({ path }) => path.endsWith(url));
  const status = (iban?: string) =>
    to(WALLET_WITHDRAW_STATUS_URL).at(-1)?.answer({ userIban: iban, bankName: 'Orvane Bank' });
  const read = async (iban?: string) => {
    await to(WALLET_BALANCE_URL)
      .at(-1)
      ?.answer({ availableAmount: 900, paymentSourceType: 'wallet', paymentSourceTypeId: 7 });
    await status(iban);
    await to(WALLET_TRANSACTION_HISTORY).at(-1)?.answer({ walletTransactionHistory: [] });
  };
  const request = () => act(async () => fireEvent.press(screen.getByText(strings('EWallet.submitRequest'))));

  render(<WalletWithdraw />, { wrapper: onPage });
  await read();
  fireEvent.changeText(screen.getByLabelText(strings('EWallet.amountTitle')), '500');
  for (const iban of [undefined, 'SA417', 'SA523']) {
    await request();
    await status(iban);
  }
  expect(to(WALLET_WITHDRAW_REQUEST_URL)).toHaveLength(0);
  screen.getByText(/Orvane Bank.*523/);

  // The user has changed the account on another page, and has not waited there for the answer.
  const param = { iban: 'SA519', bankName: 'Orvane Bank', walletDoc: '', isConcede: true };
  await act(async () => store.dispatch(updateBankDetails({ param })));
  await to(UPDATE_USER_BANK_DETAILS)[0]?.answer({});
  await read('SA519');
  screen.getByText(/Orvane Bank.*519/);

  await request();
  await status('SA519');
  await to(WALLET_WITHDRAW_REQUEST_URL)[0]?.answer({ id: 3, amount: 500 });
  expect(navigation.getCurrentRoute()?.params).toMatchObject({ IBNNumber: '**********519' });
});
