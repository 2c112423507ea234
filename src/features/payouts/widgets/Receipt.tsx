import { StyleSheet, View } from 'react-native';
import { DashedLine } from '#/components/words/DashedLine';
import { Facts, type FactsProps } from '#/components/words/Facts';

/** The facts below an outcome's text. */
export const Receipt = ({ rows }: Pick<FactsProps, 'rows'>) => (
  <View style={styles.receipt}>
    <DashedLine />
    <Facts rows={rows} />
    <DashedLine />
  </View>
);

/** Keeps the stars of a masked IBAN before its digits in Arabic too. */
export const leftToRight = (text?: string) => text && `\u2066${text}\u2069`;

const styles = StyleSheet.create({ receipt: { alignSelf: 'stretch', marginTop: 12 } });
