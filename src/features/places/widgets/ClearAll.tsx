import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { strings } from '#/services/texts';

export const ClearAll = ({ onPress }: { onPress: () => void }) => (
  <Press look="link" text={strings('searchRevamp.clearAll')} onPress={onPress} style={styles.link} />
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', minHeight: 44, paddingHorizontal: 0 },
});
