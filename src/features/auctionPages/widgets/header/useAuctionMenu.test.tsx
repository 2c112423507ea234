import { act, render, screen } from '@testing-library/react-native';
import type { AskSheetProps } from '#/components/sheets/AskSheet';
import { auctionOpened } from '#/features/auctions/state/open';
import { updateUserInfo } from '#/features/session/state/user';
import { AUCTION_SPECIFIC_DATA_URL, AUCTION_WITHDRAWAL_URL } from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { useAuctionMenu } from './useAuctionMenu';

const mockTold = jest.fn();
jest.mock('#/components/notices/Banner', () => ({
  showBanner: ({ title }: { title: string }) => mockTold(title),
  hideBanner() {},
}));
let mockButtons: AskSheetProps['buttons'];
jest.mock('#/components/sheets/AskSheet', () => ({
  AskSheet({ buttons }: AskSheetProps) {
    if (buttons.length > 1) mockButtons = buttons;
    return null;
  },
}));

let leave = () => {};
function Page() {
  const { entries, sheets } = useAuctionMenu();
  leave = () => entries[0]?.onPress();
  return sheets;
}

const REFUSED = strings('zaruva.snackBarErrorMsgTitle');
const LEFT = strings('zaruva.snackBarMsgTitle');
const UNCONFIRMED = strings('zaruva.leavingUnconfirmed');

test.each([
  ['was lost is told by the auction', false, false, [LEFT]],
  ['was lost may still take effect while the auction knows nothing of it', false, true, [UNCONFIRMED]],
  ['comes after the session’s end tells a guest nothing', true, false, []],
])('a withdrawal whose answer %s', async (_, isExpired, isRegistered, told) => {
  mockTold.mockClear();
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, isRegistered: true, isZaruvaAuction: true, status: consts.LIVE };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  render(<Page />, { wrapper: onPage });
  act(() => leave());
  act(() => void mockButtons[0]?.onPress?.({} as never));
  // Without the loader the user could ask again, and would read that they can't leave.
  const isCovered = () => screen.queryByTestId('loader') !== null;
  expect(isCovered()).toBe(true);
  const sent = (url: string) => calls.find(({ path }) => path.startsWith(url));
  if (isExpired) act(() => void store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired } }));
  await (isExpired ? sent(AUCTION_WITHDRAWAL_URL)?.answer({}) : sent(AUCTION_WITHDRAWAL_URL)?.fail());
  await sent(AUCTION_SPECIFIC_DATA_URL)?.answer({ isRegistered });
  expect([mockTold.mock.calls.flat(), isCovered()]).toEqual([told, false]);
});

test.each([
  ['it is done', null, LEFT],
  ['the highest bidder can’t', { auctionId: 5 }, REFUSED],
])('whoever has gone on before their withdrawal was answered is told that %s', async (_, answer, title) => {
  const { store, calls, onPage } = start();
  store.dispatch(updateUserInfo({ data: { id: 7, token: 't' } }));
  const record = { id: 5, isRegistered: true, isZaruvaAuction: true, status: consts.LIVE };
  store.dispatch(auctionOpened({ auctionId: 5, record }));
  const { unmount } = render(<Page />, { wrapper: onPage });
  act(() => leave());
  act(() => void mockButtons[0]?.onPress?.({} as never));
  unmount();
  await calls.find(({ path }) => path.startsWith(AUCTION_WITHDRAWAL_URL))?.answer(answer);
  // The notice names its auction, because the user may have opened another one by then.
  const text = expect.stringContaining(`${strings('auctionInfo.auctionId')} 5`);
  expect(store.getState().unsettledReducer.news['7 deposit 5']).toMatchObject({ title, text });
});
