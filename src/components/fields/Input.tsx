import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontRegularEn, fontSize, fonts } from '#/components/theme/theme';
import { useCaret } from '#/platform/caret';
import { isRTL } from '#/platform/direction';
import { plainDigits } from '#/services/formats';
import { useNextKey } from './order';

export type InputProps = Omit<TextInputProps, 'defaultValue' | 'readOnly'> & {
  ref?: Ref<TextInput>;
  value: string;
  /** Phone numbers and IBANs read from left to right in Arabic too. */
  latin?: boolean;
  /** The `nativeID` of the hint or error text, and whether the value is invalid. */
  note?: string;
  wrong?: boolean;
};

const DIRECTION = isRTL() ? 'rtl' : 'ltr';

/** Browser-only attributes: an empty input has no text from which to infer its direction. */
const forBrowsers = ({ value, latin, note, wrong }: InputProps) => ({
  dir: latin ? 'ltr' : value ? 'auto' : DIRECTION,
  'aria-describedby': note,
  'aria-invalid': wrong,
});

/** The bare text input. Arabic digits become 0-9. */
export function Input({ latin, note, wrong, style, onChange, onChangeText, ...rest }: InputProps) {
  const keepCaret = useCaret(rest.value);
  const nextKey = useNextKey(rest);
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={tone.muted}
      selectionColor={tone.accent}
      {...rest}
      {...nextKey}
      {...forBrowsers({ value: rest.value, latin, note, wrong })}
      onChange={event => {
        keepCaret(event);
        onChange?.(event);
      }}
      onChangeText={text => onChangeText?.(plainDigits(text))}
      style={[styles.input, latin ? styles.latin : DIRECTION === 'rtl' && styles.rtl, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    ...fonts.fontFamilyRegular(),
    // Mobile browsers zoom in on an input whose text is below 16 points.
    ...fontSize.fontSizeMedium(),
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    padding: 0,
    color: tone.ink,
    textAlign: 'left',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  latin: { fontFamily: fontRegularEn },
  rtl: { textAlign: 'right' },
});
