import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { OtherCharges } from '#/domain/listing/detailRecord';
import type { Id } from '#/domain/listing/listingRecord';
import { priceText } from '#/domain/money/money';
import { strings } from '#/services/texts';
import { BubbleRows } from './BubbleRows';

type Props = {
  otherCharges?: OtherCharges;
  currencyType?: string;
  /** Stands below the charges; the icon then has no label. */
  title?: string;
};

/** The security deposit, maintenance fee and brokerage of a listing, behind an info icon. */
export function OtherChargesToolTip({ otherCharges = {}, currencyType, title }: Props) {
  const amount = (value?: Id) => (value === undefined || value === '' ? '' : priceText(value, currencyType));
  const label = strings('propertyDetail.otherCharges');
  return (
    <Bubble
      label={label}
      width={260}
      anchor={
        <View style={styles.anchor}>
          <Glyph name={ICONOGRAPHY.INFORMATION} size={14} color={tone.quiet} />
          {title ? null : <Text style={styles.label}>{label}</Text>}
        </View>
      }
      text={
        <BubbleRows
          note={title}
          rows={[
            [strings('propertyDetail.security'), amount(otherCharges.securityDesposit)],
            [strings('propertyDetail.maintenance'), amount(otherCharges.maintenance)],
            [strings('propertyDetail.brokrage'), otherCharges.brokerage],
          ]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  anchor: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
