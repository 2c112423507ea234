import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { SubscriptionPackage } from '#/domain/requirement/records';
import { strings } from '#/services/texts';

/** What the free and the premium plan give, side by side. */
export const PlanTable = ({ benefits }: { benefits: NonNullable<SubscriptionPackage['benefits']> }) => (
  <View style={styles.table}>
    <View style={styles.row}>
      <View style={styles.title} />
      <Cell value={strings('lite.postRequirement.freePlan')} />
      <Cell isPremium value={strings('lite.postRequirement.premiumPlan')} />
    </View>
    {benefits.map(({ title, free, premium }, index) => (
      <View key={title ?? index} style={[styles.row, styles.ruled]}>
        <Text style={styles.title}>{title}</Text>
        <Cell value={free} />
        <Cell isPremium value={premium} />
      </View>
    ))}
  </View>
);

const Cell = ({ value, isPremium }: { value?: string | boolean; isPremium?: boolean }) => (
  <View style={[styles.cell, isPremium && styles.premium]}>
    {typeof value === 'string' ? (
      <Text style={[styles.value, isPremium && styles.strong]}>{value}</Text>
    ) : (
      <View
        accessible
        role="img"
        aria-label={strings(value ? 'lite.postRequirement.included' : 'lite.postRequirement.notIncluded')}
      >
        <Glyph
          name={value ? ICONOGRAPHY.CHECK : ICONOGRAPHY.CLOSE}
          size={value ? 16 : 10}
          color={value ? tone.green : tone.faint}
        />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  row: { flexDirection: 'row', minHeight: 44 },
  ruled: { borderTopWidth: 1, borderColor: tone.line },
  title: { flex: 1, alignSelf: 'center', paddingVertical: 8, paddingStart: 12 },
  cell: { width: 76, alignItems: 'center', justifyContent: 'center', padding: 4 },
  premium: { backgroundColor: tone.accentTint },
  value: { textAlign: 'center', color: tone.quiet },
  strong: { ...fonts.fontFamilySemiBold(), color: tone.accent },
});
