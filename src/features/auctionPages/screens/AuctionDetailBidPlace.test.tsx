import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BACK_AT } from '#/domain/auction/steps';
import { priceText } from '#/domain/money/money';
import { REGISTRATION } from '#/features/auctionEntry/useWalletRegistration';
import { auctionOpened, selectAuction, updateAuctionObjectKey } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_DETAILS_URL,
  AUCTION_HISTORY_URL,
  AUCTION_SPECIFIC_DATA_URL,
  PLACE_BID_URL,
} from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { AuctionDetailBidPlace } from './AuctionDetailBidPlace';

jest.mock('#/platform/sound', () => ({ remoteSound: () => () => {} }));

type Props = ScreenProps<'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE'>;

/** Opens the page for bids of a live auction. */
function open() {
  const app = start(routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE);
  app.store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 7, token: 't' } } } });
  const record = { id: 5, auctionId: 'b5', status: consts.LIVE, highestBid: 440, maximumBidIncrement: 40 };
  app.store.dispatch(auctionOpened({ auctionId: 5, record }));
  const route = { params: { auctionId: 5 } } as Props['route'];
  render(<AuctionDetailBidPlace {...({ route } as Props)} />, { wrapper: app.onPage });
  return app;
}

test('a deposit that the wallet may have paid is asked about before a card is asked for another', async () => {
  const { store, navigation } = open();
  await act(async () => navigation.setParams({ auctionId: 5 } as never));
  const sent = { key: `7 ${REGISTRATION} 5`, record: { sentAt: Date.now() } };
  await act(async () => void store.dispatch({ type: 'SENT_UNSETTLED', payload: sent }));
  await act(async () =>
    fireEvent.press(screen.getByRole('button', { name: strings('auctionBid.placeBid') })),
  );
  expect(navigation.getCurrentRoute()?.name).toBe(routes.CONFIRM_PAYMENT);
});

test('whoever has just made an account on the way to a bid goes on to the steps that they were shown', async () => {
  const { store, calls, navigation } = open();
  const record = { ...selectAuction(store.getState()), bidDeposit: 500 };
  await act(async () => navigation.setParams({ auctionId: 5, auctionBidStep: BACK_AT.identity } as never));
  await calls.findLast(({ path }) => path.startsWith(AUCTION_SPECIFIC_DATA_URL))?.answer(record);
  expect(navigation.getCurrentRoute()?.name).toBe(routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE);
  expect(screen.getByRole('button', { name: strings('auctionNotification.verifyIAMService') })).toBeTruthy();
});

test.each([
  ['is asked whether to outbid themselves', 440, true],
  ['is not told that they do once somebody has bid more unseen', 480, false],
])('whoever seems to lead %s', async (_, highestBid, isLeading) => {
  const { store, calls } = open();
  const placed = { resData: { placeBidAmount: 440 } };
  await act(async () => {
    store.dispatch(updateAuctionObjectKey({ isRegistered: true }));
    store.dispatch({ type: 'AUNCTION_PLACE_BID_SUCCESS', payload: placed });
  });
  const confirm = { name: strings('auctionBid.confirm', { amount: priceText(480) }) };
  const press = (button: typeof confirm) =>
    act(async () => void fireEvent.press(screen.getByRole('button', button)));
  await press({ name: strings('auctionBid.placeBid') });
  await press(confirm);
  const warning = () => screen.queryByText(strings('auctionBid.youAreHighestBidder'));
  expect(warning()).toBeNull();

  const asked = calls.findLast(({ path }) => path.startsWith(AUCTION_SPECIFIC_DATA_URL));
  await asked?.answer({ ...selectAuction(store.getState()), highestBid });
  await press(confirm);
  expect(Boolean(warning())).toBe(isLeading);
  expect(calls.filter(({ path }) => path === PLACE_BID_URL)).toEqual([]);
});

/** Ends the session, which takes the auction with it. The page then asks for its details and for its panel. */
async function forget({ store, calls }: ReturnType<typeof open>) {
  const record = selectAuction(store.getState());
  await act(async () => void store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: true } }));
  const last = (url: string) => calls.findLast(({ path }) => url.startsWith(path));
  return {
    // Here `auctionId` is the number.
    details: (fields = {}) => last(AUCTION_DETAILS_URL)?.answer({ ...record, auctionId: 5, ...fields }),
    panel: (status?: number) =>
      last(AUCTION_BIDDING_PANEL_URL)?.answer({ ...record, auctionUUID: 'b5' }, status),
  };
}

test('a chosen amount stays while its bidder has to sign in again', async () => {
  const app = open();
  const raise = { name: strings('auctionBid.raise', { amount: priceText(40) }) };
  fireEvent.press(screen.getByRole('button', raise));
  const { details, panel } = await forget(app);
  await act(async () => void app.store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } })));
  await details();
  await panel();
  expect(screen.getByText(priceText(520))).toBeTruthy();
});

test('nobody bids before the bidding id has come, and who misses it can ask again', async () => {
  const app = open();
  const { details, panel } = await forget(app);
  await details();
  await panel(500);
  await act(async () => fireEvent.press(screen.getByText(strings('app.retry'))));
  await details();
  await panel();
  expect(screen.getByRole('button', { name: strings('auctionBid.placeBid') })).toBeEnabled();
  expect(selectAuction(app.store.getState())).toMatchObject({ id: 5, auctionId: 'b5' });
});

test('nobody bids while the seller edits the auction, which may end in its being withdrawn', async () => {
  const app = open();
  const { details, panel } = await forget(app);
  await details({ isEditing: true });
  await panel();
  expect(screen.getByRole('heading', { name: strings('auction.auctionUpdateInProgress') })).toBeTruthy();
  expect(screen.queryByRole('button', { name: strings('auctionBid.placeBid') })).toBeNull();
  const gone = { error: '', auctionApiCallStatusFailed: true };
  await act(async () => void app.store.dispatch({ type: 'GET_AUCTION_DETAILS_ERROR', payload: gone }));
  expect(screen.getByRole('heading', { name: strings('zaruva.assetMissing') })).toBeTruthy();
});

test.each([
  [[7, 8], 'auctionClosed.congrats', 'auctionClosed.auctionWonPrivate'],
  [[8, 7], 'zaruva.auctionClosed', 'auctionClosed.userActive'],
  [[8, 9], 'zaruva.auctionClosed', 'auctionClosed.noActivity'],
] as const)(
  'who comes back to an auction in which %p have bid reads how it ended',
  async (bidders, title, text) => {
    const { store, calls } = open();
    await act(async () => void store.dispatch(updateAuctionObjectKey({ status: consts.PAST })));
    const history = calls.findLast(({ path }) => path === AUCTION_HISTORY_URL);
    await history?.answer({ bids: bidders.map((userId, index) => ({ amount: 520 - index * 40, userId })) });
    expect(screen.getByRole('heading', { name: strings(title) })).toBeTruthy();
    expect(screen.getByText(strings(text))).toBeTruthy();
  },
);
