import { act, render, screen } from '@testing-library/react-native';
import { auctionOpened, updateAuctionObjectKey } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { AUCTION_HISTORY_URL } from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { AuctionDetailBidPlace } from './AuctionDetailBidPlace';

test.each([
  [7, 'auctionClosed.congrats'],
  [8, 'zaruva.auctionClosed'],
] as const)('who comes back to an auction that %i has won reads how it ended', async (userId, title) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, auctionId: 'b5', status: consts.LIVE, highestBid: 440 };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  const route = { params: { auctionId: 5 } } as ScreenProps<'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE'>['route'];
  render(<AuctionDetailBidPlace {...({ route } as ScreenProps<'AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE'>)} />, {
    wrapper: onPage,
  });
  await act(async () => void store.dispatch(updateAuctionObjectKey({ status: consts.PAST })));
  const history = calls.findLast(({ path }) => path === AUCTION_HISTORY_URL);
  await history?.answer({ bids: [{ amount: 480, userId }] });
  expect(screen.getByRole('heading', { name: strings(title) })).toBeTruthy();
});
