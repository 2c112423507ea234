import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { doVerifyPrompt } from '#/features/wallet/state/payoutAccount';
import { WALLET_TRANSACTION_HISTORY, WALLET_WITHDRAW_STATUS_URL } from '#/services/endpoints/wallet';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { WalletWithdrawRequestPage } from './WalletWithdrawRequestPage';

const route = { params: { isEditRequested: false } } as ScreenProps<'WALLET_WITHDRAW_REQUEST_PAGE'>['route'];
const field = (label: 'EWallet.amountTitle' | 'EWallet.Iban') => screen.getByLabelText(strings(label));

test('a first withdrawal keeps what was entered over Back, until it is made', async () => {
  const app = start(routes.WALLET_WITHDRAW_REQUEST_PAGE);
  app.store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 7, token: 't' } } } });
  async function open(account = {}) {
    const page = render(<WalletWithdrawRequestPage route={route} />, { wrapper: app.onPage });
    for (const [path, data] of [
      ['balance', { availableAmount: 9000, paymentSourceType: 'wallet', paymentSourceTypeId: 4 }],
      [WALLET_WITHDRAW_STATUS_URL, account],
      [WALLET_TRANSACTION_HISTORY, { walletTransactionHistory: [] }],
    ] as const)
      await app.calls.findLast(call => call.path.includes(path))!.answer(data);
    return page;
  }
  const first = await open();
  fireEvent.changeText(field('EWallet.amountTitle'), '1500');
  fireEvent.changeText(field('EWallet.Iban'), '0380000000608010167519');
  first.unmount();
  const second = await open();
  expect(field('EWallet.amountTitle').props.value).toBe('1,500');
  expect(field('EWallet.Iban').props.value).toBe('03 8000 0000 6080 1016 7519');
  app.store.dispatch({ type: 'WALLET_WITHDRAW_INITIATE_SUCCESS' });
  second.unmount();
  const account = { iban: 'SA7480000000000000001234', walletDocFile: 'letter.pdf' };
  const third = await open(account);
  expect(field('EWallet.amountTitle').props.value).toBe('');
  screen.getByText('letter.pdf');

  // The stored proof is not about the IBAN that was entered in place of the stored one.
  fireEvent.changeText(field('EWallet.Iban'), '0380000000608010167519');
  third.unmount();
  await open(account);
  const error = { status: 'UNABLE TO VERIFY' };
  await act(async () => app.store.dispatch(doVerifyPrompt({ iban: 'SA0380000000608010167519', error })));
  screen.getByText(strings('EWallet.uploadProofOfIban'));
});
