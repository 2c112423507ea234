import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TapShield } from '#/components/pages/TapShield';
import { faded, tone } from '#/components/theme/colors';
import { RootView } from '#/platform/RootView';
import { OverPage } from './OverPage';

export type ShadeProps = {
  /** What a screen reader calls it. */
  label: string;
  /** Called by Android's back key and the browser's Back. */
  onClose: () => void;
  /** A tap anywhere but on a control calls `onClose` too. */
  closesOnTap?: boolean;
  /** From 0 to 1. */
  darkness?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/** A dark layer over the whole screen, shown for as long as it is mounted. */
export function Shade({
  label,
  onClose,
  closesOnTap = false,
  darkness = 0.45,
  style,
  testID,
  children,
}: ShadeProps) {
  return (
    <OverPage transparent animationType="fade" aria-label={label} onClose={onClose}>
      <RootView>
        <View
          testID={testID}
          onStartShouldSetResponder={() => closesOnTap}
          onResponderRelease={event => {
            // In a browser the tap would go on to press what lies beneath.
            event.preventDefault();
            onClose();
          }}
          style={[styles.layer, { backgroundColor: faded(tone.ink, darkness) }, style]}
        >
          {children}
        </View>
        <TapShield />
      </RootView>
    </OverPage>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1 } });
