/*
 * Draws one listing's price as a bubble with a pointer and a dot below it. The props are first
 * reduced to one mark, one colour, a rent suffix and a converted price; `words` then turns these
 * into text, leaving out what is empty. The strip, the bubble, the badge and the dot are stacked
 * in one centred column, and the reading direction decides where the currency stands. It keeps no
 * state, so the look follows from the props alone.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ContactedSvg, HeartSvg, SeenSvg } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Callout } from '#/components/map/Callout';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { getTextForSoldRent } from '#/domain/listing/statuses';
import { isRTL } from '#/platform/direction';
import { priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { rentSuffix } from '../widgets/markers/pinLook';

type Props = {
  price?: number;
  currencyType?: string;
  propertyFor?: string;
  isVerified?: boolean;
  isCompound?: boolean;
  /** A white border in place of the accent. */
  isNormal?: boolean;
  /**
   * The three marks exclude each other in the bubble: contacted wins over favourite, and favourite
   * over seen.
   */
  isContacted?: boolean;
  isFav?: boolean;
  isSeen?: boolean;
  isSoldOrRented?: boolean;
  /**
   * A truthy id puts an accent border on the sold strip. The id isn't compared with anything here,
   * and without `isSoldOrRented` it changes nothing.
   */
  selected?: { id?: Id };
  bubbleStyle?: StyleProp<ViewStyle>;
  priceStyle?: StyleProp<TextStyle>;
  currencyStyle?: StyleProp<TextStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
};

/** The detailed price bubble: currency, the user's own mark, a verified badge and a sold strip. */
export function CustomMarker(props: Props) {
  const { propertyFor, isVerified, isCompound, currencyType } = props;
  const mark = props.isContacted ? ContactedSvg : props.isFav ? HeartSvg : props.isSeen ? SeenSvg : undefined;
  // Shared by the words in the bubble and the dot under it, so both change together when a listing
  // is verified.
  const color = isVerified ? tone.accent : tone.quiet;
  const suffix = propertyFor === consts.PROPERTY_RENT ? rentSuffix() : '';
  const price = priceConverter(props.price);
  // Joins the truthy parts with spaces and gives null when none is left, so that an absent
  // currency adds no empty text to the row and no extra gap. The caller's style comes last and can
  // therefore override the colour.
  const words = (style: StyleProp<TextStyle>, ...parts: unknown[]) => {
    const text = parts.filter(Boolean).join(' ');
    return text ? <Text style={[styles.text, { color }, style]}>{text}</Text> : null;
  };
  // Left to right, a rental reads currency, then price with suffix; right to left it reads price,
  // then currency with suffix. A compound's "from" comes first in both. The suffix is handed over
  // in just one of the two places, so it can't appear twice.
  return (
    <View style={styles.marker}>
      {props.isSoldOrRented ? (
        <View style={[styles.strip, props.selected?.id ? styles.selectedStrip : undefined]}>
          <Text style={styles.tag}>{getTextForSoldRent(propertyFor)}</Text>
        </View>
      ) : null}
      <Callout
        border={props.isNormal ? tone.white : tone.accent}
        borderWidth={2}
        style={[styles.bubble, isVerified && styles.aboveBadge, props.bubbleStyle]}
        pointerStyle={[isVerified && styles.solidPointer, props.arrowStyle]}
      >
        <View style={styles.row}>
          <Picture source={mark} size={12} />
          {words(props.currencyStyle, isCompound && strings('compound.from'), !isRTL() && currencyType)}
          {words(props.priceStyle, price, !isRTL() && suffix)}
          {isRTL() ? words(props.currencyStyle, currencyType, suffix) : null}
          {isCompound ? <Glyph name={ICONOGRAPHY.COMPOUND} size={16} /> : null}
        </View>
      </Callout>
      {isVerified ? (
        <View style={[styles.badge, { width: mark && !isRTL() ? 56 : 53 }]}>
          <Text style={styles.tag}>{strings('detailCarousal.verified')}</Text>
        </View>
      ) : null}
      <View style={[styles.dot, { backgroundColor: color }]} />
    </View>
  );
}

/**
 * The badge is taken out of the column and laid over the foot of the bubble, 16 points above the
 * marker's bottom edge. `aboveBadge` adds the bottom padding that keeps the price clear of it, so
 * their sizes must change together.
 */
const styles = StyleSheet.create({
  marker: { alignItems: 'center' },
  strip: {
    paddingHorizontal: 8,
    borderTopStartRadius: 4,
    borderTopEndRadius: 4,
    backgroundColor: tone.quiet,
  },
  selectedStrip: { borderWidth: 2, borderBottomWidth: 0, borderColor: tone.accent },
  tag: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeExtraSmall(), color: tone.white },
  bubble: { borderRadius: 4 },
  aboveBadge: { paddingBottom: 11 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
  badge: {
    position: 'absolute',
    bottom: 16,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: tone.accent,
  },
  solidPointer: { borderColor: tone.accent, backgroundColor: tone.accent },
  dot: { width: 11, height: 11, borderRadius: 6, borderWidth: 1.5, borderColor: tone.white },
});
