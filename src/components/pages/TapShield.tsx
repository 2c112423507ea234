import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP } from '#/components/buttons/Touch';
import { holdKeys } from '#/platform/keys';

const take = () => true;

/**
 * Lies over what has just come up under the finger, and takes the taps until that stands still: the second one of a
 * double tap was meant for what was there before. So was a key; a screen reader presses what is beneath.
 * A journey that moves the mouse or presses a key by itself waits until the page is `settled`.
 */
export function TapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => (isUp ? holdKeys() : undefined), [isUp]);
  // Not collapsable: Android would leave out a view that draws nothing.
  return isUp ? (
    <View
      aria-hidden
      collapsable={false}
      testID="tapShield"
      onStartShouldSetResponder={take}
      // In a browser, the tap would also take the focus from a field that has just come up.
      onTouchEnd={event => event.preventDefault()}
      style={styles.shield}
    />
  ) : null;
}

const styles = StyleSheet.create({
  // A double click with a mouse would select the texts beneath.
  shield: { ...StyleSheet.absoluteFill, userSelect: 'none' },
});
