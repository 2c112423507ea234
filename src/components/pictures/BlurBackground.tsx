import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type BlurBackgroundProps = {
  blurType?: 'light' | 'dark';
  /** How far each point spreads. */
  blurAmount?: number;
  overlayColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Blurs what its parent holds before it; what it holds itself stays sharp. */
export const BlurBackground = ({
  blurType = 'light',
  blurAmount = 5,
  overlayColor,
  style,
  children,
}: BlurBackgroundProps) => (
  <>
    <BlurView
      tint={blurType}
      intensity={Math.min(blurAmount * 5, 100)}
      style={[StyleSheet.absoluteFill, style]}
    >
      {overlayColor ? <View style={[StyleSheet.absoluteFill, { backgroundColor: overlayColor }]} /> : null}
    </BlurView>
    {children}
  </>
);
