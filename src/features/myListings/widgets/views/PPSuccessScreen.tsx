import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';

const LOOKS = {
  success: { glyph: ICONOGRAPHY.CHECK_CIRCLE, ink: tone.green, ground: tone.greenTint },
  failure: { glyph: ICONOGRAPHY.ERROR, ink: tone.red, ground: tone.redTint },
};

type Props = { look?: keyof typeof LOOKS; heading: string; message?: string; onClose: () => void };

/** The result of an action on a listing; it closes after five seconds. */
export function PPSuccessScreen({ look = 'success', heading, message, onClose }: Props) {
  const { glyph, ink, ground } = LOOKS[look];
  return (
    <OutcomePage
      tone={look}
      picture={
        <View style={[styles.circle, { backgroundColor: ground }]}>
          <Glyph name={glyph} size={48} color={ink} />
        </View>
      }
      title={heading}
      lines={[message]}
      closesIn={5}
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', width: 96, height: 96, borderRadius: 48 },
});
