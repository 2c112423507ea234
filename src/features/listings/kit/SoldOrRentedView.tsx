import { StyleSheet, View } from 'react-native';
import { SoldRentedBig } from '#/components/assets/drawings';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getTextForSoldRent } from '#/domain/listing/statuses';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';

export const ribbonWidth = () => Math.max(device.size.width * 0.24, 83);

/** The ribbon that hangs over the photos of a sold or rented listing. */
export function SoldOrRentedView({ propertyFor, height }: { propertyFor?: string; height: number }) {
  const width = ribbonWidth();
  return (
    <View style={[styles.ribbon, { width, height }]}>
      <SoldRentedBig width={width} height={height} style={styles.drawing} />
      {/* Arabic letters are joined, so they get no spacing. */}
      <Text numberOfLines={1} style={[styles.word, { minWidth: height, letterSpacing: isRTL() ? 0 : 3 }]}>
        {getTextForSoldRent(propertyFor).toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: 0,
    start: 12,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  drawing: { position: 'absolute', top: 0, start: 0 },
  word: {
    ...fonts.fontFamilyBold(),
    ...fontSize.fontSizeExtraLarge(),
    textAlign: 'center',
    color: tone.white,
    transform: [{ rotate: '270deg' }],
  },
});
