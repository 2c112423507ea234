import { Activity, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Out of sight its content stands still and stays as it is, scrolled as it was; its effects run again when it shows. It is
 * not drawn before it shows for the first time.
 */
export function Kept({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return wasShown ? (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      <View style={isShown ? styles.open : styles.hidden}>{children}</View>
    </Activity>
  ) : null;
}

const styles = StyleSheet.create({ open: { display: 'contents' }, hidden: { display: 'none' } });
