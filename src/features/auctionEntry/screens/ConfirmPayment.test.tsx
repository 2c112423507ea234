import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, createElement } from 'react';
import { auctionOpened, updateAuctionObjectKey } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { SADADInvoices } from '#/features/wallet/screens/SADADInvoices';
import { WalletDesign } from '#/features/wallet/screens/WalletDesign';
import { selectWallet } from '#/features/wallet/state/walletState';
import * as life from '#/platform/life';
import { AUCTION_SPECIFIC_DATA_URL } from '#/services/endpoints/auctions';
import { SADAD_INVOICE_LISTING } from '#/services/endpoints/payouts';
import { DEV_AUCTION_REGISTRATION_WALLET, WALLET_BALANCE_URL } from '#/services/endpoints/wallet';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { strings, type TextKey } from '#/services/texts';
import { start } from '#/testing/store';
import { ConfirmPayment } from './ConfirmPayment';

const route = { params: { auctionId: 5, amount: 900 } } as ScreenProps<'CONFIRM_PAYMENT'>['route'];
jest.mock('#/platform/phone', () => ({
  ...jest.requireActual('#/platform/phone'),
  confirmPerson: async () => 'yes',
}));
const mockShown = jest.fn();
jest.mock('#/components/notices/Banner', () => ({ showBanner: (banner: object) => mockShown(banner) }));

beforeEach(() => mockShown.mockClear());
afterEach(() => jest.restoreAllMocks());

/** Opens the page over the tabs. */
async function openOver() {
  const started = start(routes.CONFIRM_PAYMENT);
  const { store, navigation, onPage } = started;
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, status: consts.UPCOMING } }));
  render(<ConfirmPayment {...({ route } as ScreenProps<'CONFIRM_PAYMENT'>)} />, { wrapper: onPage });
  const pages = [{ name: routes.BOTTOMBAR_HOME_PAGE_ROUTE }, { name: routes.CONFIRM_PAYMENT }];
  await act(async () => navigation.reset({ index: 1, routes: pages }));
  return { ...started, page: () => navigation.getCurrentRoute()?.name };
}

test.each([consts.PAST, consts.CANCEL])('an auction that is %s takes nobody’s deposit', async status => {
  const { store, page } = await openOver();
  expect(page()).toBe(routes.CONFIRM_PAYMENT);
  await act(async () => void store.dispatch(updateAuctionObjectKey({ status })));
  expect(page()).toBe(routes.BOTTOMBAR_HOME_PAGE_ROUTE);
});

test('a registration is confirmed also when the auction has told of it before its own answer', async () => {
  const { store, calls, page } = await openOver();
  const last = (url: string) => calls.findLast(({ path }) => path.endsWith(url));
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 1200 });
  const register = screen.getByRole('button', { name: strings('confirmPayment.register') });
  await act(async () => fireEvent.press(register));
  await act(async () => void store.dispatch(updateAuctionObjectKey({ isRegistered: true })));
  await last(DEV_AUCTION_REGISTRATION_WALLET)?.answer({});
  expect(page()).toBe(routes.SUCCESS_REGISTRATION);
});

test.each([
  ['is there at the next look', 0, true, [routes.SUCCESS_REGISTRATION, false]],
  ['is on its way within two minutes', 119_000, false, [routes.CONFIRM_PAYMENT, false]],
  ['never came', 121_000, false, [routes.CONFIRM_PAYMENT, true]],
])('a registration without an answer that %s', async (_, later, isRegistered, end) => {
  const { calls, page } = await openOver();
  const last = (url: string) => calls.findLast(({ path }) => path.startsWith(url));
  const named = (name: TextKey) => ({ name: strings(name) });
  const press = (name: TextKey) => act(async () => fireEvent.press(screen.getByRole('button', named(name))));
  const mayRegister = () => screen.queryByRole('button', named('confirmPayment.register')) !== null;
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 1200 });
  await press('confirmPayment.register');
  await last(DEV_AUCTION_REGISTRATION_WALLET)?.fail();
  await last(AUCTION_SPECIFIC_DATA_URL)?.answer({ isRegistered: false });
  expect(mayRegister()).toBe(false);
  const now = Date.now() + later;
  jest.spyOn(Date, 'now').mockReturnValue(now);
  await press('payment.checkAgain');
  await last(AUCTION_SPECIFIC_DATA_URL)?.answer({ isRegistered });
  expect([page(), mayRegister()]).toEqual(end);
});

test.each([
  ['is done', 200, strings('payment.depositPaid'), ''],
  ['is refused', 400, strings('payment.depositFailed'), strings('app.somethingWentWrong')],
])('whoever has gone on before their registration %s is told so', async (_, status, title, reason) => {
  const { store, calls, navigation } = await openOver();
  // The user had left the bank's page without paying.
  const key = '7 deposit 5';
  const left = { type: 'SENT_UNSETTLED', payload: { key, record: { sentAt: Date.now() } } } as const;
  await act(async () => void store.dispatch(left));
  const last = (url: string) => calls.findLast(({ path }) => path.endsWith(url));
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 1200 });
  const register = screen.getByRole('button', { name: strings('confirmPayment.register') });
  await act(async () => fireEvent.press(register));
  await act(async () => navigation.goBack());
  await last(DEV_AUCTION_REGISTRATION_WALLET)?.answer({}, status);
  const text = expect.stringContaining(reason);
  const { news, sent } = store.getState().unsettledReducer;
  expect(news[key]).toMatchObject({ title, text });
  // Once the user is registered, the app no longer asks about the card payment.
  expect(sent[key] === undefined).toBe(status === 200);
});

test('a deposit that its seller has raised meanwhile is told, or the wallet would seem to cover it', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  store.dispatch(auctionOpened({ auctionId: 5, record: { id: 5, bidDeposit: 1500 } }));
  render(<ConfirmPayment {...({ route } as ScreenProps<'CONFIRM_PAYMENT'>)} />, { wrapper: onPage });
  await calls.find(({ path }) => path.endsWith(WALLET_BALANCE_URL))?.answer({ availableAmount: 1200 });
  expect(screen.queryByRole('button', { name: strings('confirmPayment.register') })).toBeNull();
});

test('after a registration nobody is shown the balance from before the deposit', async () => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  render(<ConfirmPayment {...({ route } as ScreenProps<'CONFIRM_PAYMENT'>)} />, { wrapper: onPage });
  const last = (url: string) => calls.findLast(({ path }) => path.endsWith(url));
  const balance = () => selectWallet(store.getState()).eWalletBalanceData;
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 1200 });
  const register = screen.getByRole('button', { name: strings('confirmPayment.register') });
  await act(async () => fireEvent.press(register));
  await last(DEV_AUCTION_REGISTRATION_WALLET)?.answer({});
  expect(balance()).toBeUndefined();
  await last(WALLET_BALANCE_URL)?.answer({ availableAmount: 300 });
  expect(balance()).toBe(300);
});

const comeBack = async () => {
  const isOnline = jest.mocked(life.isOnline).mockResolvedValue(true);
  for (const [then] of jest.mocked(life.useForeground).mock.calls) then();
  await new Promise(done => setTimeout(done));
  isOnline.mockResolvedValue(false);
};

test.each([
  ['the registration', ConfirmPayment, WALLET_BALANCE_URL],
  ['the wallet', WalletDesign, WALLET_BALANCE_URL],
  ['the invoices', SADADInvoices, SADAD_INVOICE_LISTING],
])('%s knows an invoice that was paid in the bank’s app', async (_, Screen, url) => {
  const { store, calls, onPage } = start();
  jest.spyOn(life, 'useForeground');
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't', isWallet: true } }));
  render(createElement(Screen as ComponentType<{ route: unknown }>, { route }), { wrapper: onPage });
  const asked = () => calls.filter(({ path }) => path.endsWith(url)).length;
  const before = asked();
  await act(comeBack);
  expect(asked()).toBeGreaterThan(before);
});

test.each([
  ['with its button', () => fireEvent.press(screen.getByText(strings('EWallet.refresh')))],
  ['on the way back from the bank’s app', comeBack],
])('a refresh %s that fails is told: the balance stays as it was', async (_, refresh) => {
  jest.spyOn(life, 'useForeground');
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  render(<ConfirmPayment {...({ route } as ScreenProps<'CONFIRM_PAYMENT'>)} />, { wrapper: onPage });
  const asked = () => calls.filter(({ path }) => path.endsWith(WALLET_BALANCE_URL));
  await asked()[0]?.answer({ availableAmount: 250 });
  await act(async () => {
    await refresh();
  });
  await asked()[1]?.fail();
  expect(mockShown.mock.calls).toEqual([
    [expect.objectContaining({ text: strings('app.somethingWentWrong') })],
  ]);
});
