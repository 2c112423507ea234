import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { holdKeys } from '#/platform/keys';

/** By then a page or sheet stands still, and whatever the first tap of a double tap opened has seen the second one. */
const SETTLING = 350;
const take = () => true;

/**
 * Lies over what has just come up under the finger, and takes the taps until that stands still: the second one of a
 * double tap was meant for what was there before. So was a key; a screen reader presses what is beneath.
 * A journey that moves the mouse or presses a key by itself waits until the page is `settled`.
 */
export function TapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), SETTLING);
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
