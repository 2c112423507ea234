import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { Chips } from '#/components/choices/Chips';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { type Invoice, type InvoiceFilter, raduzNumFormatter, withTime } from '#/domain/money/invoices';
import { SignedInOnly } from '#/features/session/widgets/SignedInOnly';
import { useForeground } from '#/platform/life';
import { tagUxScreenName, trackEventName } from '#/services/analytics';
import { getDateTimeFormat } from '#/services/dates';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings, type TextKey } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchInvoiceList, INVOICE_PAGE_SIZE, selectInvoices } from '../state/invoices';
import { TransactionDetailsPopup } from '../widgets/details/TransactionDetailsPopup';
import { invoiceLook } from '../widgets/invoices/statuses';
import { MoneyRow } from '../widgets/money/MoneyRow';

const SADAD_INVOICES_SCREEN = 'Sadad Invoices screen';

/** The filters in display order, each with the text of its empty list. */
const EMPTY_TEXTS: Record<InvoiceFilter, TextKey> = {
  all: 'SADADInvoice.noInvoices',
  pending: 'SADADInvoice.noPendingInvoices',
  completed: 'SADADInvoice.noCompletedInvoices',
  expired: 'SADADInvoice.noExpiredInvoices',
  failed: 'SADADInvoice.noFailedInvoices',
};
const FILTERS = Object.keys(EMPTY_TEXTS) as InvoiceFilter[];

/** The user's invoices by status. It starts with the list that the wallet's page has loaded. */
export const SADADInvoices = () => (
  <Page>
    <NewHeader title={strings('SADADInvoice.SADADInvoicesHeading')} handleBackNav />
    <SignedInOnly reason="signInTo.invoices">
      <InvoiceList />
    </SignedInOnly>
  </Page>
);

function InvoiceList() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const list = useApp(selectInvoices);
  const held = list.sadadInvoiceListData;
  const [filter, setFilter] = useState<InvoiceFilter>('all');
  const [hasFiltered, setHasFiltered] = useState(false);
  const details = useRef<SheetHandle>(null);
  const [selected, setSelected] = useState<Invoice>();
  const choose = (id: InvoiceFilter) => {
    setFilter(id);
    setHasFiltered(true);
  };
  const show = (invoice: Invoice) => {
    setSelected(invoice);
    details.current?.open();
  };

  const count = held?.length ?? 0;
  const busy = list.isFetching || list.isPaginating;
  const ended = list.isPageFinished || count % INVOICE_PAGE_SIZE > 0;
  const paging = usePages({
    held: count,
    size: INVOICE_PAGE_SIZE,
    busy,
    ended,
    query: filter,
    isAnswered: held !== null && !hasFiltered,
    load: page => dispatch(fetchInvoiceList(filter, page)),
  });
  // They are paid in the bank's app.
  useForeground(paging.restart);
  const rows = (held ?? []).filter(({ statusSlug }) => filter === 'all' || statusSlug === filter);

  useOnFocus(() => tagUxScreenName(SADAD_INVOICES_SCREEN));
  const report = useEffectEvent((shown: readonly Invoice[] | null) =>
    trackEventName(events.SADAD_INVOICES, { tab_clicked: filter, count_of_invoices: shown?.length ?? 0 }),
  );
  useEffect(() => {
    report(held);
  }, [held]);

  return (
    <>
      <View>
        <Chips
          scrolls
          label={strings('SADADInvoice.SADADInvoicesHeading')}
          options={FILTERS.map(id => ({ id, text: strings(`Raduz.${id}`) }))}
          chosen={filter}
          onChoose={({ id }) => choose(id)}
          style={styles.chips}
        />
      </View>
      <ListPage
        key={filter}
        pages={{ ...paging, rows, busy, ended, failed: list.hasFailed || list.hasPageFailed }}
        keyOf={({ invoiceNo }, index) => invoiceNo ?? index}
        draw={(invoice, index) => (
          <SADADInvoicesItems
            invoice={invoice}
            isLast={index === rows.length - 1}
            onPress={() => show(invoice)}
          />
        )}
        rowHeight={68}
        gap={0}
        loading={
          <ActivityIndicator
            size="large"
            aria-label={strings('app.loading')}
            color={tone.accent}
            style={styles.face}
          />
        }
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.entries}
            title={strings(EMPTY_TEXTS[filter])}
            buttons={[
              filter === 'all'
                ? {
                    text: strings('EWallet.goToEWallet'),
                    onPress: () => navigation.navigate(routes.WALLET_DESIGN),
                  }
                : { text: strings('SADADInvoice.showAll'), onPress: () => choose('all') },
            ]}
          />
        }
      />
      <TransactionDetailsPopup ref={details} invoice={selected} />
    </>
  );
}

type RowProps = { invoice: Invoice; isLast: boolean; onPress: () => void };

function SADADInvoicesItems({ invoice, ...row }: RowProps) {
  const { glyph, hue, time, timeLabel } = invoiceLook(invoice.statusSlug);
  const date = time(invoice);
  const day = getDateTimeFormat(date);
  return (
    <MoneyRow
      {...row}
      glyph={glyph}
      hue={hue}
      title={invoice.invoiceNo}
      lines={[day && `${strings(timeLabel)} ${withTime(day, date)}`]}
      shortAmount={raduzNumFormatter(invoice.amount)}
    />
  );
}

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 16, paddingTop: 9, paddingBottom: 13 },
  face: { marginTop: 80 },
});
