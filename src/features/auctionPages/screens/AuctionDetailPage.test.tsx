import { act, render } from '@testing-library/react-native';
import { addItemToAuctionHistoryDetail, selectOpenAuction } from '#/features/auctions/state/open';
import { AUCTION_HISTORY_URL } from '#/services/endpoints/auctions';
import { routes } from '#/services/names/routes';
import type { ScreenProps } from '#/services/screens';
import { start } from '#/testing/store';
import { AuctionDetailPage } from './AuctionDetailPage';

const mockDrawn = jest.fn(() => null);
jest.mock('#/features/detail/widgets/DetailPage', () => ({ DetailPage: () => mockDrawn() }));

test('a new bid does not draw the whole page again: many may come in a second', async () => {
  const { store, calls, onPage } = start(routes.AUCTION_DETAILS_PAGE_ROUTE);
  const route = { params: { params: { auctionId: 5, mongoAuctionId: 'b5' } } };
  render(<AuctionDetailPage {...({ route } as ScreenProps<'AUCTION_DETAILS_PAGE_ROUTE'>)} />, {
    wrapper: onPage,
  });
  const history = calls.findLast(({ path }) => path === AUCTION_HISTORY_URL);
  await history?.answer({ bids: [{ amount: 440, userId: 1 }] });
  mockDrawn.mockClear();
  const event = { bid: { amount: 480, userId: 2 } };
  await act(async () => void store.dispatch(addItemToAuctionHistoryDetail(event)));
  expect(selectOpenAuction(store.getState()).auctionHistoryData?.data.bids).toHaveLength(2);
  expect(mockDrawn).not.toHaveBeenCalled();
});
