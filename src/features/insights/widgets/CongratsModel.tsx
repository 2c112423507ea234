import { Modal, StyleSheet, View } from 'react-native';
import { Congrats, CongratsInsights } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { useCloseOnBack } from '#/components/pages/back';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type CongratsProps = { onPress: () => void; onclosePress: () => void };

/** Welcomes a user who created an account for the free views. */
export function CongratsModel({ onPress, onclosePress }: CongratsProps) {
  useCloseOnBack(onclosePress);
  const title = strings('propertyInsights.congratulation');
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={title}
      onRequestClose={onclosePress}
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <View style={styles.picture}>
            <CongratsInsights width={180} height={144} />
            <View style={styles.trophy}>
              <Congrats />
            </View>
          </View>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{strings('propertyInsights.congratsDesc')}</Text>
          <Press look="outlined" text={strings('propertyInsights.viewInsights')} onPress={onPress} />
          <RoundButton source={ICONOGRAPHY.CLOSE} onPress={onclosePress} style={styles.close} />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: faded(tone.ink, 0.45) },
  card: {
    gap: 8,
    padding: 20,
    borderRadius: 16,
    borderBottomWidth: 4,
    borderColor: tone.accent,
    backgroundColor: tone.white,
  },
  picture: { alignSelf: 'center' },
  trophy: { position: 'absolute', top: 0, start: 0 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), textAlign: 'center' },
  text: { marginBottom: 12, textAlign: 'center', color: tone.quiet },
  close: { position: 'absolute', top: 12, end: 12 },
});
