import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { SimpleCustomHeader } from '#/components/headers/SimpleCustomHeader';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Invoice } from '#/domain/money/invoices';
import { withCurrency } from '#/domain/money/money';
import { tagUxScreenName, trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { AdminFeesDisclaimer } from '../widgets/invoices/AdminFeesDisclaimer';
import { auctionContext } from '../widgets/invoices/auctionContext';
import { InvoiceFacts } from '../widgets/invoices/InvoiceFacts';
import { SadadLogo } from '../widgets/invoices/SadadLogo';

const INVOICE_GENERATED_SCREEN = 'Invoice Generated Screen';

/** One unpaid invoice, and how to pay it. */
export function RaduzInvoiceGenerated({ route }: ScreenProps<'RaduzInvoiceGenerated'>) {
  const params = route?.params ?? {};
  const { sadadCreateInvoiceData: invoice, fromWallet, showPending, navigateToConfirmPayment } = params;
  const navigation = useAppNavigation();
  const start = useEffectEvent(() => {
    // A reload in the browser loses the invoice; the list still has it.
    if (invoice) tagUxScreenName(INVOICE_GENERATED_SCREEN);
    else navigation.replace(routes.SADAD_INVOICES);
  });
  useEffect(() => start(), []);
  if (!invoice) return null;

  const context = { ...auctionContext(params), screenType: consts.PROFILE };
  const toWallet = () => {
    navigation.goBack();
    trackEventName(events.GOTO_EWALLET, context, {
      invoive_number: invoice.invoiceNo,
      invoice_generation_date: invoice.createdAt,
    });
  };
  const toNewInvoice = () => {
    navigation.goBack();
    navigateToConfirmPayment?.();
  };
  const toAuction = () => {
    // Otherwise the page of the top-up lies between.
    navigation.dispatch(StackActions.pop(navigateToConfirmPayment ? 1 : 2));
    trackEventName(events.BACK_TO_AUCTION, context);
  };

  return (
    <Page>
      <SimpleCustomHeader
        isPlain
        title={strings(
          showPending ? 'Raduz.previouslyGeneratedInvoice' : 'Raduz.sadadInvoiceGeneratedHeading',
        )}
        onClose={navigation.goBack}
      />
      <PageBody style={styles.ground}>
        <View style={[styles.block, styles.first]}>
          <Text style={styles.quiet}>{strings('Raduz.sadadInvoiceGeneratedSubHeading')}</Text>
          <InvoiceBox invoice={invoice} />
          <Text style={styles.quiet}>
            {strings('Raduz.noteText1')} <Text style={styles.strong}>{strings('Raduz.noteText2')}</Text>
          </Text>
        </View>
        <Steps invoice={invoice} />
        <View style={styles.block}>
          <Text role="heading" style={styles.heading}>
            {strings('Raduz.checkingYourEWalletBalance')}
          </Text>
          <Text style={styles.quiet}>{strings('Raduz.onceYouhaveCompletedText')}</Text>
        </View>
      </PageBody>
      <PageFoot style={styles.foot}>
        {fromWallet ? (
          <Press look="filled" text={strings('EWallet.goToEWallet')} onPress={toWallet} style={styles.grow} />
        ) : (
          <>
            <Press
              look="outlined"
              text={strings('Raduz.generateNewInvoice')}
              onPress={toNewInvoice}
              style={styles.grow}
            />
            <Press
              look="filled"
              text={strings('EWallet.backToAuction')}
              onPress={toAuction}
              style={styles.grow}
            />
          </>
        )}
      </PageFoot>
    </Page>
  );
}

const InvoiceBox = ({ invoice }: { invoice: Invoice }) => (
  <View style={styles.box}>
    <View style={styles.band}>
      <SadadLogo inRow />
    </View>
    {invoice.amount === undefined ? null : (
      <View style={styles.due}>
        <Text style={styles.quiet}>{strings('Raduz.paymentAmountTitle')}</Text>
        <Text style={styles.amount}>{withCurrency(invoice.amount)}</Text>
        <AdminFeesDisclaimer />
      </View>
    )}
    <View style={styles.facts}>
      <InvoiceFacts as="page" invoice={invoice} />
    </View>
  </View>
);

function Steps({ invoice: { billerCode = '', invoiceNo = '' } }: { invoice: Invoice }) {
  const steps = [
    strings('Raduz.whatsNextOption1'),
    strings('Raduz.whatsNextOption2'),
    `${strings('Raduz.whatsNextOption3')} ${billerCode}.`,
    `${strings('Raduz.whatsNextOption4')} ${invoiceNo}.`,
    strings('Raduz.whatsNextOption5'),
  ];
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.heading}>
        {strings('Raduz.whatsNext')}
      </Text>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <View style={styles.disc}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
          <Text style={styles.stepText}>{step}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { gap: 8, padding: 0, backgroundColor: tone.page },
  block: { gap: 10, padding: 16, backgroundColor: tone.white },
  first: { paddingTop: 0 },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  quiet: { color: tone.quiet },
  strong: { ...fonts.fontFamilySemiBold(), color: tone.ink },
  box: {
    marginVertical: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 16,
    borderColor: tone.edge,
    overflow: 'hidden',
  },
  band: { paddingVertical: 10, backgroundColor: tone.page },
  due: { alignItems: 'center', gap: 2, paddingTop: 16, paddingBottom: 8 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge() },
  facts: { paddingHorizontal: 16 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accentTint,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular(), color: tone.accent },
  stepText: { flex: 1, color: tone.slate },
  foot: { flexDirection: 'row', flexWrap: 'wrap' },
  grow: { flexGrow: 1, flexShrink: 1 },
});
