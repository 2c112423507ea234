import { Activity, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Out of sight its content stands still and stays as it is; its effects run again when it shows. */
export const Kept = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <Activity mode={isShown ? 'visible' : 'hidden'}>
    <View style={isShown ? styles.open : styles.hidden}>{children}</View>
  </Activity>
);

const styles = StyleSheet.create({ open: { display: 'contents' }, hidden: { display: 'none' } });
