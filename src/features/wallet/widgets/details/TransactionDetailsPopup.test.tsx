import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { TransactionDetailsPopup } from './TransactionDetailsPopup';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['open the sheet that waits for them', 'page', 1],
  ['do not open the sheet of another page', 'other', 0],
])('an auction’s movements %s', async (_, sender, sheets) => {
  const { store } = start();
  const page = store.of('page');
  page.hold();
  const navigation = { isFocused: () => true, addListener: () => () => {} };
  const sheet = createRef<SheetHandle>();
  await render(
    <NavigationContext value={navigation as never}>
      <Provider store={page}>
        <TransactionDetailsPopup ref={sheet} onAuctionHistoryClick auctionId={12} />
      </Provider>
    </NavigationContext>,
  );
  await act(async () => sheet.current?.open());
  await act(async () => {
    store.of(sender).dispatch({
      type: 'AUCTION_WALLET_TRANSACTION_HISTORY_SUCCESS',
      payload: { data: { data: { transactionHistory: [{ id: 1, status: consts.BLOCKED, amount: 10 }] } } },
    });
  });
  expect(screen.queryAllByText(strings('EWallet.transactionDetails'))).toHaveLength(sheets);
});
