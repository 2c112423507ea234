import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Place } from '#/domain/places/places';
import { strings } from '#/services/texts';

type PillGroupProps<P> = {
  title: string;
  places: readonly P[];
  /** What a pill says; the place's short name unless told otherwise. */
  textOf?: (place: P) => string | undefined;
  onPress: (place: P) => void;
  style?: StyleProp<ViewStyle>;
};

/** Places to choose from, under a heading; nothing when there are none. */
export function PillGroup<P extends Partial<Place>>({
  title,
  places,
  textOf = ({ srpTitle, title }) => srpTitle || title,
  onPress,
  style,
}: PillGroupProps<P>) {
  const named = places.filter(textOf);
  if (!named.length) return null;
  return (
    <View style={[styles.group, style]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.row}>
        {named.map(place => (
          <Press
            key={place.districtId ?? place.cityId ?? place.title}
            look="plain"
            text={textOf(place)}
            onPress={() => onPress(place)}
            style={styles.pill}
            textStyle={styles.text}
          />
        ))}
      </View>
    </View>
  );
}

type ChosenPlacesProps<P> = {
  places: readonly P[];
  onRemove: (place: P) => void;
  style?: StyleProp<ViewStyle>;
};

/** The places chosen so far; the cross takes one back. */
export const ChosenPlaces = <P extends Partial<Place>>({ places, onRemove, style }: ChosenPlacesProps<P>) =>
  places.length ? (
    <View style={[styles.row, style]}>
      {places.map(place => (
        <View key={place.districtId ?? place.title} style={[styles.pill, styles.chosen]}>
          <Text numberOfLines={1} style={[styles.text, styles.chosenText]}>
            {place.title}
          </Text>
          <Touch
            aria-label={strings('searchRevamp.removePlace', { place: place.title ?? '' })}
            onPress={() => onRemove(place)}
            style={styles.cross}
          >
            <Glyph name={ICONOGRAPHY.CLOSE} size={9} color={tone.accent} />
          </Touch>
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  group: { gap: 12 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    maxWidth: '100%',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: tone.edge,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1 },
  chosen: { paddingEnd: 0, borderColor: tone.accent, backgroundColor: tone.accentTint },
  chosenText: { color: tone.accent },
  cross: { alignItems: 'center', justifyContent: 'center', width: 34, height: 34 },
});
