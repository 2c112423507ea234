import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Glyph } from '#/components/pictures/Glyph';
import { AskSheet } from '#/components/sheets/AskSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

const BENEFITS = [
  'postProperty.verifcationText.3Xleads',
  'postProperty.verifcationText.PriorityResultsPage',
  'postProperty.verifcationText.displayListing',
] as const;

/** Tells what verifying brings before the user submits a listing without it. */
export function SkipSheet({ ref, onSkip }: { ref: Ref<SheetHandle>; onSkip: () => void }) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current as SheetHandle);
  const close = () => sheet.current?.close();
  return (
    <AskSheet
      ref={sheet}
      title={strings('postProperty.userVerification.almostThere')}
      buttons={[
        { text: strings('postProperty.userVerification.verifyNow'), onPress: close },
        {
          text: strings('postProperty.userVerification.skipSubmit'),
          onPress() {
            close();
            onSkip();
          },
        },
      ]}
    >
      <View style={styles.head}>
        <Glyph name={ICONOGRAPHY.CLOCK} size={40} color={tone.accent} />
        <Text style={styles.question}>
          {strings('postProperty.userVerification.whytoVerifyYourProperty')}
        </Text>
      </View>
      {BENEFITS.map(benefit => (
        <View key={benefit} style={styles.row}>
          <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={22} color={tone.green} />
          <Text style={styles.benefit}>{strings(benefit)}</Text>
        </View>
      ))}
    </AskSheet>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8 },
  question: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  benefit: { ...fontSize.fontSizeMedium(), flex: 1 },
});
