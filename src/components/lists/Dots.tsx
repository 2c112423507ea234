import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { tone } from '#/components/theme/colors';
import { isRTL } from '#/platform/direction';
import { Path, Svg } from '#/platform/svg';
import { strings } from '#/services/texts';

export type DotsProps = {
  count: number;
  at: number;
  ink?: ColorValue;
  rest?: ColorValue;
  size?: number;
  /** A border colour, for dots over photos. */
  edge?: ColorValue;
  /** Renders one cheap drawing without animation, for list rows. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** So many dots show at once; with more, a window of them follows the page and its ends are smaller. */
const MOST = 5;
/** The one in view is longer than the others, and those at the ends are smaller. */
const [LONG, SMALL, GAP] = [2.5, 0.65, 4];

/** A pager's position indicator. */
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
  const transitionDuration = useReducedMotion() ? 0 : 200;
  const first = Math.min(Math.max(at - 2, 0), Math.max(count - MOST, 0));
  const last = Math.min(first + MOST, count) - 1;
  const pages = Array.from({ length: last - first + 1 }, (_, place) => {
    const page = first + place;
    return { page, isEnd: (page === first && first > 0) || (page === last && last < count - 1) };
  });
  return (
    <View
      accessible
      role="img"
      aria-label={strings('app.pageOf', { page: at + 1, count })}
      style={[styles.row, style]}
    >
      {isStill ? (
        <StillDots pages={pages} at={at} ink={ink} rest={rest} size={size} edge={edge} />
      ) : (
        pages.map(({ page, isEnd }) => (
          <Animated.View
            key={page}
            style={[
              styles.dot,
              { transitionDuration, height: size, borderRadius: size / 2 },
              page === at
                ? { width: size * LONG, backgroundColor: ink }
                : { width: size, backgroundColor: rest },
              edge ? { borderWidth: 1, borderColor: edge } : undefined,
              { transform: [{ scale: isEnd ? SMALL : 1 }] },
            ]}
          />
        ))
      )}
    </View>
  );
}

type StillProps = Required<Pick<DotsProps, 'at' | 'ink' | 'rest' | 'size'>> & {
  edge?: ColorValue;
  pages: { page: number; isEnd: boolean }[];
};

/** The dots as one SVG: a path for the active dot, and one for the others. */
function StillDots({ pages, at, ink, rest, size, edge }: StillProps) {
  // Half of a line lies outside its path, but a border lies inside its box.
  const line = edge ? 1 : 0;
  const pathOf = { here: '', others: '' };
  let x = 0;
  for (const { page, isEnd } of isRTL() ? pages.toReversed() : pages) {
    const room = size * (page === at ? LONG : 1);
    const scale = isEnd ? SMALL : 1;
    const [width, height] = [room * scale - line, size * scale - line];
    const start = `M${x + (room - width + height) / 2} ${(size - height) / 2}`;
    const [length, turn] = [width - height, `a${height / 2} ${height / 2} 0 0 1 0`];
    pathOf[page === at ? 'here' : 'others'] +=
      `${start}h${length}${turn} ${height}h${-length}${turn} ${-height}z`;
    x += room + GAP;
  }
  return (
    <Svg width={x - GAP} height={size}>
      <Path d={pathOf.others} fill={rest} stroke={edge} />
      <Path d={pathOf.here} fill={ink} stroke={edge} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: GAP, minHeight: 12 },
  dot: { transitionProperty: ['width', 'transform', 'backgroundColor'] },
});
