import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { ListingView } from '#/domain/listing/listing';
import { PriceLines } from '../widgets/PriceLines';
import { classicPrice } from './classicFacts';

/** The classic card's price: of a sale or a project, or the rents by frequency. */
export function PriceLayout({ view, isnearBy }: { view: ListingView; isnearBy?: boolean }) {
  const { sale, rent, hasBlankLine } = classicPrice(view, isnearBy);
  if (!sale) return rent.length ? <PriceLines prices={rent} most={2} hasBlankLine={hasBlankLine} /> : null;
  return (
    <View style={styles.row}>
      <Text style={styles.unit}>{sale.currency}</Text>
      <Text style={styles.amount}>{sale.amount}</Text>
      {sale.period ? <Text style={styles.unit}>{sale.period}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
  amount: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraLarge(), color: tone.ink },
  unit: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
