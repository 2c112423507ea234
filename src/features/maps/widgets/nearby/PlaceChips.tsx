/*
 * Renders place categories as a sideways scrolling row of checkbox chips. It holds no state: each
 * category brings its own isSelected, placeKinds supplies icon, title and colour, and a tap is
 * reported through onToggle. The caller must pass back updated categories for a chip to change.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { SideScroll } from '#/components/lists/SideScroll';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { type Category, placeKinds } from '../../placeKinds';

type PlaceChipsProps = {
  categories: readonly Category[];
  /**
   * Receives the category as it was rendered, so its `isSelected` is the value before the tap.
   */
  onToggle: (category: Category) => void;
  hasHeading?: boolean;
  /** As the bottom bar of a full-screen map. */
  isBar?: boolean;
};

/** A scrolling row of place categories, any number of which can be on. */
export function PlaceChips({ categories, onToggle, hasHeading, isBar }: PlaceChipsProps) {
  // Leaves out the heading and the bar's background too, so that no empty strip remains.
  if (!categories.length) return null;
  // Serves as both heading and accessible name of the group, so the row keeps its name when the
  // heading is hidden. As a bar, the row is padded by the device's bottom inset but at least 12:
  // an inset of 34 gives 34, and 0 gives 12.
  const label = strings('surrounding.interestPoints');
  return (
    <View style={isBar && [styles.bar, { paddingBottom: Math.max(device.insets.bottom, 12) }]}>
      {hasHeading ? <Text style={styles.heading}>{label}</Text> : null}
      <SideScroll role="group" label={label} contentStyle={styles.row}>
        {categories.map(category => {
          const { id, kind, isSelected } = category;
          // Each kind needs an entry in `placeKinds`, since destructuring a missing one would
          // throw. The title is a text key and is translated below.
          const { icon, title, color } = placeKinds[kind];
          return (
            <Touch
              key={id}
              role="checkbox"
              aria-checked={isSelected}
              isLarge
              onPress={() => onToggle(category)}
              style={[styles.chip, isSelected && styles.selected]}
            >
              <Glyph name={icon} size={20} color={isSelected ? color : tone.quiet} />
              <Text numberOfLines={1} style={[styles.title, isSelected && styles.selectedTitle]}>
                {strings(title)}
              </Text>
            </Touch>
          );
        })}
      </SideScroll>
    </View>
  );
}

/**
 * The `selected` styles follow the base ones in the style arrays, so they replace the border,
 * background and text colours and leave the chip's size alone.
 */
const styles = StyleSheet.create({
  bar: { paddingTop: 12, borderTopWidth: 1, borderColor: tone.line, backgroundColor: tone.white },
  heading: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeMedium(),
    marginHorizontal: 16,
    marginBottom: 8,
  },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  chip: {
    minWidth: 90,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingTop: 4,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  selected: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.slate },
  selectedTitle: { color: tone.accent },
});
