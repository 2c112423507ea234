import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { NewHeader } from '#/components/headers/NewHeader';
import { Page, PageBody } from '#/components/pages/Page';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { inRiyals, minutesAndSeconds } from '#/domain/money/payment';
import type { Body } from '#/features/listings/state/detail/actions';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { isRTL } from '#/platform/direction';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { type InsightCheckout, type InsightRouteParams, insightsOrder } from '../../state/purchase';
import { usePendingPayment } from '../../usePendingPayment';
import { NoPayment } from '../../widgets/faces';
import { looks } from '../../widgets/looks';

/** Waits for the gateway to confirm a payment. */
export function PendingPaymentLoader({ route }: ScreenProps<'PAYMENT_PENDING_VIEW'>) {
  const latest = useApp(state => state.initiateCheckoutReducer.checkoutIdData?.checkoutId);
  // After a restart only the order itself knows its checkout.
  const { held } = useUnsettled<{ checkout?: Body<InsightCheckout> }>(insightsOrder.kind);
  const [kept] = useState(() => held()?.checkout?.data?.checkoutId);
  const checkoutId = kept ?? latest;
  return checkoutId ? <Waiting checkoutId={checkoutId} purchase={route?.params ?? {}} /> : <NoPayment />;
}

function Waiting({ checkoutId, purchase }: { checkoutId: string; purchase: InsightRouteParams }) {
  const { amount, transactionId, secondsLeft } = usePendingPayment(checkoutId, purchase);
  return (
    <Page>
      <NewHeader handleBackNav title={strings('propertyInsights.payment')} />
      <PageBody isLast>
        <View style={styles.pending}>
          <Glyph name={ICONOGRAPHY.TOAST_WARNING} size={24} color={tone.gold} />
          <View style={styles.words}>
            <Text style={[looks.title, styles.gold]}>{strings('propertyInsights.pendingPayment')}</Text>
            {amount === undefined ? null : <Text style={looks.amount}>{inRiyals(amount)}</Text>}
            {transactionId === undefined ? null : (
              <Text style={looks.note}>{`${strings('propertyInsights.transactioId')} ${transactionId}`}</Text>
            )}
          </View>
        </View>
        <View style={styles.waiting}>
          <ActivityIndicator
            aria-label={strings('app.loading')}
            size="large"
            color={tone.accent}
            animating={secondsLeft > 0}
          />
          <Text style={[looks.title, styles.centred]}>
            {strings('propertyInsights.takingLongerThanExpected')}
          </Text>
          <DashedLine dashGap={0} dashColor={tone.line} />
          <Text style={[looks.title, styles.centred]}>
            {strings('propertyInsights.waitFor')}{' '}
            <Text style={styles.time}>{minutesAndSeconds(secondsLeft)}</Text>
            {isRTL() ? ` ${strings('propertyInsights.additionalText')}` : null}
          </Text>
          <Text style={[looks.note, styles.centred]}>{strings('propertyInsights.donotGoBack')}</Text>
        </View>
      </PageBody>
    </Page>
  );
}

const card = { borderWidth: 1, borderRadius: 16 };

const styles = StyleSheet.create({
  pending: {
    ...card,
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderColor: tone.goldLine,
    backgroundColor: tone.goldTint,
  },
  words: { flex: 1, gap: 4 },
  gold: { color: tone.gold },
  waiting: { ...card, alignItems: 'center', gap: 16, padding: 24, borderColor: tone.line },
  centred: { textAlign: 'center' },
  time: { ...fonts.fontFamilySemiBold(), color: tone.accent, fontVariant: ['tabular-nums'] },
});
