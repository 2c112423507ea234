import { Activity, type ReactNode, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shows } from '#/platform/covered';

/**
 * Out of sight its content stands still and stays as it is, scrolled as it was; its effects run again when it shows. It is
 * not drawn before it shows for the first time.
 */
export function Kept({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const around = use(Shows);
  const [shows, setShows] = useState({ isShown, times: Number(isShown) });
  if (isShown !== shows.isShown) setShows({ isShown, times: shows.times + Number(isShown) });
  return shows.times ? (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      <Shows value={around + shows.times}>
        <View style={isShown ? styles.open : styles.hidden}>{children}</View>
      </Shows>
    </Activity>
  ) : null;
}

const styles = StyleSheet.create({ open: { display: 'contents' }, hidden: { display: 'none' } });
