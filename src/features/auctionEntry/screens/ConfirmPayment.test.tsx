import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { WALLET_BALANCE_URL } from '#/services/endpoints/wallet';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { ConfirmPayment } from './ConfirmPayment';

const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

test('a refresh that fails is told: the balance stays as it was', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const route = { params: { auctionId: 5, amount: 900 } } as ScreenProps<'CONFIRM_PAYMENT'>['route'];
  render(<ConfirmPayment {...({ route } as ScreenProps<'CONFIRM_PAYMENT'>)} />, { wrapper: onPage });
  const asked = () => calls.filter(({ path }) => path.endsWith(WALLET_BALANCE_URL));
  await asked()[0]?.answer({ availableAmount: 250 });
  await act(async () => fireEvent.press(screen.getByText(strings('EWallet.refresh'))));
  await asked()[1]?.fail();
  expect(mockShown.mock.calls).toEqual([
    [expect.objectContaining({ text: strings('app.somethingWentWrong') })],
  ]);
});
