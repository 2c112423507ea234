import { useEffect, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { tone } from '#/components/theme/colors';
import { isRTL } from '#/platform/direction';

/** The slider's stops: a list of values spread evenly, or equal steps of a scale. */
export type RangeOptions = readonly number[] | { min: number; max: number; step: number };

/** The index of the last stop, and the conversions between a stop's index and its value. */
export function placesOf(options: RangeOptions) {
  if ('step' in options) {
    const { min, max, step } = options;
    const last = Math.max(Math.ceil((max - min) / step), 0);
    return {
      last,
      valueAt: (place: number) => Math.min(min + place * step, max),
      // The last step may be a short one, from 10,000,000 to more than that.
      placeOf: (value: number) =>
        value >= max ? last : Math.min(Math.max(Math.round((value - min) / step), 0), last),
    };
  }
  const gap = (place: number, value: number) => Math.abs((options[place] ?? 0) - value);
  return {
    last: Math.max(options.length - 1, 0),
    valueAt: (place: number) => options[place] ?? 0,
    placeOf: (value: number) =>
      options.reduce((best, _, place) => (gap(place, value) < gap(best, value) ? place : best), 0),
  };
}

const LOOKS = {
  ring: { borderWidth: 2, borderColor: tone.accent },
  plain: { borderWidth: 1, borderColor: tone.edge, boxShadow: '0 1px 4px rgba(22, 26, 51, 0.16)' },
} satisfies Record<string, ViewStyle>;

export type RangeProps = {
  options: RangeOptions;
  /** Minimum and maximum; a single value has one handle. */
  value: readonly number[];
  /** Called at each stop while dragging. */
  onChange?: (value: number[]) => void;
  /** Called when the handle is released. */
  onEnd?: (value: number[]) => void;
  look?: keyof typeof LOOKS;
  /** For screen readers: each handle's label, and how a value is formatted. */
  labels?: readonly string[];
  tell?: (value: number) => string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A slider with one or two handles; they may meet but not pass each other. */
export function Range({
  options,
  value,
  onChange,
  onEnd,
  look = 'ring',
  labels = [],
  tell = String,
  style,
  testID,
}: RangeProps) {
  const { last, valueAt, placeOf } = placesOf(options);
  const isPair = value.length > 1;
  // A single handle is treated as the upper one of a pair whose lower one stays at the start.
  const low = isPair ? placeOf(value[0] ?? 0) : 0;
  const high = placeOf(value[isPair ? 1 : 0] ?? 0);
  const [isHeld, setIsHeld] = useState(false);

  // Handle positions from 0 to 1. During a drag the gesture sets them, not the props.
  const lower = useSharedValue(low / (last || 1));
  const upper = useSharedValue(high / (last || 1));
  useEffect(() => {
    if (isHeld) return;
    lower.set(withTiming(low / (last || 1), SETTLE));
    upper.set(withTiming(high / (last || 1), SETTLE));
  }, [isHeld, low, high, last, lower, upper]);

  const valuesAt = (places: number[]) => (isPair ? places : places.slice(1)).map(valueAt);
  const report = (places: number[]) => onChange?.(valuesAt(places));
  const letGo = (places: number[]) => {
    setIsHeld(false);
    onEnd?.(valuesAt(places));
  };

  const width = useSharedValue(0);
  /** Where the finger came down. A drag is recognised some way on, and its translation counts from there. */
  const landed = useSharedValue(0);
  const hand = useSharedValue({ isUpper: true, grip: 0, places: [low, high] });
  const shareAt = (x: number) => {
    'worklet';
    const share = (x - REACH / 2) / width.get();
    return WAY < 0 ? 1 - share : share;
  };
  /** Picks the nearer handle; if both coincide, the one that can move in the drag's direction. */
  const take = (x: number, towards: number) => {
    'worklet';
    const share = shareAt(x);
    const [from, to] = [lower.get(), upper.get()];
    const isUpper = !isPair || (from === to ? towards * WAY > 0 : share > (from + to) / 2);
    const off = (isUpper ? to : from) - share;
    // Keeps the grab offset, so that the handle does not jump under the finger.
    const grip = Math.abs(off) * width.get() < REACH / 2 ? off : 0;
    hand.set({ isUpper, grip, places: [low, high] });
    scheduleOnRN(setIsHeld, true);
  };
  const move = (x: number) => {
    'worklet';
    const { isUpper, grip, places } = hand.get();
    const share = Math.min(Math.max(shareAt(x) + grip, 0), 1);
    if (isUpper) upper.set(Math.max(share, lower.get()));
    else lower.set(Math.min(share, upper.get()));
    const next = [Math.round(lower.get() * last), Math.round(upper.get() * last)];
    if (next[0] === places[0] && next[1] === places[1]) return;
    hand.set({ isUpper, grip, places: next });
    scheduleOnRN(report, next);
  };
  const drop = () => {
    'worklet';
    scheduleOnRN(letGo, hand.get().places);
  };
  const drag = Gesture.Pan()
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onBegin(({ x }) => landed.set(x))
    .onStart(({ x }) => take(landed.get(), x - landed.get()))
    .onUpdate(({ x }) => move(x))
    .onEnd(drop);
  const press = Gesture.Tap().onEnd(({ x }) => {
    take(x, shareAt(x) > upper.get() ? WAY : -WAY);
    move(x);
    drop();
  });

  const chosen = useAnimatedStyle(() => ({
    transform: [
      { translateX: WAY * lower.get() * width.get() },
      { scaleX: Math.max(upper.get() - lower.get(), 0) },
    ],
  }));
  const step = (isUpper: boolean, by: number) => {
    const places = isUpper
      ? [low, Math.min(Math.max(high + by, low), last)]
      : [Math.min(Math.max(low + by, 0), high), high];
    if (places[0] === low && places[1] === high) return;
    report(places);
    onEnd?.(valuesAt(places));
  };
  const handle = (isUpper: boolean, name: string | undefined) => (
    <Handle
      share={isUpper ? upper : lower}
      width={width}
      look={look}
      label={name}
      now={valueAt(isUpper ? high : low)}
      min={valueAt(isUpper ? low : 0)}
      max={valueAt(isUpper ? last : high)}
      tell={tell}
      stop={isUpper ? high : low}
      last={last}
      step={by => step(isUpper, by)}
    />
  );

  return (
    <GestureDetector gesture={Gesture.Race(drag, press)} touchAction="pan-y">
      <View testID={testID} style={[styles.range, style]}>
        <View style={styles.rail} onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)}>
          <Animated.View style={[styles.chosen, chosen]} />
        </View>
        {isPair ? handle(false, labels[0]) : null}
        {handle(true, labels[isPair ? 1 : 0])}
      </View>
    </GestureDetector>
  );
}

type HandleProps = {
  share: SharedValue<number>;
  width: SharedValue<number>;
  look: keyof typeof LOOKS;
  label?: string;
  now: number;
  min: number;
  max: number;
  tell: (value: number) => string;
  /** The index of the stop that it rests at, and of the last one. */
  stop: number;
  last: number;
  step: (by: number) => void;
};

function Handle({ share, width, look, label, now, min, max, tell, stop, last, step }: HandleProps) {
  const place = useAnimatedStyle(() => ({
    opacity: width.get() ? 1 : 0,
    transform: [{ translateX: WAY * share.get() * width.get() }],
  }));
  const leap = Math.max(Math.round(last / 10), 1);
  const keys: Record<string, number> = {
    ArrowRight: WAY,
    ArrowLeft: -WAY,
    ArrowUp: 1,
    ArrowDown: -1,
    PageUp: leap,
    PageDown: -leap,
    Home: -last,
    End: last,
  };
  /** A screen reader's swipe reaches each stop, but of hundreds only the round ones. */
  const stride = last > 60 ? 10 : 1;
  const swipe = (way: 1 | -1) => {
    const round = way > 0 ? Math.floor(stop / stride) : Math.ceil(stop / stride);
    step((round + way) * stride - stop);
  };
  /** Arrow keys in browsers; phones use the increment and decrement accessibility actions. */
  const byKeys = {
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      const by = keys[event.key];
      if (by === undefined) return;
      event.preventDefault();
      step(by);
    },
  };
  return (
    <Animated.View
      accessible
      tabIndex={0}
      role="slider"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={now}
      aria-valuetext={tell(now)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        swipe(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      {...byKeys}
      style={[styles.handle, place]}
    >
      <View style={[styles.disc, LOOKS[look]]} />
    </Animated.View>
  );
}

/** The direction in which values grow. */
const WAY = isRTL() ? -1 : 1;
/** A handle's touch target; the visible disc is smaller. */
const REACH = 44;
const DISC = 26;
const SETTLE = { duration: 150 };

const styles = StyleSheet.create({
  range: { height: REACH, justifyContent: 'center', marginHorizontal: (DISC - REACH) / 2 },
  rail: {
    height: 4,
    marginHorizontal: REACH / 2,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: tone.line,
  },
  chosen: { flex: 1, transformOrigin: WAY < 0 ? 'right' : 'left', backgroundColor: tone.accent },
  handle: {
    position: 'absolute',
    start: 0,
    width: REACH,
    height: REACH,
    borderRadius: REACH / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: tone.white },
});
