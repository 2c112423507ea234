import { StyleSheet } from 'react-native';
import { NewHeader } from '#/components/headers/NewHeader';
import { faded, tone } from '#/components/theme/colors';

/** The back button on a dark ground. */
export const LightHeader = ({ onLeave }: { onLeave?: () => void }) => (
  <NewHeader
    handleBackNav
    handleEvents={onLeave}
    iconColor={tone.white}
    backButtonStyle={styles.button}
    containerViewStyle={styles.row}
  />
);

const styles = StyleSheet.create({
  row: { backgroundColor: tone.clear },
  button: { borderColor: tone.clear, backgroundColor: faded(tone.white, 0.2) },
});
