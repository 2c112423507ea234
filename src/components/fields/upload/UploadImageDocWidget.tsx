/*
 * Draws a pressable dashed box that starts an upload, and holds no state of its own. The caller
 * supplies the texts, the error and the press handler, and picks the file elsewhere. An error
 * turns the border red as well as being passed to the message below, and a disabled box is faded
 * and passes `disabled` on to `Touch`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { ErrorMessage } from '../ErrorMessage';
import { labelAbove } from '../Field';

export type UploadBoxProps = {
  /**
   * Null, undefined and an empty string all leave the label out.
   */
  label?: string | null;
  /** The text in the box. */
  desText?: string | null;
  /**
   * Falls back to the add-file icon when missing.
   */
  icon?: string;
  iconSize?: number;
  /**
   * An empty string counts as no error, so the border keeps its normal colour.
   */
  errorText?: string | null;
  disabled?: boolean;
  uploadDoc?: () => void;
  /**
   * Applied before the error and disabled styles, so a border colour or opacity given here gives
   * way to theirs.
   */
  boxStyle?: StyleProp<ViewStyle>;
};

/** The dashed box that adds a file, with its label above and its error below. */
export function UploadImageDocWidget({
  label,
  desText,
  icon,
  iconSize = 22,
  errorText,
  disabled,
  uploadDoc,
  boxStyle,
}: UploadBoxProps) {
  return (
    <View>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <Touch
        fade={0.7}
        disabled={disabled}
        onPress={uploadDoc}
        style={[styles.box, boxStyle, !!errorText && styles.wrong, disabled && styles.off]}
      >
        <Glyph name={icon ?? ICONOGRAPHY.ADD_FILE} size={iconSize} color={tone.accent} />
        <Text style={styles.text}>{desText ?? strings('postProperty.form.uploadDoc')}</Text>
      </Touch>
      <ErrorMessage message={errorText} />
    </View>
  );
}

const styles = StyleSheet.create({
  label: labelAbove,
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 64,
    padding: 12,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: tone.accentSoft,
    backgroundColor: tone.white,
  },
  wrong: { borderColor: tone.red },
  off: { opacity: 0.55 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), flexShrink: 1, color: tone.accent },
});
