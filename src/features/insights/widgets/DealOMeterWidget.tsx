/*
 * Draws a card that places a listing's asking price against a bar standing for its estimated price
 * range. Both bounds come from the record's valuation; without a usable pair nothing is rendered,
 * and without a positive price the bar appears with no marker. The valuation helpers turn price
 * and bounds into the marker's place and the bubble's shift, while the style sheet sets the bar's
 * ends from the same module's RANGE_END. The bounds and price then go on to the feedback strip at
 * the foot of the card.
 */
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { DetailRecord } from '#/domain/listing/detailRecord';
import {
  bubbleShift,
  markerOffset,
  priceConverterEnglishTillBillion,
  RANGE_END,
} from '#/domain/listing/valuation';
import { isRTL, strings } from '#/services/texts';
import { INSIGHT_CARD } from './card';
import { UserFeedbackWidget } from './UserFeedbackWidget';

type PriceRange = { lower: number; upper: number };

/** The estimated price range, if the record has both bounds. */
export function estimateOf({ priceValuation }: DetailRecord): PriceRange | undefined {
  // A missing bound becomes NaN, which fails both comparisons, so it needs no check of its own. A
  // null amount becomes 0 instead, which passes as a lower bound but not as an upper one.
  const lower = Number(priceValuation?.lower_bound?.amount);
  const upper = Number(priceValuation?.upper_bound?.amount);
  return lower >= 0 && upper > 0 ? { lower, upper } : undefined;
}

/** In Arabic a direction mark comes first: the Latin suffix would otherwise turn the text left to right. */
const inRiyals = (amount: number) =>
  `${isRTL() ? '\u200f' : ''}${priceConverterEnglishTillBillion(amount)} ${strings('postProperty.paymentScreen.sar')}`;

/** The deal meter: where the asking price lies in the estimated range. */
export function DealOMeterWidget({ record }: { record: DetailRecord }) {
  const range = estimateOf(record);
  if (!range) return null;
  // NaN when the record has no sale price: `price > 0` then leaves the marker out, and `price ||
  // undefined` keeps both NaN and 0 from the feedback widget.
  const price = Number(record.propertyInfo?.salePrice);
  return (
    <View style={INSIGHT_CARD}>
      <View testID="dealTrack" style={styles.track}>
        <View style={styles.line} />
        <View style={styles.range} />
        {price > 0 ? <Marker price={price} {...range} /> : null}
      </View>
      <View style={styles.bounds}>
        <Text style={styles.bound}>{inRiyals(range.lower)}</Text>
        <Text style={styles.bound}>{inRiyals(range.upper)}</Text>
      </View>
      <Text style={styles.caption}>{strings('propertyDetail.priceRangeIsSimilar')}</Text>
      <UserFeedbackWidget
        title={strings('userFeedback.feedbackText')}
        propertyId={record.id}
        propIdentityTypeId={record.propIdentityTypeId}
        propValPrice={price || undefined}
        lowerBoundPrice={range.lower}
        upperBoundPrice={range.upper}
      />
    </View>
  );
}

/**
 * Bubble and icon are separate absolute views with the same `start`, so shifting the bubble leaves
 * the pointer on the exact place.
 */
function Marker({ price, lower, upper }: PriceRange & { price: number }) {
  const text = `${strings('postProperty.form.price')}: ${inRiyals(price)}`;
  // The offset counts in percent of the track from its middle: -10 gives 40%. `as const` keeps the
  // percentage type that the style needs instead of a plain string.
  const start = `${50 + markerOffset(price, lower, upper)}%` as const;
  // Half the bubble's width is taken off to centre it on `start`; with no shift the margin is -75.
  const marginStart = bubbleShift(text, price, lower, upper) - BUBBLE / 2;
  return (
    <>
      <View style={[styles.bubble, { start, marginStart }]}>
        <Text numberOfLines={1} style={styles.price}>
          {text}
        </Text>
      </View>
      <View testID="dealMarker" style={[styles.marker, { start }]}>
        <View style={styles.pointer} />
        <Glyph name={ICONOGRAPHY.HOME_FILLED} size={HOME} color={tone.accent} />
      </View>
    </>
  );
}

/** The room in which the bubble is centred. */
const BUBBLE = 150;
const HOME = 24;
const POINTER = 7;
/**
 * The bubble's bottom is the sum of bar, icon and pointer, 6 + 24 + 7 = 37, so that it rests on
 * the pointer's upper edge. Change these sizes together with the marker's layout.
 */
const BAR = 6;

/**
 * The pointer has no content: its coloured top border between two clear side borders forms a
 * triangle 14 wide and 7 high. The bounds row must keep the track's horizontal margin of 12, or
 * the amounts leave the bar's ends. If RANGE_END were 30, the bar would run from 20% to 80%, and
 * each amount, 40% wide, would have its middle at 20% or 80%.
 */
const styles = StyleSheet.create({
  track: { height: 68, marginTop: 16, marginHorizontal: 12 },
  line: { position: 'absolute', bottom: 2, start: 0, end: 0, height: 2, backgroundColor: tone.line },
  range: {
    position: 'absolute',
    bottom: 0,
    start: `${50 - RANGE_END}%`,
    width: `${2 * RANGE_END}%`,
    height: BAR,
    borderRadius: BAR / 2,
    backgroundColor: tone.green,
  },
  marker: { position: 'absolute', bottom: BAR, width: HOME, marginStart: -HOME / 2, alignItems: 'center' },
  pointer: {
    borderTopWidth: POINTER,
    borderStartWidth: POINTER,
    borderEndWidth: POINTER,
    borderColor: tone.clear,
    borderTopColor: tone.accentTint,
  },
  bubble: { position: 'absolute', bottom: BAR + HOME + POINTER, width: BUBBLE, alignItems: 'center' },
  price: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmallRegular(),
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
    color: tone.accent,
    backgroundColor: tone.accentTint,
  },
  bounds: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8, marginHorizontal: 12 },
  // Each amount is centred under its end of the range bar.
  bound: { ...fonts.fontFamilyMedium(), width: `${2 * (50 - RANGE_END)}%`, textAlign: 'center' },
  caption: {
    ...fontSize.fontSizeSmallRegular(),
    flexGrow: 1,
    padding: 12,
    textAlign: 'center',
    color: tone.quiet,
  },
});
