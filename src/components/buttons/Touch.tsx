import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '#/platform/device';

export type TouchProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> & {
  /** Without it this is a plain view. */
  onPress?: (() => void) | null;
  disabled?: boolean;
  /** Its opacity while a finger rests on it. */
  fade?: number;
  /** It is larger than a finger by itself. */
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Browsers press buttons with the space bar, and leave boxes to tick, rings, switches and tabs to us. */
const bySpaceBar = (press: () => void) => ({
  onKeyDown(event: { key: string; preventDefault: () => void }) {
    if (event.key !== ' ') return;
    event.preventDefault();
    press();
  },
});

/**
 * What can be pressed, or the same box when there is nothing to press. It is a button unless another role is given,
 * and answers to a finger on 44 points even where it looks smaller.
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
      {...chosen(role, rest['aria-selected'])}
      {...rest}
      {...(device.os === 'web' && !disabled && !/button|link/.test(role) ? bySpaceBar(onPress) : undefined)}
      disabled={disabled}
      onPress={() => onPress()}
      style={({ pressed }) => [style, pressed && { opacity: fade }]}
    >
      {isLarge ? null : <View style={styles.reach} />}
      {children}
    </Pressable>
  );
}

/** Browsers call a chosen button "pressed". */
const chosen = (role: string, isChosen?: boolean) =>
  role === 'button' && isChosen !== undefined ? { 'aria-pressed': isChosen } : undefined;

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
