import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

type LeavingProps = {
  /** How far it has gone, from 0 to 1, as `useCollapse` gives it. */
  away: SharedValue<number>;
  height: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A bar over the top of a list, which slides below the header that it stands in; its line stays as the header's own. */
export function Leaving({ away, height, style, children }: LeavingProps) {
  const gone = useAnimatedStyle(() => ({ transform: [{ translateY: away.get() * (1 - height) }] }));
  return <Animated.View style={[styles.over, style, gone]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ over: { position: 'absolute', top: '100%', start: 0, end: 0 } });
