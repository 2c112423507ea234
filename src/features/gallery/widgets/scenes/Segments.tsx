import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { faded, tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';

type SegmentsProps = {
  count: number;
  at: number;
  /** How long the current segment takes to fill; without it, it is full. */
  duration?: number;
  /** The current segment waits for its image. */
  isWaiting?: boolean;
};

const FILLING = { from: { width: '0%' }, to: { width: '100%' } } as const;

/** A slideshow's progress, one segment for each image. */
export const Segments = ({ count, at, duration, isWaiting }: SegmentsProps) => (
  <View
    accessible
    role="img"
    aria-label={strings('app.pageOf', { page: at + 1, count })}
    style={[styles.row, { gap: count < 20 ? 2 : 1 }]}
  >
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the segments keep their places
      <View key={index} style={styles.segment}>
        {index === at && isWaiting ? null : index === at && duration ? (
          <Animated.View
            style={[
              styles.fill,
              { animationName: FILLING, animationDuration: duration, animationTimingFunction: 'linear' },
            ]}
          />
        ) : index <= at ? (
          <View style={styles.fill} />
        ) : null}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', pointerEvents: 'none' },
  segment: { flex: 1, flexDirection: 'row', height: 2, backgroundColor: faded(tone.white, 0.3) },
  fill: { width: '100%', borderRadius: 10, backgroundColor: tone.white },
});
