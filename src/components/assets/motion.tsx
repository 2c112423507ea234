import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import { useSight } from '#/components/pages/sight';
import { Glyph } from '#/components/pictures/Glyph';
import type { DrawingProps } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { files } from './files';
import { disc, NAME, scene, word } from './shapes';

/** How a moving drawing plays; it stands still where a person asked for less motion. */
export type MotionProps = DrawingProps & {
  playing?: boolean;
  loop?: boolean;
  /** The length of one round in milliseconds. */
  duration?: number;
  speed?: number;
};

/** Browsers wake the page at the end of each round of an animation, so one that goes on has several moves in a round. */
const IN_ROUND = device.os === 'web' ? 10 : 1;

/** A move with its stops in percent, for a round of one and for rounds without end. */
function move(stops: Record<number, Pick<ViewStyle, 'opacity' | 'transform'>>) {
  const round = (moves: number) =>
    css.keyframes(
      Object.fromEntries(
        Array.from({ length: moves }, (_, at) =>
          Object.entries(stops).map(([stop, look]) => {
            // The next move begins where this one ends. No frame may show what lies between the two.
            const isFollowed = stop === '100' && at < moves - 1;
            const part = isFollowed ? 99.99 : Number(stop);
            return [
              `${(100 * at + part) / moves}%`,
              isFollowed ? { ...look, animationTimingFunction: 'step-end' as const } : look,
            ] as const;
          }),
        ).flat(),
      ),
    );
  return { once: round(1), endless: round(IN_ROUND) };
}

const MOVES = {
  turn: move({ 0: { transform: [{ rotate: '0deg' }] }, 100: { transform: [{ rotate: '360deg' }] } }),
  breathe: move({
    0: { transform: [{ scale: 1 }] },
    50: { transform: [{ scale: 1.12 }] },
    100: { transform: [{ scale: 1 }] },
  }),
  spread: move({
    0: { opacity: 0.5, transform: [{ scale: 0.4 }] },
    100: { opacity: 0, transform: [{ scale: 1 }] },
  }),
  arrive: move({
    0: { opacity: 0, transform: [{ scale: 0.6 }] },
    60: { opacity: 1, transform: [{ scale: 1.08 }] },
    100: { opacity: 1, transform: [{ scale: 1 }] },
  }),
  rise: move({
    0: { opacity: 0, transform: [{ translateY: 16 }] },
    100: { opacity: 1, transform: [{ translateY: 0 }] },
  }),
  sway: move({
    0: { transform: [{ rotate: '-7deg' }] },
    50: { transform: [{ rotate: '7deg' }] },
    100: { transform: [{ rotate: '-7deg' }] },
  }),
  pass: move({
    0: { transform: [{ translateX: -60 }, { rotate: '18deg' }] },
    45: { transform: [{ translateX: 140 }, { rotate: '18deg' }] },
    100: { transform: [{ translateX: 140 }, { rotate: '18deg' }] },
  }),
};

type MovingProps = MotionProps & { move: keyof typeof MOVES; delay?: number; children?: ReactNode };

export function Moving({ move, delay = 0, children, style, ...play }: MovingProps) {
  const { playing = true, loop = true, duration = 1600, speed = 1 } = play;
  const isStill = useReducedMotion() || !playing;
  const { view, isSeen } = useSight(loop && !isStill);
  if (isStill) return <View style={[style, move === 'spread' && styles.gone]}>{children}</View>;
  return (
    <Animated.View
      ref={view}
      style={[
        style,
        {
          animationName: loop ? MOVES[move].endless : MOVES[move].once,
          animationDuration: ((loop ? IN_ROUND : 1) * duration) / speed,
          animationDelay: delay / speed,
          animationIterationCount: loop ? 'infinite' : 1,
          animationTimingFunction: move === 'turn' ? 'linear' : 'ease-in-out',
          animationFillMode: 'both',
          animationPlayState: isSeen ? 'running' : 'paused',
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

type Moved = (props: MotionProps) => ReactNode;

/** A dot from which rings spread. */
const pulse =
  (ink: string, ground?: string): Moved =>
  ({ width = 25, height = width, color = ink, style, ...play }) => (
    <View
      style={[
        styles.centred,
        { width, height },
        ground ? { backgroundColor: ground, borderRadius: width / 2 } : undefined,
        style,
      ]}
    >
      <Moving
        {...play}
        move="spread"
        style={[StyleSheet.absoluteFill, { borderRadius: width / 2, backgroundColor: color }]}
      />
      <View
        style={{ width: width * 0.4, height: width * 0.4, borderRadius: width / 5, backgroundColor: color }}
      />
    </View>
  );

/** A glyph that moves in its place. */
const lively =
  (name: string, move: keyof typeof MOVES, ink: string, size: number): Moved =>
  ({ width = size, height = width, color = ink, style, ...play }) => (
    <Moving {...play} move={move} style={[styles.centred, { width, height }, style as ViewStyle]}>
      <Glyph name={name} size={width} color={color} />
    </Moving>
  );

/** A label over which a light passes. */
const shining = (text: string, ink: string, ground: string): Moved => {
  const Word = word(text, ink);
  return ({ width, height = 26, style, ...play }) => (
    <View style={[styles.tag, { width, height, backgroundColor: ground }, style]}>
      <Word color={ink} />
      <Moving {...play} duration={play.duration ?? 3200} move="pass" style={styles.light} />
    </View>
  );
};

/** "Live" with its pulse. */
const live = (text: string): Moved => {
  const [Dot, Word] = [pulse(tone.white), word(text, tone.white)];
  return ({ height = 24, style, ...play }) => (
    <View style={[styles.tag, styles.live, { height }, style]}>
      <Dot {...play} width={12} height={12} />
      <Word />
    </View>
  );
};

const Tick = disc('check', 72, tone.white, tone.green);
const success: Moved = ({ width = 120, height = width, style, ...play }) => (
  <View style={[styles.centred, { width, height }, style]}>
    <Moving
      {...play}
      move="spread"
      delay={300}
      style={[StyleSheet.absoluteFill, { borderRadius: width / 2, backgroundColor: tone.greenSoft }]}
    />
    <Moving {...play} move="arrive" duration={600}>
      <Tick width={width * 0.6} />
    </Moving>
  </View>
);

const [Mark, Name] = [
  disc('selvar', 96, tone.white, tone.accent, 0.56),
  word(NAME[isRTL() ? 'ar' : 'en'], tone.ink, undefined, 34),
];
/** The brand's sign arrives, then its name. */
const splash: Moved = ({ width = 180, height, style, ...play }) => (
  <View style={[styles.centred, { width, height, gap: 20 }, style]}>
    <Moving {...play} move="arrive" loop={false} duration={700}>
      <Mark width={96} />
    </Moving>
    <Moving {...play} move="rise" loop={false} duration={500} delay={350}>
      <Name />
    </Moving>
  </View>
);

const arriving = (picture: number): Moved => {
  const Scene = scene(picture, 240, 192);
  return ({ width, height, style, ...play }) => (
    <Moving
      {...play}
      move="arrive"
      loop={false}
      duration={600}
      style={style as StyleProp<ViewStyle> as ViewStyle}
    >
      <Scene width={width} height={height} />
    </Moving>
  );
};

/** The moving pictures of the app. */
export const VIDEOS = {
  SPLASH_GIF: splash,
  SPLASH_GIF_REVAMP: splash,
  SPLASH_SPECIAL_GIF: splash,
  CELEBRATE_GIF: arriving(files.celebrated),
  VERIFIEDTAG_EN: shining('Verified', tone.green, tone.greenTint),
  VERIFIEDTAG_AR: shining('موثّق', tone.green, tone.greenTint),
  POST_PROPERTY_GIF: lively('post-property', 'breathe', tone.accent, 24),
  Masterplan: arriving(files.plans),
  FEATURE_PLUS_EN: shining('Featured Plus', tone.ink, tone.goldLine),
  FEATURE_PLUS_AR: shining('مميّز بلس', tone.ink, tone.goldLine),
};

export const LIVE_GIF_WITHOUT_BG = pulse(tone.green);
export const LIVE_AUCTION_TAG = live('Live');
export const LIVE_AUCTION_TAG_ARABIC = live('مباشر');
export const PROPERTY_VIEW_PDP = lively('eye', 'breathe', tone.green, 24);

/** What `LottieAnimation` plays. */
export const LOTTIE = {
  PAYMENT_SUCCESS: success,
  CROWN_ANIMATION: lively('crown', 'sway', tone.gold, 24),
  LIVE_ANIMATION: pulse(tone.green),
  UPCOMING_ANIMATION: lively('clock', 'breathe', tone.gold, 16),
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  gone: { opacity: 0 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    minWidth: 56,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
  },
  live: { gap: 4, paddingHorizontal: 8, backgroundColor: tone.green },
  light: { position: 'absolute', top: -10, bottom: -10, start: 0, width: 18, backgroundColor: '#FFFFFF80' },
});
