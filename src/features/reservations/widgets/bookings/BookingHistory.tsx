import { StyleSheet, View } from 'react-native';
import { Bubble } from '#/components/notices/Bubble';
import { PageBody } from '#/components/pages/Page';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import type { Id } from '#/domain/listing/listingRecord';
import { amountText, dateLine } from '#/domain/money/money';
import { getPopupHistoryAmountStatus, type WalletTransaction } from '#/domain/money/movements';
import { inRiyals } from '#/domain/money/payment';
import type { BookingTransactionDetail } from '#/domain/reservation/booking';
import type { ReservedKind } from '#/domain/reservation/reservation';
import { HelpLine } from '#/features/wallet/widgets/details/HelpLine';
import { MovementSummary } from '#/features/wallet/widgets/details/Summary';
import { isRTL } from '#/platform/direction';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { makeCall } from '#/services/phone';
import { strings, type TextKey } from '#/services/texts';
import { KINDS } from '../../kinds';
import { useEnquiriesNumber } from '../../useEnquiriesNumber';

/** In Arabic these statuses stand before the amount. */
const VERBS = new Map<string | undefined, TextKey>([
  [consts.DEBITED, 'masterplanWallet.debited1'],
  [consts.REVERSED, 'masterplanWallet.refunded1'],
  [consts.BLOCKED, 'masterplanWallet.blocked1'],
  [consts.ON_HOLD, 'masterplanWallet.blocked1'],
]);

function amountLine({ status, amount }: WalletTransaction) {
  const verb = isRTL() && VERBS.get(status);
  return verb
    ? `${strings(verb)} ${amountText(amount)} ${strings('masterplanWallet.debited2')}`
    : `${amountText(amount)} ${strings('app.currency')} ${getPopupHistoryAmountStatus(status, true) ?? ''}`;
}

type BookingHistoryProps = {
  kind: ReservedKind;
  requestId: Id;
  detail: BookingTransactionDetail;
  onReference: () => void;
};

export function BookingHistory({ kind, requestId, detail, onReference }: BookingHistoryProps) {
  const { transactions = [], basicDetails, cardDetail = {} } = detail;
  const phone = useEnquiriesNumber();
  return (
    <PageBody style={styles.body}>
      <MovementSummary list={transactions.slice(0, 1)} isPlain isReservation write={inRiyals} />
      <View style={styles.section}>
        <Text style={styles.strong}>{strings('EWallet.transactionHistory')}</Text>
        <Text style={styles.quiet}>
          {`${strings('EWallet.requestId')}: ${requestId}  |  `}
          <TextLink onPress={onReference}>
            {`${strings(KINDS[kind].reference)}: ${leftToRight(basicDetails?.plotReference)}`}
          </TextLink>
        </Text>
        <View style={styles.box}>
          {transactions.map((entry, index) => (
            <View key={`${entry.id} ${entry.status}`}>
              {index ? <DashedLine /> : null}
              <View style={styles.lines}>
                <View style={styles.row}>
                  <Text style={styles.strong}>{amountLine(entry)}</Text>
                  {entry.status === consts.ON_HOLD ? (
                    <Bubble text={strings(KINDS[kind].onHold)} anchorStyle={{ alignSelf: 'center' }} />
                  ) : null}
                </View>
                <Text>{dateLine(entry.createdAt)}</Text>
                <Text
                  selectable
                  style={styles.quiet}
                >{`${strings('EWallet.transactionId')}: ${entry.id ?? ''}`}</Text>
              </View>
            </View>
          ))}
        </View>
      </View>
      {cardDetail.last_four_digits ? (
        <View style={styles.section}>
          <Text style={styles.strong}>{strings('masterplanWallet.paymentDetails')}</Text>
          <View style={[styles.box, styles.lines]}>
            <View style={styles.row}>
              <Text>{cardDetail.issuer_bank}</Text>
              <Picture source={cardDetail.cardTypeUrl} fallback="" fit="contain" style={styles.logo} />
            </View>
            <Text style={styles.quiet}>
              {`${strings('masterplanWallet.cardNo')} ${leftToRight(`XXXX XXXX XXXX ${cardDetail.last_four_digits}`)}`}
            </Text>
          </View>
        </View>
      ) : null}
      <HelpLine number={phone} onCall={() => makeCall(consts.COUNTRY_CODE + phone)} />
    </PageBody>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 4 },
  section: { gap: 8 },
  box: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: tone.edge,
  },
  lines: { gap: 4, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  strong: { ...fonts.fontFamilySemiBold(), flexShrink: 1 },
  quiet: { color: tone.quiet },
  logo: { width: 36, height: 24 },
});
