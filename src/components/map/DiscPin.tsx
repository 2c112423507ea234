import { StyleSheet, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { markerShadow } from './Callout';

type Props = {
  icon: PictureSource;
  color?: string;
  size?: number;
  /** Without a pointer, anchor its marker at the centre. */
  hasPointer?: boolean;
};

/** An icon on a coloured disc, as the content of a `MapMarker`: a home, a school, a picked point. */
export function DiscPin({ icon, color = tone.accent, size = 36, hasPointer = true }: Props) {
  return (
    <View style={[styles.pin, hasPointer && styles.raised]}>
      {hasPointer ? <View style={styles.pointer} /> : null}
      <View style={[styles.disc, { width: size, height: size, backgroundColor: color }]}>
        <Picture source={icon} size={Math.round(size * 0.45)} tint={tone.white} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pin: { alignItems: 'center' },
  raised: { paddingBottom: 6 },
  disc: {
    ...markerShadow,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 2,
    borderColor: tone.white,
  },
  pointer: {
    ...markerShadow,
    position: 'absolute',
    bottom: 2,
    width: 12,
    height: 12,
    borderRadius: 2,
    backgroundColor: tone.white,
    transform: [{ rotate: '45deg' }],
  },
});
