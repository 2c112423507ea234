import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type BlurBackgroundProps = {
  blurType?: 'light' | 'dark';
  /** The blur radius. */
  blurAmount?: number;
  overlayColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Blurs what lies behind it; its children stay sharp. */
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
