import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { Shade, type ShadeProps } from './Shade';

/** A card in the middle of the dimmed screen, shown for as long as it is mounted. */
export const Dialog = ({ style, children, ...shade }: Omit<ShadeProps, 'darkness'>) => (
  <Shade {...shade} style={styles.room}>
    <View style={[styles.card, style]}>{children}</View>
  </Shade>
);

const styles = StyleSheet.create({
  room: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { width: '100%', maxWidth: 340, gap: 8, padding: 20, borderRadius: 24, backgroundColor: tone.white },
});
