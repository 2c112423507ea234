import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { NumberField } from '#/components/fields/numberFields';
import { hideBanner, showBanner } from '#/components/notices/Banner';
import { isRefusal, isSignOut } from '#/components/notices/outcomes';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import {
  INVOICE_SERVICE_CHARGE,
  type Invoice,
  invoiceFor,
  type NewInvoice,
  topUpProblem,
} from '#/domain/money/invoices';
import { readAmount, withCurrency } from '#/domain/money/money';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useTyped } from '#/platform/typed';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import { fetchInvoiceList, resetSadadReducer, selectInvoices } from '../../state/invoices';
import { BalanceLine } from '../money/BalanceLine';
import { AdminFeesDisclaimer } from './AdminFeesDisclaimer';
import { type AuctionContext, auctionContext } from './auctionContext';
import { SadadLogo } from './SadadLogo';

type AddMoneySheetProps = {
  ref?: Ref<SheetHandle>;
  walletBalance?: number | string | null;
  /** The amount that the field starts with. The sheet cuts off its fraction, so round a missing amount up. */
  needToBeAddedAmount?: number;
  fromEWalletPage?: boolean;
  /** Receives the server's refusal once the sheet closes; by default a banner shows it. */
  inVoiceData?: (message: string) => void;
  auction?: AuctionContext;
};

function tell(title: string) {
  showBanner({ title, autoHide: true });
}

const ALL_INVOICES = fetchInvoiceList('all');

/**
 * Asks for the amount of a top-up, requests an invoice for it and opens the invoice, even if the user has
 * closed the sheet meanwhile. If the last response was lost, the sheet looks for that invoice before it
 * requests another one.
 */
export function AddMoneySheet({
  ref,
  walletBalance,
  needToBeAddedAmount = 0,
  fromEWalletPage = false,
  inVoiceData = tell,
  auction,
}: AddMoneySheetProps) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const sheet = useRef<SheetHandle>(null);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({
    open() {
      store.dispatch(resetSadadReducer());
      sheet.current?.open();
    },
    close,
  }));

  const context = auctionContext(auction ?? {});
  const { held, keep, settle } = useUnsettled<NewInvoice>('invoice', context.auction_id ?? '');
  const doubt = useRef(0);
  function tellUnconfirmed() {
    doubt.current = showBanner({
      title: strings('SADADInvoice.unconfirmed'),
      text: strings('SADADInvoice.unconfirmedText'),
      autoHide: 6000,
      hideOnPress: true,
    });
  }
  function take(invoice?: Invoice, isEarlier = false) {
    if (!invoice?.invoiceNo) return tellUnconfirmed();
    settle();
    close();
    navigation.navigate(routes.RADUZ_INVOICE_GENERATED, {
      ...context,
      sadadCreateInvoiceData: invoice,
      fromWallet: fromEWalletPage,
      showPending: isEarlier,
    });
  }
  const creation = useAnswer('SADAD_CREATE_INVOICE_REQUEST', {
    ok: ({ data }) => take(data),
    failed(message, _, status) {
      const isRefused = isRefusal(message, status);
      if (isRefused) settle();
      if (isSignOut(message)) return;
      if (!isRefused) return tellUnconfirmed();
      if (!message) return tell(strings('app.somethingWentWrong'));
      close();
      trackEventName(events.UNSUCCESS_INVOICE, context);
      inVoiceData(String(message));
    },
  });
  const issue = (wanted: NewInvoice) => {
    keep({ ...wanted, sentAt: Date.now() });
    creation.send({ data: { requestParam: wanted } });
    trackEventName(events.GENERATE_SADAD_INVOICE, context);
  };

  /** The invoice that the user wants. It waits here while the sheet looks for an earlier one. */
  const next = useRef<NewInvoice>(undefined);
  const search = useAnswer(ALL_INVOICES.type, {
    ok({ data }) {
      const lost = held();
      const invoice = lost && invoiceFor(lost, data?.invoices);
      if (!invoice) return next.current && issue(next.current);
      store.dispatch({
        type: 'SADAD_CREATE_INVOICE_SUCCESS',
        payload: { createListData: { data: invoice } },
      });
      take(invoice, true);
    },
    failed: message => isSignOut(message) || tellUnconfirmed(),
  });
  const busy = creation.busy || search.busy;
  const generate = (depositAmount: number) => {
    // One invoice each time the sheet opens: after a quick response, a second tap may hit the closing sheet.
    const { isFetchingInvoice, sadadCreateInvoiceData } = selectInvoices(store.getState());
    if (busy || isFetchingInvoice || sadadCreateInvoiceData?.invoiceNo) return;
    hideBanner(doubt.current);
    const taxedAmount = depositAmount + INVOICE_SERVICE_CHARGE;
    next.current = { depositAmount, auctionId: context.auction_id, taxedAmount };
    if (held()) search.send(ALL_INVOICES.payload);
    else issue(next.current);
  };

  const needed = Math.trunc(needToBeAddedAmount);
  return (
    <Sheet ref={sheet} title={strings('EWallet.rechargeYourEwallet')} closesOnDrag={false} hasGrip>
      <PageBody style={styles.body}>
        <View style={styles.row}>
          <BalanceLine label={strings('EWallet.currentBalance')} amount={walletBalance ?? 0} />
          <SadadLogo />
        </View>
        <Divider />
        <AmountForm key={needed} needed={needed} busy={busy} onSubmit={generate} />
      </PageBody>
    </Sheet>
  );
}

type AmountFormProps = { needed: number; busy: boolean; onSubmit: (amount: number) => void };

function AmountForm({ needed, busy, onSubmit }: AmountFormProps) {
  const [text, setText] = useTyped('amount', needed > 0 ? String(needed) : '');
  const [showsProblem, setShowsProblem] = useState(false);
  const amount = readAmount(text) ?? 0;
  const problem = topUpProblem(text);
  const submit = () => (problem ? setShowsProblem(true) : onSubmit(amount));
  const total = Math.max(Math.trunc(amount), 0) + INVOICE_SERVICE_CHARGE;
  return (
    <>
      <NumberField
        label={strings('EWallet.enterDesiredAmount')}
        placeholder={strings('EWallet.enterDepositAmount')}
        isMoney
        digits={8}
        end={strings('app.currency')}
        value={text}
        error={showsProblem && problem ? strings(problem) : ''}
        onChangeText={next => {
          setText(next);
          setShowsProblem(next !== '');
        }}
      />
      <View style={styles.row}>
        <AdminFeesDisclaimer />
        <Text style={styles.total}>{`${strings('auctionBid.total')} ${withCurrency(total)}`}</Text>
      </View>
      <Text style={styles.note}>{strings('EWallet.uponSuccessfulInvoice')}</Text>
      <Press
        look="filled"
        text={strings(busy ? 'EWallet.generatingSADADInvoice' : 'EWallet.generateSADADInvoice')}
        busy={busy}
        onPress={submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, paddingTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  note: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  total: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
});
