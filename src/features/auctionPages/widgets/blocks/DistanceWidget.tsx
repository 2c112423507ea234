import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { LandSide } from '#/domain/auction/records';
import { strings, type TextKey } from '#/services/texts';

const SIDES: Record<string, { icon: string; title: TextKey } | undefined> = {
  north: { icon: ICONOGRAPHY.STREET_NORTH, title: 'zaruva.north' },
  south: { icon: ICONOGRAPHY.STREET_SOUTH, title: 'zaruva.south' },
  east: { icon: ICONOGRAPHY.STREET_EAST, title: 'zaruva.east' },
  west: { icon: ICONOGRAPHY.STREET_WEST, title: 'zaruva.west' },
};

const Line = ({ label, value }: { label?: string; value?: string }) =>
  value ? (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  ) : null;

type DistanceProps = { title: string; lengthAndBorderData?: readonly LandSide[] };

/** How long each side of the land is, and what it borders on. */
export function DistanceWidget({ title, lengthAndBorderData = [] }: DistanceProps) {
  const sides = lengthAndBorderData.filter(({ lengthValue, borderValue }) => lengthValue || borderValue);
  if (!sides.length) return null;
  return (
    <DetailSection testID="landSides" title={title} style={styles.sides}>
      {sides.map(({ key = '', lengthLabel, lengthValue, borderLabel, borderValue }) => (
        <View key={key} style={styles.side}>
          <Glyph name={SIDES[key]?.icon ?? ICONOGRAPHY.STREET_NORTH} size={20} color={tone.quiet} />
          <View style={styles.words}>
            {SIDES[key] ? <Text style={styles.title}>{strings(SIDES[key].title)}</Text> : null}
            <Line label={lengthLabel} value={lengthValue} />
            <Line label={borderLabel} value={borderValue} />
          </View>
        </View>
      ))}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  sides: { gap: 16 },
  side: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
  title: fonts.fontFamilySemiBold(),
  line: { flexDirection: 'row', gap: 12 },
  label: { ...fontSize.fontSizeSmallRegular(), minWidth: 80, color: tone.quiet },
  value: { ...fontSize.fontSizeSmallRegular(), flex: 1, color: tone.slate },
});
