import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { getFormattedPhoneNumber } from '#/domain/reservation/texts';
import { leftToRight } from '#/services/formats';
import { strings } from '#/services/texts';

/** The support number at the foot of a sheet, as a link when there is `onCall`. Nothing without a number. */
export function HelpLine({ number, onCall }: { number?: string; onCall?: () => void }) {
  if (!number) return null;
  // Isolated, so that the number keeps its order in an Arabic sentence.
  const shown = leftToRight(getFormattedPhoneNumber(number));
  return (
    <Text style={styles.line}>
      {strings('EWallet.helpCall')}{' '}
      {onCall ? <TextLink onPress={onCall}>{shown}</TextLink> : <Text style={styles.number}>{shown}</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { color: tone.quiet, textAlign: 'center' },
  number: { color: tone.accent },
});
