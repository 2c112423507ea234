/*
 * Shows the congratulations dialog with a picture, a text and a button to the insights. It has no
 * open flag: it is there for as long as the caller renders it. Closing the dialog and pressing the
 * round button both run `onclosePress`.
 */
import { StyleSheet, View } from 'react-native';
import { Congrats, CongratsInsights } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Dialog } from '#/components/sheets/Dialog';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

/**
 * The two callbacks are independent. Viewing the insights runs `onPress` alone, so the caller has
 * to take the dialog away there as well.
 */
type CongratsProps = { onPress: () => void; onclosePress: () => void };

/** Welcomes a user who created an account for the free views. */
export function CongratsModel({ onPress, onclosePress }: CongratsProps) {
  // Used twice, as the dialog's label and as its visible heading, so both say the same.
  const title = strings('propertyInsights.congratulation');
  return (
    <Dialog label={title} onClose={onclosePress}>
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
    </Dialog>
  );
}

/**
 * The trophy and the close button are placed absolutely: they lie over the content and take no
 * room in the column. `start` and `end` follow the writing direction, so both change sides in a
 * right-to-left layout.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  trophy: { position: 'absolute', top: 0, start: 0 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), textAlign: 'center' },
  text: { marginBottom: 12, textAlign: 'center', color: tone.quiet },
  close: { position: 'absolute', top: 12, end: 12 },
});
