import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { strings } from '#/services/texts';
import { tone } from './colors';

export type DotsProps = {
  count: number;
  at: number;
  ink?: ColorValue;
  rest?: ColorValue;
  size?: number;
  /** A thin line around each, where they lie on pictures. */
  edge?: ColorValue;
  /** It is drawn often and rarely moves: a change is not animated. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** So many dots show at once; with more, a window of them follows the page and its ends are smaller. */
const MOST = 5;

/** Which page of a row is in view. */
export function Dots({
  count,
  at,
  ink = tone.accent,
  rest = tone.edge,
  size = 6,
  edge,
  isStill,
  style,
}: DotsProps) {
  const Dot = isStill ? View : Animated.View;
  const transitionDuration = useReducedMotion() ? 0 : 200;
  const first = Math.min(Math.max(at - 2, 0), Math.max(count - MOST, 0));
  const last = Math.min(first + MOST, count) - 1;
  return (
    <View
      accessible
      role="img"
      aria-label={strings('app.pageOf', { page: at + 1, count })}
      style={[styles.row, style]}
    >
      {Array.from({ length: last - first + 1 }, (_, place) => {
        const page = first + place;
        const isEnd = (page === first && first > 0) || (page === last && last < count - 1);
        return (
          <Dot
            key={page}
            style={[
              isStill ? undefined : [styles.dot, { transitionDuration }],
              { height: size, borderRadius: size / 2 },
              page === at
                ? { width: size * 2.5, backgroundColor: ink }
                : { width: size, backgroundColor: rest },
              edge ? { borderWidth: 1, borderColor: edge } : undefined,
              isEnd || !isStill ? { transform: [{ scale: isEnd ? 0.65 : 1 }] } : undefined,
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 12 },
  dot: { transitionProperty: ['width', 'transform', 'backgroundColor'] },
});
