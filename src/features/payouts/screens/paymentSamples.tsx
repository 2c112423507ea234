/*
 * Renders a success and a failure page through OutcomePage, both with the same fixed transaction
 * line. The success page adds a receipt whose IBAN is its only value from the route, masked before
 * it is shown. Its button navigates to the failure route, while the failure page's button and
 * close handler both go back.
 */
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Receipt } from '#/components/words/Receipt';
import { MaskCharacter } from '#/domain/money/iban';
import { leftToRight } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';

// Two result pages with sample content: no payment leads to them.
const SAMPLE = { transaction: '149538292359', amount: '2,000 SAR' };
/**
 * A function rather than a constant, so the label is looked up at each render and not once when
 * the module loads.
 */
const transactionLine = () => `${strings('EWallet.transactionNumber')}: ${SAMPLE.transaction}`;

export function EWalletSuccess({ route }: ScreenProps<'SUCCESS_EWALLET_PAYMENT_PAGE_ROUTE'>) {
  const navigation = useAppNavigation();
  // Without params or an IBANNO the text to mask is empty, so MaskCharacter still gets a string.
  const iban = MaskCharacter(route?.params?.IBANNO ?? '', '*', 2);
  const rows = [
    { label: strings('EWallet.amount'), value: SAMPLE.amount },
    { label: strings('EWallet.iBANNumber'), value: leftToRight(iban) },
  ];
  return (
    <OutcomePage
      tone="success"
      title={strings('EWallet.paymentSuccess')}
      lines={[transactionLine(), <Receipt key="receipt" rows={rows} />]}
      buttons={[
        {
          text: strings('EWallet.done'),
          onPress: () => navigation.navigate(routes.FAILED_EWALLET_PAYMENT_PAGE_ROUTE),
        },
      ]}
      onClose={navigation.goBack}
    />
  );
}

export function EWalletFailed() {
  const { goBack } = useAppNavigation();
  return (
    <OutcomePage
      tone="failure"
      title={strings('EWallet.paymentFailed')}
      lines={[transactionLine()]}
      buttons={[{ text: strings('EWallet.tryAgain'), onPress: goBack }]}
      onClose={goBack}
    />
  );
}
