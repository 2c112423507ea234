import type { ReactNode, Ref } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '#/platform/device';

export type TouchProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'onPressIn' | 'disabled'> & {
  ref?: Ref<View>;
  /** Without a handler, `Touch` renders a plain view. */
  onPress?: (() => void) | null;
  disabled?: boolean;
  /** Opacity while pressed. */
  fade?: number;
  /** Already 44 points or more, so it needs no larger touch target. */
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * The base pressable, or a plain view without `onPress`. Its role is "button" by default,
 * and its touch target is at least 44 points even where it looks smaller.
 */
export function Touch({
  onPress,
  disabled,
  fade = 0.5,
  isLarge,
  role = 'button',
  style,
  children,
  ...rest
}: TouchProps) {
  if (!onPress)
    return (
      <View testID={rest.testID} onLayout={rest.onLayout} style={style}>
        {children}
      </View>
    );
  return (
    <Pressable
      role={role}
      aria-disabled={disabled}
      {...rest}
      {...chosen(role, rest['aria-selected'])}
      disabled={disabled}
      onPressIn={() => {
        wasMoving = isMoving(performance.now());
      }}
      onPress={event => {
        if (!isStray(event)) onPress();
      }}
      style={({ pressed }) => [style, pressed && { opacity: fade }]}
    >
      {isLarge ? null : <View style={styles.reach} />}
      {children}
    </Pressable>
  );
}

/** An area that does what a control says too, or closes what lies over it: screen readers and the Tab key pass over it. */
export const SilentTouch = (props: TouchProps) => (
  <Touch role="none" accessible={false} tabIndex={-1} isLarge fade={1} {...props} />
);

/** The two taps of a double tap are no further apart, in milliseconds. */
export const DOUBLE_TAP = 350;

/** The last press: its control, place and time. */
let last = { on: {}, x: 0, y: 0, at: 0 };

/** When the pages last moved, and whether that was just before the finger came down. */
let movedAt = -DOUBLE_TAP;
let wasMoving = false;
const isMoving = (at: number) => at - movedAt < DOUBLE_TAP;

/** Call this as all pages move down or up: taps that are on their way were meant for what was there before. */
export function pagesMoved() {
  movedAt = performance.now();
}

/**
 * Whether a press hits a control that has just moved to where another one was: with all pages, or, if it is the second tap
 * of a double tap, by itself, as when a list has lost a row. Keys, TalkBack and tests tell no place; VoiceOver taps like a
 * finger, but never so fast.
 */
function isStray(event?: GestureResponderEvent) {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  if (!event || !x || !y) return false;
  const { currentTarget: on, timeStamp: at } = event;
  // Phones press what the finger came down on, browsers what lies there as it goes up.
  if (device.os === 'web' ? isMoving(at) : wasMoving) return true;
  const isSecond = at - last.at < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < FINGER / 2;
  if (isSecond && on !== last.on) return true;
  last = { on, x, y, at };
  return false;
}

/** Browsers call a chosen button "pressed". */
const chosen = (role: string, isChosen?: boolean) =>
  device.os === 'web' && role === 'button' && isChosen !== undefined
    ? { 'aria-pressed': isChosen, 'aria-selected': undefined }
    : undefined;

const FINGER = 44;

const styles = StyleSheet.create({
  reach: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: FINGER,
    minHeight: FINGER,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
});
