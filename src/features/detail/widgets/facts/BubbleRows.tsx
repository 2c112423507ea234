import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

type BubbleRowsProps = { rows: [label: string, value?: string][]; note?: string };

/** Labels and values inside a tooltip; a row without a value is left out. */
export const BubbleRows = ({ rows, note }: BubbleRowsProps) => (
  <View style={styles.rows}>
    {rows.map(([label, value]) =>
      value ? (
        <View key={label} style={styles.row}>
          <Text style={[styles.text, styles.label]}>{label}</Text>
          <Text style={[styles.text, styles.value]}>{value}</Text>
        </View>
      ) : null,
    )}
    {note ? <Text style={styles.text}>{note}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  rows: { flex: 1, gap: 10 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  text: { ...fontSize.fontSizeSmallRegular(), color: tone.white },
  label: { flexShrink: 0 },
  value: { ...fonts.fontFamilySemiBold(), flexShrink: 1, textAlign: 'right' },
});
