import { type Ref, useId, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Input } from '#/components/fields/Input';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts, latinRow } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { typedCode } from '#/domain/typing/typed';
import { strings } from '#/services/texts';

const LENGTH = 4;
export const isWholeCode = (code: string) => code.length === LENGTH;

/** Whether a whole code came at once, from a message or the clipboard. */
const isFilled = (before: string, code: string) =>
  isWholeCode(code) && code.slice(0, LENGTH - 1) !== before.slice(0, LENGTH - 1);

type CodeFieldProps = {
  ref?: Ref<TextInput>;
  value: string;
  /** `isFilled`: the whole code came at once. */
  onChange: (code: string, isFilled: boolean) => void;
  onSubmit: () => void;
  /** What is wrong with the code; it stands under the boxes. */
  error?: string;
};

/** Four boxes over one field, which takes a code digit by digit or at once, from the left in Arabic too. */
export function CodeField({ ref, value, onChange, onSubmit, error }: CodeFieldProps) {
  const note = useId();
  const [isFocused, setIsFocused] = useState(false);
  const { length } = value;
  const next = Math.min(length, LENGTH - 1);
  return (
    <View>
      <View style={[styles.row, latinRow]}>
        {Array.from({ length: LENGTH }, (_, place) => {
          const isNext = isFocused && place === next;
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
              key={place}
              aria-hidden
              style={[
                styles.box,
                value[place] !== undefined && styles.filled,
                isNext && styles.next,
                error ? styles.wrong : undefined,
              ]}
            >
              {isNext && !value[place] ? <View style={styles.caret} /> : null}
              <Text style={[styles.digit, error ? styles.wrongDigit : undefined]}>{value[place]}</Text>
            </View>
          );
        })}
        <Input
          ref={ref}
          latin
          autoFocus
          caretHidden
          aria-label={strings('login.otpTitle')}
          accessibilityHint={error}
          note={note}
          wrong={Boolean(error)}
          value={value}
          // A browser would go on where the field was left, or at the first digit.
          selection={isFocused ? { start: length, end: length } : undefined}
          inputMode="numeric"
          autoComplete="one-time-code"
          blurOnSubmit={false}
          onSubmitEditing={onSubmit}
          onChangeText={text => {
            const code = typedCode(value, text, LENGTH, Boolean(error));
            if (code !== value) onChange(code, isFilled(value, code));
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          selectionColor={tone.clear}
          style={styles.input}
        />
      </View>
      <Live nativeID={note} aria-live="assertive" says={error} style={styles.note}>
        {error ? <Text style={styles.error}>{error}</Text> : null}
      </Live>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'space-between',
    width: '100%',
    maxWidth: 400,
  },
  box: {
    width: '22%',
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tone.edge,
    borderRadius: 12,
    backgroundColor: tone.white,
  },
  filled: { borderColor: tone.accentSoft },
  next: { borderWidth: 2, borderColor: tone.accent },
  wrong: { borderColor: tone.red, backgroundColor: tone.redTint },
  digit: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXXLarge(), textAlign: 'center' },
  wrongDigit: { color: tone.red },
  caret: { position: 'absolute', width: 2, height: 22, borderRadius: 1, backgroundColor: tone.accent },
  // It lies over the boxes, which show what it holds.
  input: { ...StyleSheet.absoluteFill, color: tone.clear, backgroundColor: tone.clear },
  note: { minHeight: 32, justifyContent: 'center' },
  error: { ...fontSize.fontSizeRegular(), color: tone.red, textAlign: 'center' },
});
