/*
 * Shows the filters in force as a row of chips, each with a cross that takes it away. Every entry
 * passes through `neighbourhoodsIn`, which gives an empty text for any filter but the
 * neighbourhoods, and an entry with an empty text draws no chip. No state is held here: the cross
 * only calls the caller, and the chip goes when a changed selection comes back as a prop. One flag
 * adds both the heading above the row and the divider below it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Divider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';
import { type FilterEntry, type Options, optionLabel, type Selection } from '#/domain/search/filters';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type FilterByProps = { onClearFilterPress?: () => void; isImageRequired?: boolean };

/** The heading of the chosen filters, with a touch that clears them. */
const FilterBy = ({ onClearFilterPress, isImageRequired = false }: FilterByProps) => (
  <View style={styles.heading}>
    <View style={styles.by}>
      <Text style={styles.small}>{strings('filter.filteredBy')}</Text>
      {isImageRequired ? <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} /> : null}
    </View>
    <Touch onPress={() => onClearFilterPress?.()}>
      <Text style={[styles.small, styles.clear]}>{strings('filter.clearFilters')}</Text>
    </Touch>
  </View>
);

/** The chosen neighbourhoods in one text; a name that another one holds is not told again. */
function neighbourhoodsIn({ name, data }: FilterEntry) {
  // The empty text is what tells `FilterSelection` to draw no chip.
  if (name !== consts.NEIGHBORHOODS) return '';
  const names = data.filter(({ selected }) => selected).map(option => optionLabel(option, name));
  // One chosen option without a label empties the whole text, so no chip shows a partial list.
  // With nothing chosen `every` holds, and the fold below returns its initial empty text.
  if (!names.every(Boolean)) return '';
  // Each name is compared with the text gathered before it: Al Malqa, Malqa and Olaya give "Al
  // Malqa, Olaya", since Malqa is already held. Dropping the empty parts keeps a separator from
  // standing before the first name.
  return names.reduce<string>(
    (text, next = '') =>
      text.includes(next) ? text : [text, next].filter(Boolean).join(isRTL() ? '، ' : ', '),
    '',
  );
}

export type FilterSelectionProps = FilterByProps & {
  /**
   * Left out, it counts as empty: the row is still there, without chips.
   */
  filterSelectionData?: Selection;
  /** Under a heading of its own. */
  isfilterByRequired?: boolean;
  /** Called with all options of the filter whose chip is taken away. */
  onIndividualFilterPress?: (data: Options, name: string) => void;
  /**
   * Space above the scrolling row alone; the heading does not move with it.
   */
  chipBarTopPosition?: number;
};

/** The filters in force that can be taken away one by one. */
export function FilterSelection({
  filterSelectionData = [],
  isfilterByRequired = false,
  onClearFilterPress,
  onIndividualFilterPress,
  chipBarTopPosition = 0,
}: FilterSelectionProps) {
  return (
    <View>
      {isfilterByRequired ? <FilterBy onClearFilterPress={onClearFilterPress} /> : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        testID={testIds.filterFlatList}
        style={{ marginTop: chipBarTopPosition }}
        contentContainerStyle={styles.chips}
      >
        {filterSelectionData.map(entry => {
          const text = neighbourhoodsIn(entry);
          // The filter's name is the key, so a selection must not hold two neighbourhood entries.
          // The cross hands over `entry.data` whole, with the options that are not chosen, so the
          // caller can build the next marks from it.
          return text ? (
            <View key={entry.name} testID={testIds.singleFilterView} style={styles.chip}>
              <Text style={styles.text}>{text}</Text>
              <Touch
                aria-label={`${strings('filter.clearFilters')}: ${text}`}
                onPress={() => onIndividualFilterPress?.(entry.data, entry.name)}
              >
                <Glyph name={ICONOGRAPHY.CLOSE} size={9} color={tone.accent} />
              </Touch>
            </View>
          ) : null;
        })}
      </ScrollView>
      {isfilterByRequired ? <Divider style={styles.end} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  by: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  small: {
    ...fonts.fontFamilyBold(),
    ...fontSize.fontSizeSmall(),
    textTransform: 'uppercase',
    color: tone.quiet,
  },
  clear: { color: tone.accent },
  chips: { gap: 12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.accent,
  },
  text: { ...fonts.fontFamilyMedium(), color: tone.accent },
  end: { marginTop: 8 },
});
