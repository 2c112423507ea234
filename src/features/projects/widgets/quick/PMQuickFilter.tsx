import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SideScroll } from '#/components/lists/SideScroll';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { FilterBottomSheet } from './FilterBottomSheet';
import { type Pill, usePlanPills, useProjectPills } from './pills';

/** The row of filter pills for projects or for master plans, and the sheet that they open. */
export function PMQuickFilter({ isPlans }: { isPlans: boolean }) {
  const projectPills = useProjectPills();
  const planPills = usePlanPills();
  return (
    <>
      <SideScroll
        role="group"
        label={strings('search.filters')}
        style={styles.band}
        contentStyle={styles.row}
      >
        {(isPlans ? planPills : projectPills).map(pill => (
          <FilterPill key={pill.id} {...pill} />
        ))}
      </SideScroll>
      <FilterBottomSheet />
    </>
  );
}

function FilterPill({ label, isMarked, count, onPress }: Pill) {
  const color = isMarked ? tone.accent : tone.ink;
  return (
    <Touch
      aria-label={count ? `${label} ${count}` : label}
      onPress={onPress}
      style={[styles.pill, isMarked && styles.marked]}
    >
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
      {count ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      ) : (
        <Glyph name={count === 0 ? ICONOGRAPHY.FILTER : ICONOGRAPHY.ARROWDOWN} size={14} color={color} />
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  band: { borderTopWidth: 1, borderColor: tone.line },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  marked: { borderColor: tone.accent },
  label: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular() },
  badge: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: tone.accent,
  },
  count: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraSmall(),
    lineHeight: 16,
    color: tone.white,
  },
});
