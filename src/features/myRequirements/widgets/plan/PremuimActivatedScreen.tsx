import { StyleSheet, View } from 'react-native';
import { PremiumCrown } from '#/components/assets/drawings';
import { LOTTIE } from '#/components/assets/motion';
import { Press } from '#/components/buttons/Press';
import { Dialog } from '#/components/sheets/Dialog';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { looks } from '../looks';
import { PremiumBenefits } from './PremiumBenefits';

type ActivatedProps = {
  source?: string;
  paymentAmount: string;
  totalBrokers: number;
  request_id?: Id;
  onClose: () => void;
};

/** Confirms the purchase of the premium plan. Any tap dismisses it. */
export function PremuimActivatedScreen({
  source,
  paymentAmount,
  totalBrokers,
  request_id,
  onClose,
}: ActivatedProps) {
  const dismiss = () => {
    trackEventName(events.MM_PREMIUM_GET_STARTED, {
      source,
      payment_Amount: paymentAmount,
      broker_count: totalBrokers,
      request_id,
    });
    onClose();
  };
  const title = strings('lite.postRequirement.premium_Access');
  return (
    <Dialog closesOnTap label={title} testID={testIds.SUCCESSPAY} onClose={dismiss} style={styles.card}>
      <View style={styles.head}>
        <LOTTIE.PAYMENT_SUCCESS width={96} loop={false} />
        <View style={looks.row}>
          <PremiumCrown width={22} height={22} />
          <Text role="heading" style={looks.heading}>
            {title}
          </Text>
        </View>
        <Text style={looks.title}>{strings('lite.postRequirement.activated')}</Text>
      </View>
      <PremiumBenefits />
      <Press
        look="outlined"
        testID={testIds.GETSTART}
        text={strings('lite.postRequirement.getstarted')}
        onPress={dismiss}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20 },
  head: { alignItems: 'center', gap: 4 },
});
