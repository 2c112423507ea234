/*
 * Draws two pressable choices of a place: a card for a city or the like, and a tile for a zone.
 * Both read their listing count through `wholeOf`, and that number decides whether `Shade` covers
 * them and helps decide whether they can be pressed. They differ on an unreadable count: the tile
 * treats it as empty, while the card leaves the shade off. Neither keeps state; presses and the
 * choice belong to the caller.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CenterZone, EastZone, NorthZone, SouthZone, WestZone } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { withThousands } from '#/services/figures';
import { same } from '#/services/formats';
import { isRTL } from '#/services/texts';

/** Lies over a place that has no listings. */
const Shade = () => <View aria-hidden style={styles.shade} />;
/**
 * 320 and "320" both give 320, while null, undefined and "" give NaN. NaN fails `> 0` as well as
 * `< 1`, so the way a comparison is written decides how an unknown count is treated.
 */
const wholeOf = (count?: Id | null) => Number.parseInt(String(count ?? ''), 10);

type LocationCardProps = {
  item: {
    name?: string;
    ar_name?: string;
    cityName?: string;
    property_count?: Id | null;
    icon?: string;
  };
  onPress: () => void;
  showArrow?: boolean;
  /** Only looks like a card, without a press. */
  isClicakble?: boolean;
  /** A place without listings can't be searched in. */
  isSearchPage?: boolean;
  countAfterText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  countStyle?: StyleProp<TextStyle>;
};

/** A city or another place, with how many listings it has. */
export function LocationCard({
  item,
  onPress,
  showArrow = true,
  isClicakble = true,
  isSearchPage = true,
  countAfterText = '',
  containerStyle,
  titleContainerStyle,
  titleStyle,
  countStyle,
}: LocationCardProps) {
  // The default replaces only undefined, so null is checked for apart where the count is drawn. A
  // count of 0 still shows.
  const { property_count = '', icon } = item;
  // On a search page 0 and NaN both disable the card, but the shade needs a real number below 1,
  // so an unknown count stays unshaded.
  const count = wholeOf(property_count);
  return (
    <Touch
      fade={isSearchPage ? 0.2 : 0.5}
      disabled={isSearchPage && !(count > 0)}
      onPress={isClicakble ? onPress : undefined}
      style={[styles.card, containerStyle]}
    >
      {icon ? <Picture source={{ uri: icon }} size={48} style={styles.picture} /> : null}
      <View style={[styles.texts, titleContainerStyle]}>
        <Text numberOfLines={1} style={[styles.name, titleStyle]}>
          {(isRTL() ? item.ar_name : item.name) || item.cityName}
        </Text>
        {property_count === '' || property_count === null ? null : (
          <Text
            style={[styles.count, countStyle]}
          >{`${withThousands(property_count)}${countAfterText}`}</Text>
        )}
      </View>
      {showArrow ? (
        <Picture source={ICONOGRAPHY.ARROW_RIGHT} mirror="rtl" size={12} tint={tone.quiet} />
      ) : null}
      {count < 1 ? <Shade /> : null}
    </Touch>
  );
}

/**
 * Indexed by zone id: 1 is east, 2 south, 3 centre, 4 west and 5 north. Slot 0 fills the gap
 * before them, and an id past the end falls back to `CenterZone` too.
 */
const ZONES = [CenterZone, EastZone, SouthZone, CenterZone, WestZone, NorthZone];

type ZoneTileProps = {
  zoneId: Id;
  title?: string;
  /** The count as it shows, and as it decides whether the zone can be chosen. */
  propCount?: string;
  count?: Id | null;
  onZoneClick: () => void;
  slectedZoneId?: Id | null;
  previousCityId?: Id | null;
  newSelectedCityId?: Id | null;
};

/** One of the five zones of a city. */
export function ZoneTile({
  zoneId,
  title = 'Title',
  propCount = '0 Properties',
  count = 0,
  onZoneClick,
  slectedZoneId,
  previousCityId,
  newSelectedCityId,
}: ZoneTileProps) {
  // The zone counts as chosen only while the city is unchanged. `String` lets 7 match "7", and two
  // missing city ids match as well, but null doesn't match undefined.
  const isChosen = same(slectedZoneId, zoneId) && String(previousCityId) === String(newSelectedCityId);
  // `count` decides here, not `propCount`; left out, it is 0 and the tile is disabled whatever its
  // text says.
  const isEmpty = !(wholeOf(count) > 0);
  return (
    <Touch
      disabled={isEmpty}
      aria-selected={isChosen}
      onPress={onZoneClick}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      <Picture source={ZONES[Number(zoneId)] ?? CenterZone} size={14} tint={tone.accentDeep} />
      <Text numberOfLines={1} style={styles.zone}>
        {title}
      </Text>
      <Text style={styles.count}>{propCount}</Text>
      {isEmpty ? <Shade /> : null}
    </Touch>
  );
}

/**
 * `chosen` trades padding for border, 11 + 2 against 12 + 1, so the content stays in place when a
 * tile is chosen.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 8 },
  picture: { borderRadius: 12, backgroundColor: tone.mist },
  texts: { flex: 1, gap: 2 },
  name: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.ink },
  count: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.white, 0.6), pointerEvents: 'none' },
  tile: {
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.line,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  chosen: { padding: 11, borderWidth: 2, borderColor: tone.accent },
  zone: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeRegular(), color: tone.ink },
});
