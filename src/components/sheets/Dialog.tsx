import type { ReactNode } from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCloseOnBack } from '#/components/pages/back';
import { faded, tone } from '#/components/theme/colors';

type DialogProps = {
  /** What a screen reader calls it. */
  label: string;
  /** Called by Android's back key and the browser's Back. */
  onClose: () => void;
  /** A tap anywhere but on a control calls `onClose` too. */
  closesOnTap?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/** A card in the middle of the dimmed screen, shown for as long as it is mounted. */
export function Dialog({ label, onClose, closesOnTap = false, style, testID, children }: DialogProps) {
  useCloseOnBack(onClose);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={label}
      onRequestClose={onClose}
    >
      <View
        testID={testID}
        onStartShouldSetResponder={() => closesOnTap}
        onResponderRelease={onClose}
        style={styles.shade}
      >
        <View style={[styles.card, style]}>{children}</View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  shade: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: faded(tone.ink, 0.45),
  },
  card: { width: '100%', maxWidth: 340, gap: 8, padding: 20, borderRadius: 24, backgroundColor: tone.white },
});
