/*
 * Submits a change of the payout account, unmounts the form before the server answers, and checks
 * the title of the last banner. This covers the `left` handler of the change, which has to report
 * the result when the form is gone.
 */
import { act, renderHook } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { UPDATE_USER_BANK_DETAILS } from '#/services/endpoints/payouts';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useSubmitPayout } from './useSubmitPayout';

jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  confirmPerson: async () => 'yes',
}));
const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

// A 504 leaves open whether the account was saved, so its title differs from that of the refusal
// with 400.
test.each([
  ['is saved', 200, strings('EWallet.accountSaved')],
  ['is refused', 400, strings('app.error')],
  ['may have been saved', 504, strings('app.unconfirmed')],
])('whoever has gone on before their payout account %s is told so', async (_, status, title) => {
  const { store, calls, onPage } = start(routes.WALLET_WITHDRAW_REQUEST_PAGE);
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const { result, unmount } = renderHook(() => useSubmitPayout({ payouts: [] }), { wrapper: onPage });
  const details = { iban: 'SA03', bankName: 'Wadi Bank', walletDoc: '', isConcede: true };
  // Without an amount, `submit` returns the promise of `confirmMoney`, so the request has been
  // sent by the time this wait ends.
  await act(async () => result.current.submit(details));
  unmount();
  await calls.find(({ path }) => path.endsWith(UPDATE_USER_BANK_DETAILS))?.answer({}, status);
  expect(mockShown).toHaveBeenLastCalledWith(expect.objectContaining({ title }));
});
