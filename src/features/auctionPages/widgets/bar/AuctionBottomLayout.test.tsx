import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { auctionOpened } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { WALLET_BALANCE_URL } from '#/services/endpoints/wallet';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { AuctionBottomLayout } from './AuctionBottomLayout';

const mockOpened = jest.fn();
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  openAddress: (address: string) => mockOpened(address),
}));

test('the register button shows that the wallet is looked up: on a slow line it seemed to do nothing', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't', absher_id: '1', isWallet: true } }));
  const record = {
    id: 5,
    status: consts.UPCOMING,
    bidDeposit: 500,
    auctionRegistrationDetails: { isRegistrationOpen: true },
  };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  render(<AuctionBottomLayout />, { wrapper: onPage });
  const button = () => screen.getByRole('button', { name: strings('auctionBid.register') });
  await act(async () => fireEvent.press(button()));
  expect(button()).toBeBusy();
  await calls.find(({ path }) => path.endsWith(WALLET_BALANCE_URL))?.fail();
  expect(button()).not.toBeBusy();
});

test('the round button dials a number that the record gives without its country code', () => {
  const { store, onPage } = start();
  const managedByDetails = { phone: '500001142', phoneNumberCountryCode: '973' };
  const record = { id: 5, status: consts.PAST, managedByDetails };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  render(<AuctionBottomLayout />, { wrapper: onPage });
  fireEvent.press(screen.getByRole('button', { name: strings('action.call') }));
  expect(mockOpened.mock.calls).toEqual([['tel:+973500001142']]);
});
