import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { Bubble } from '#/components/notices/Bubble';
import { Notice } from '#/components/notices/Notice';
import { PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { amountText, priceText } from '#/domain/money/money';
import { selectAuction } from '#/features/auctions/state/open';
import { PaymentMethods } from '#/features/payments/widgets/PaymentMethods';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { CardDeposit } from '../useCardDeposit';

/** Chooses the card on which the deposit is held. */
export function BidPayment({ deposit }: { deposit: CardDeposit }) {
  const { methods, chosen, choose, problem, step, busy, isLoading, load, proceed } = deposit;
  const amount = useApp(state => selectAuction(state)?.bidDeposit ?? 0);
  const start = useEffectEvent(load);
  useEffect(() => start(), []);

  const isUnconfirmed = step === 'unconfirmed';
  return (
    <PageBody style={styles.body}>
      <View style={styles.row}>
        <Text style={styles.amount}>{priceText(amountText(amount))}</Text>
        <Text style={styles.quiet}>{strings('auctionRegistration.preAuthorize')}</Text>
        <Bubble text={strings('auctionNotification.tooltipMessage')} anchorStyle={styles.info} />
      </View>
      {problem ? <Notice look="problem" text={problem} /> : null}
      {step === 'status' ? <Notice text={strings('auctionRegistration.checking')} /> : null}
      {Array.isArray(methods) ? (
        <>
          <Text role="heading" style={styles.heading}>
            {strings('auctionRegistration.chooseCardType')}
          </Text>
          <PaymentMethods
            methods={methods}
            chosen={chosen}
            onChoose={({ entityName }) => choose(entityName)}
          />
        </>
      ) : isLoading || !methods ? (
        <ActivityIndicator size="large" color={tone.accent} style={styles.loader} />
      ) : (
        <Notice look="problem" text={strings('auctionRegistration.noCards')} action={again(load)} />
      )}
      <Press
        look="filled"
        text={strings(isUnconfirmed ? 'payment.checkAgain' : 'auctionRegistration.proceedPayment')}
        disabled={!(chosen || isUnconfirmed)}
        busy={busy}
        onPress={proceed}
      />
    </PageBody>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXLarge() },
  info: { alignSelf: 'center' },
  quiet: { color: tone.quiet },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  loader: { margin: 24 },
});
