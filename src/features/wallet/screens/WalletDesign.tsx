import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { ListPage } from '#/components/lists/ListPage';
import { Menu } from '#/components/lists/Menu';
import { showBanner } from '#/components/notices/Banner';
import { showFailure } from '#/components/notices/outcomes';
import { OutcomePage } from '#/components/pages/OutcomePage';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { countsAsZero } from '#/domain/money/money';
import { auctionIdOf, type WalletTransaction } from '#/domain/money/movements';
import { useUser } from '#/features/session/selectors';
import { useForeground } from '#/platform/life';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useOnFocus } from '#/state/useOnFocus';
import { useWalletEvent } from '../events';
import { fetchWalletBalance } from '../state/actions';
import { fetchInvoiceList, resetSadadReducer } from '../state/invoices';
import { selectIsPayoutSending } from '../state/payoutAccount';
import { useWallet } from '../state/walletState';
import { useDashboard } from '../useDashboard';
import { useInvoices } from '../useInvoices';
import { BalanceCard } from '../widgets/dashboard/BalanceCard';
import { BlockedDetailsPopup } from '../widgets/dashboard/BlockedDetailsPopup';
import { FiltersPopup } from '../widgets/dashboard/FiltersPopup';
import { HistoryHeading, WalletHistoryItem } from '../widgets/dashboard/History';
import { TransactionDetailsPopup } from '../widgets/details/TransactionDetailsPopup';
import { WalletPage } from '../widgets/header/WalletPage';
import { AddMoneySheet } from '../widgets/invoices/AddMoneySheet';
import { HistorySkeleton } from '../widgets/placeholders';

/** Auctions send the same events with their own values. */
const NO_AUCTION = {
  group_auction_id: null,
  auction_id: null,
  seller_type: null,
  status: null,
  screenType: consts.PROFILE,
};

/** The wallet's dashboard: balance, top-up, withdrawal, invoices and history. */
export function WalletDesign({ route }: ScreenProps<'WalletDesign'>) {
  const { showToast, navigateBackSource } = route?.params ?? {};
  useEffect(() => {
    if (showToast) showBanner({ title: strings('EWallet.walletCreated'), kind: 'success', autoHide: true });
  }, [showToast]);
  return (
    <WalletPage
      title={strings('EWallet.title')}
      screenType={consts.WALLET_DASHBOARD}
      navigateBackSource={navigateBackSource}
    >
      <Dashboard />
    </WalletPage>
  );
}

function Dashboard() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const track = useWalletEvent(consts.PROFILE);
  const addMoney = useRef<SheetHandle>(null);
  const filters = useRef<SheetHandle>(null);
  const holds = useRef<SheetHandle>(null);
  const details = useRef<SheetHandle>(null);
  const [status, setStatus] = useState<string[]>([]);
  // What is being withdrawn must not be missing from the history afterwards.
  const isWithdrawing = useApp(selectIsPayoutSending);
  useEffect(() => {
    if (isWithdrawing) setStatus([]);
  }, [isWithdrawing]);
  const [selected, setSelected] = useState<WalletTransaction>();
  const history = useDashboard(status);
  const { invoices, pendingCount, refresh: loadInvoices } = useInvoices();
  const available = useWallet('eWalletBalanceData');
  // Whoever has just signed in on this page may have no wallet. The introduction makes sure, and creates one.
  const hasWallet = useUser()?.isWallet;
  useOnFocus(() => {
    if (!hasWallet) navigation.replace(routes.INTRO_EWALLET_PAGE_ROUTE);
  });

  // The last balance stays, and would pass for today's.
  const news = useAnswer(fetchWalletBalance.type, { failed: showFailure });
  const reload = () => {
    news.expect();
    history.restart();
    loadInvoices();
  };
  // An invoice is paid in the bank's app, so whoever returns waits for the new balance.
  useForeground(() => {
    if (navigation.isFocused()) news.expect();
  });
  const refresh = () => {
    reload();
    track(events.REFRESH_CLICK, { ...NO_AUCTION, available_balance: available });
  };
  const openAddMoney = () => {
    track(events.RECHARGE_EWALLET, { ...NO_AUCTION, deposit_amount: null });
    addMoney.current?.open();
  };
  const openInvoices = () => {
    dispatch(resetSadadReducer());
    if (pendingCount > 0) dispatch(fetchInvoiceList('all'));
    navigation.navigate(routes.SADAD_INVOICES);
    trackEventName(events.VIEW_SADAD_INVOICE, {
      count_of_invoices: invoices.length,
      screenType: consts.PROFILE,
    });
  };
  const openDetails = (entry: WalletTransaction) => {
    track(events.WALLET_HISTORY_CLICKED, { history_type: entry.status });
    setSelected(entry);
    details.current?.open();
  };

  const hasHistory = history.rows.length > 0 || status.length > 0;
  const isUnused = !hasHistory && !history.failed && !invoices.length && countsAsZero(available);
  const head = (
    <View style={styles.head}>
      <BalanceCard
        onRefresh={isUnused ? undefined : refresh}
        onAddMoney={openAddMoney}
        onBlocked={() => holds.current?.open()}
      />
      {invoices.length ? (
        <Menu
          style={styles.invoices}
          rows={[
            {
              id: 'invoices',
              icon: ICONOGRAPHY.DOC,
              title: strings('SADADInvoice.viewSadadInvoices'),
              badge: pendingCount || null,
              onPress: openInvoices,
            },
          ]}
        />
      ) : null}
      {hasHistory ? <HistoryHeading count={status.length} onFilter={() => filters.current?.open()} /> : null}
    </View>
  );
  return (
    <>
      <ListPage
        testID="walletHistory"
        pages={{ ...history, restart: reload }}
        head={head}
        draw={(entry, index) => (
          <WalletHistoryItem
            entry={entry}
            isLast={index === history.rows.length - 1}
            onPress={() => openDetails(entry)}
          />
        )}
        keyOf={(entry, index) => `${entry.id} ${index}`}
        rowHeight={88}
        gap={0}
        loading={<HistorySkeleton />}
        empty={
          <OutcomePage
            frame="block"
            tone="empty"
            picture={files.entries}
            title={strings(status.length ? 'EWallet.noMatches' : 'EWallet.noHistory')}
            lines={status.length ? [] : [strings('EWallet.noHistoryText')]}
          />
        }
      />
      <AddMoneySheet ref={addMoney} walletBalance={available} fromEWalletPage />
      <FiltersPopup
        ref={filters}
        applied={status}
        onApply={chosen => {
          filters.current?.close();
          setStatus(chosen);
        }}
      />
      <BlockedDetailsPopup ref={holds} />
      <TransactionDetailsPopup
        ref={details}
        movement={selected}
        auctionId={selected && auctionIdOf(selected)}
        walletProfile
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16 },
  invoices: { marginHorizontal: 16 },
});
