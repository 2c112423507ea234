import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import { Text } from '#/components/words/Text';
import { getFormatedPrice, type InsightPackage } from '#/domain/money/payment';
import { strings } from '#/services/texts';
import { ChoiceCard } from './ChoiceCard';
import { looks } from './looks';

type PlanCardProps = { plan: InsightPackage; isFirst: boolean; chosen: boolean; onPress: () => void };

export function PlanCard({ plan, isFirst, chosen, onPress }: PlanCardProps) {
  const { defaultQuantity, price, isDefault, discounts } = plan;
  const views = strings(isFirst ? 'propertyInsights.tenViews' : 'propertyInsights.Views');
  const value = discounts?.[0]?.value;
  return (
    <ChoiceCard chosen={chosen} onPress={onPress}>
      <View style={[looks.row, styles.wraps]}>
        <Text style={looks.heading}>{`${defaultQuantity ?? ''} ${views}`}</Text>
        {isDefault ? (
          <Badge look="gold" text={strings('propertyInsights.mostPopular')} style={styles.badge} />
        ) : null}
      </View>
      <Text style={looks.note}>{strings('propertyInsights.valuationandForeCast')}</Text>
      <View style={[looks.row, styles.wraps]}>
        <Text style={looks.amount}>
          {getFormatedPrice(price)} <Text style={looks.note}>{strings('detailCarousal.sar')}</Text>
        </Text>
        {value === undefined ? null : (
          <Badge
            look="green"
            text={strings('propertyInsights.saveDiscount', { value })}
            style={styles.badge}
          />
        )}
      </View>
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  wraps: { flexWrap: 'wrap' },
  badge: { alignSelf: 'center' },
});
