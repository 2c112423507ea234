import { StyleSheet, View } from 'react-native';
import { DashedLine } from './DashedLine';
import { Facts, type FactsProps } from './Facts';

/** The facts below an outcome's text. */
export const Receipt = ({ rows }: Pick<FactsProps, 'rows'>) => (
  <View style={styles.receipt}>
    <DashedLine />
    <Facts rows={rows} />
    <DashedLine />
  </View>
);

const styles = StyleSheet.create({ receipt: { alignSelf: 'stretch', marginTop: 12 } });
