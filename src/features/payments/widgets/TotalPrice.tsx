import { StyleSheet, View } from 'react-native';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import { calculate, inRiyals } from '#/domain/money/payment';
import { strings } from '#/services/texts';
import { looks } from './looks';

type TotalPriceProps = { amount?: number /** In percent. */; vat?: number; textOne?: string };

/** What is bought and the total, tax included. */
export function TotalPrice({ amount = 100, vat = 0, textOne }: TotalPriceProps) {
  const total = inRiyals(calculate(amount, vat));
  return (
    <View testID="TOTALPAY" style={[looks.box, looks.list]}>
      <View style={looks.ends}>
        <View style={styles.words}>
          <Text style={looks.title}>{textOne ?? strings('payment.premium')}</Text>
          <Text style={looks.note}>{strings('lite.postRequirement.includingTax')}</Text>
        </View>
        <Text style={looks.title}>{total}</Text>
      </View>
      <DashedLine />
      <View style={looks.ends}>
        <Text style={looks.heading}>{strings('payment.total')}</Text>
        <Text style={looks.heading}>{total}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flex: 1 },
});
