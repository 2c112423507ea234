import { StyleSheet } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { tone } from '#/components/theme/colors';

/** The back button on a dark ground. */
export const LightHeader = ({ onLeave }: { onLeave?: () => void }) => (
  <NewHeader handleBackNav handleEvents={onLeave} backLook="glass" containerViewStyle={styles.row} />
);

const styles = StyleSheet.create({
  row: { backgroundColor: tone.clear },
});
