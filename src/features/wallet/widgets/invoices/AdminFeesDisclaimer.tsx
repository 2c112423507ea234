import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { INVOICE_SERVICE_CHARGE } from '#/domain/money/invoices';
import { withCurrency } from '#/domain/money/money';
import { strings } from '#/services/texts';

export const AdminFeesDisclaimer = () => (
  <View style={styles.row}>
    <Text style={styles.text}>{strings('SADADInvoice.includesAdminFee')}</Text>
    <Bubble
      anchor={<Glyph name={ICONOGRAPHY.INFORMATION_FILLED} size={14} color={tone.quiet} />}
      text={strings('SADADInvoice.adminFeesTooltip', { amount: withCurrency(INVOICE_SERVICE_CHARGE) })}
      width={258}
      anchorStyle={styles.anchor}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  text: { ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.quiet },
  anchor: { alignSelf: 'center', flexShrink: 0 },
});
