import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { TransactionDetailsPopup } from './TransactionDetailsPopup';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['open the sheet that waits for them', false],
  ['do not open the sheet of a page that was left', true],
])('an auction’s movements %s', async (_, isLeft) => {
  const { store, inStore } = start();
  const onBlur: (() => void)[] = [];
  const navigation = {
    isFocused: () => !isLeft,
    addListener(event: string, listener: () => void) {
      if (event === 'blur') onBlur.push(listener);
      return () => {};
    },
  };
  const sheet = createRef<SheetHandle>();
  await render(
    <NavigationContext value={navigation as never}>
      <TransactionDetailsPopup ref={sheet} onAuctionHistoryClick auctionId={12} />
    </NavigationContext>,
    { wrapper: inStore },
  );
  await act(async () => sheet.current?.open());
  if (isLeft) await act(async () => onBlur.map(listener => listener()));
  await act(async () => {
    store.dispatch({
      type: 'AUCTION_WALLET_TRANSACTION_HISTORY_SUCCESS',
      payload: { data: { data: { transactionHistory: [{ id: 1, status: consts.BLOCKED, amount: 10 }] } } },
    });
  });
  expect(screen.queryAllByText(strings('EWallet.transactionDetails'))).toHaveLength(isLeft ? 0 : 1);
});
