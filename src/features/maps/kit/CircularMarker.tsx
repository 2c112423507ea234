/*
 * Draws a listing count inside three concentric discs. The count is first turned into sizes by
 * `returnMarkerStyle`: they set the middle disc, the inner disc and the text, and the faint outer
 * disc is 10 points wider than the middle one.
 */
import { StyleSheet, View } from 'react-native';
import { faded, tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { returnMarkerStyle } from '#/domain/places/geography';
import { withThousands } from '#/services/figures';

const disc = (size: number, opacity: number) => [
  styles.disc,
  { width: size, height: size, backgroundColor: faded(tone.accent, opacity) },
];

/** A number of listings in three discs that grow with it. */
export function CircularMarker({ propertyCount }: { propertyCount: number }) {
  const { width, innerSize, fontSize } = returnMarkerStyle(propertyCount);
  return (
    <View style={disc(width + 10, 0.1)}>
      <View style={disc(width, 0.3)}>
        <View style={disc(innerSize, 1)}>
          <Text style={[styles.count, { fontSize }]}>{withThousands(propertyCount)}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The radius exceeds half of a disc's side, which is what makes the squares round.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  count: { ...fonts.fontFamilyBold(), color: tone.white },
});
