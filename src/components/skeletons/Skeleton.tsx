import { LinearGradient } from 'expo-linear-gradient';
import { createElement, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { useIsCovered } from '#/platform/covered';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';
import { type Shape, W } from './shapes';

/** The shimmer crosses in reading direction, then pauses. */
const [before, beyond] = isRTL() ? [W, -W] : [-W, W];
const crossing = css.keyframes({
  from: { transform: [{ translateX: before }] },
  '75%': { transform: [{ translateX: beyond }] },
  to: { transform: [{ translateX: beyond }] },
});
// Kept out of `StyleSheet.create`, which drops animation properties in browsers.
const PASSING = {
  animationName: crossing,
  animationDuration: '1.8s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;
const LIGHT = [faded(tone.white, 0), faded(tone.white, 0.6), faded(tone.white, 0)] as const;

/** One white gradient that moves over all blocks; on a white page it shows only on them. */
function Light() {
  const animationPlayState = useIsCovered() ? 'paused' : 'running';
  if (useReducedMotion()) return null;
  return (
    <Animated.View style={[styles.light, PASSING, { animationPlayState }]}>
      <LinearGradient
        colors={LIGHT}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

function draw({ style, of, shimmer, logo, scroll }: Shape, colour: string, props?: ViewProps): ReactElement {
  if (logo) return <Glyph name={ICONOGRAPHY.SELVAR} size={logo} color={tone.white} style={styles.logo} />;
  const inside = of?.map(shape => draw(shape, shimmer ?? colour)) ?? [];
  if (shimmer) inside.push(<Light />);
  // Children are static, so they are passed as arguments and need no keys.
  return scroll
    ? createElement(ScrollView, { contentContainerStyle: style, ...SCROLL[scroll] }, ...inside)
    : createElement(
        View,
        { ...props, style: [!of && { backgroundColor: colour }, shimmer && styles.shimmer, style] },
        ...inside,
      );
}

/** Draws a placeholder; a screen reader hears one "loading" in place of its blocks. */
export const Skeleton = ({ tree }: { tree: Shape | null }) =>
  tree ? (
    draw(tree, tone.line, {
      accessible: true,
      role: 'progressbar',
      'aria-busy': true,
      'aria-label': strings('app.loading'),
    })
  ) : (
    <View />
  );

/** A placeholder as a component, from its shape or from a function that makes it of the properties. */
export const placeholder =
  <P extends object>(tree: Shape | ((props: P) => Shape | null)) =>
  (props: P) => <Skeleton tree={typeof tree === 'function' ? tree(props) : tree} />;

const SCROLL = {
  horizontal: { horizontal: true, bounces: false, showsHorizontalScrollIndicator: false },
  vertical: { showsVerticalScrollIndicator: false },
};

const styles = StyleSheet.create({
  shimmer: { overflow: 'hidden' },
  logo: { flexShrink: 0 },
  light: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: W,
    pointerEvents: 'none',
  },
});
