/*
 * Draws a search bar from `locationInfo` in one of two layouts and reports presses through
 * callbacks, without state of its own. With `circularSearchViewEnable` city and zone are separate
 * press areas. Otherwise the text is one press area beside a filter button, and shows city and
 * zone side by side or as a single line. Both layouts share the names worked out first, by the
 * direction of the language.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { Touch } from '#/components/buttons/Touch';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { LocationInfo } from '#/domain/places/geography';
import { isRTL, strings } from '#/services/texts';

type SearchFieldProps = {
  locationInfo?: LocationInfo;
  /** Stands in place of a zone while none is chosen. */
  zoneHint?: string;
  onPress?: () => void;
  /** The filters below are open. */
  isFilterOpen?: boolean;
  /** The bar is being used: raised, and its icon rests. */
  isFocus?: boolean;
  onFilterPress?: () => void;
  rightIcon?: PictureSource;
  /** The text takes one line while the filters are closed. */
  listSwitchButton?: boolean;
  /** City and zone are pressed apart. */
  circularSearchViewEnable?: boolean;
  cityClick?: () => void;
  zoneClick?: () => void;
};

/** The chosen city and zone in one bar. */
export function SearchField({
  locationInfo = {},
  zoneHint = '',
  onPress,
  isFilterOpen,
  isFocus = false,
  onFilterPress,
  rightIcon = ICONOGRAPHY.FILTER,
  listSwitchButton,
  circularSearchViewEnable = false,
  cityClick,
  zoneClick,
}: SearchFieldProps) {
  const { hasZone } = locationInfo;
  // A name missing in the current language becomes empty; the other language's name doesn't step
  // in.
  const city = (isRTL() ? locationInfo.cityNameAr : locationInfo.cityName) ?? '';
  const chosenZone = (isRTL() ? locationInfo.zoneNameAr : locationInfo.zoneName) ?? '';
  // A chosen zone shows even if `hasZone` is unset, while the hint needs a city with zones. `||`
  // makes an empty name count as none chosen.
  const zone = chosenZone || (hasZone ? zoneHint : '');

  // This layout ignores `onPress`, `isFocus` and the filter props. With zones the city takes 38%
  // of the width and the zone the rest; without them the city half grows and no arrows show.
  if (circularSearchViewEnable)
    return (
      <View style={styles.bar}>
        <Touch onPress={cityClick} style={[styles.half, hasZone ? styles.city : styles.whole]}>
          <Text numberOfLines={1} style={styles.cityText}>
            {city}
          </Text>
          {hasZone ? <Down /> : null}
        </Touch>
        <Touch fade={1} onPress={zoneClick} style={[styles.half, hasZone && styles.whole]}>
          <Text numberOfLines={1} style={[styles.zoneText, !chosenZone && styles.hint]}>
            {zone}
          </Text>
          {hasZone ? <Down /> : null}
        </Touch>
      </View>
    );

  // Opening the filters brings back the separate texts even with `listSwitchButton`.
  const isOneLine = listSwitchButton && !isFilterOpen;
  // For the city Riyadh and the hint "Choose a zone": with no zone chosen the line is the hint,
  // the word for `app.in` and Riyadh; with a zone named North it is just North; for a city without
  // zones it is just Riyadh.
  const oneLine = hasZone && !chosenZone ? `${zoneHint} ${strings('app.in')} ${city}` : chosenZone || city;
  return (
    <View style={[styles.bar, isFocus && styles.raised]}>
      <Touch fade={0.7} onPress={onPress} style={[styles.half, styles.whole]}>
        <Picture
          source={isFilterOpen ? IMAGES.ARROW_DOWN_FILL : IMAGES.ARROW_RIGHT}
          mirror={isFilterOpen ? 'never' : 'rtl'}
          size={12}
          tint={tone.quiet}
        />
        <Text numberOfLines={1} style={styles.cityText}>
          {isOneLine ? oneLine : city}
        </Text>
        {!isOneLine && hasZone ? (
          <Picture source={IMAGES.ARROW_RIGHT} mirror="rtl" size={10} tint={tone.quiet} />
        ) : null}
        {isOneLine ? null : (
          <Text numberOfLines={1} style={[styles.zoneText, styles.capitals]}>
            {zone}
          </Text>
        )}
      </Touch>
      <View style={styles.line} />
      <Touch aria-label={strings('action.filter')} disabled={isFocus} onPress={() => onFilterPress?.()}>
        <Picture source={rightIcon} mirror="rtl" size={16} tint={isFocus ? tone.accent : tone.ink} />
      </Touch>
    </View>
  );
}

/**
 * Only a sign that the half opens something; the press belongs to the `Touch` around it.
 */
const Down = () => <Picture source={ICONOGRAPHY.ARROW_DOWN} size={10} tint={tone.quiet} />;

/**
 * `flexShrink` on the texts lets long names be cut to their one line instead of pushing the filter
 * button out of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 49,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  raised: { boxShadow: '0 4px 16px #161A3320' },
  half: { flexDirection: 'row', alignItems: 'center', gap: 8, height: '100%' },
  city: { width: '38%' },
  whole: { flex: 1 },
  cityText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.ink },
  zoneText: { ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.quiet },
  hint: { color: tone.accent },
  capitals: { textTransform: 'capitalize' },
  line: { width: 1, height: 20, backgroundColor: tone.edge },
});
