import { files } from '#/components/assets/files';
import { again } from '#/components/buttons/again';
import { Loader } from '#/components/notices/Loader';
import { Notice } from '#/components/notices/Notice';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { tone } from '#/components/theme/colors';
import type { PaymentStep } from '#/domain/money/cardPayment';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { endPayment } from '../exits';

/** Covers the page while a checkout or a status request runs. */
export const PaymentLoader = ({ step }: { step: PaymentStep }) =>
  step === 'status' ? (
    <Loader
      isLoading
      loadingText={strings('propertyInsights.verifyingDetails')}
      loadingSubText={strings('propertyInsights.closeBrowser')}
      containerStyle={{ backgroundColor: tone.white }}
    />
  ) : (
    <Loader isLoading={step === 'checkout'} loadingText={strings('propertyInsights.pleaseWait')} />
  );

/** A failed request, in the place of what it should have brought. */
export const PaymentFailure = ({ onRetry }: { onRetry: () => void }) => (
  <OutcomePage
    tone="problem"
    frame="block"
    title={strings('app.somethingWentWrong')}
    buttons={[again(onRetry)]}
  />
);

/** The card may have been charged, and nobody knows. */
export const UnconfirmedNotice = () => (
  <Notice
    isUrgent
    look="warning"
    title={strings('payment.unconfirmed')}
    text={strings('payment.unconfirmedText')}
  />
);

/** Stands in for a payment screen that was opened without its payment, as after a reload. */
export function NoPayment() {
  const navigation = useAppNavigation();
  const leave = () => endPayment(navigation);
  return (
    <OutcomePage
      tone="empty"
      picture={files.waiting}
      title={strings('payment.noneInProgress')}
      lines={[strings('payment.noneInProgressText')]}
      buttons={[{ text: strings('app.back'), onPress: leave }]}
    />
  );
}
