import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { mark as drawn } from '#/components/assets/shapes';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

/** A radio button or a checkbox. */
const MARKS = {
  radio: { role: 'radio', free: drawn('ring'), chosen: drawn('ring', 'dot') },
  check: { role: 'checkbox', free: drawn('box'), chosen: drawn('box', 'tick') },
} as const;

export type ChoiceRowProps = TouchProps & {
  mark?: keyof typeof MARKS;
  chosen?: boolean;
  label?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
};

/** A radio or checkbox row with its label. */
export function ChoiceRow({
  mark = 'radio',
  chosen = false,
  label,
  labelStyle,
  style,
  ...rest
}: ChoiceRowProps) {
  const { role, free, chosen: full } = MARKS[mark];
  const Mark = chosen ? full : free;
  return (
    <Touch role={role} aria-checked={chosen} fade={0.7} {...rest} style={[styles.row, style]}>
      <Mark width={20} />
      {label ? <Text style={[styles.label, labelStyle]}>{label}</Text> : null}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  label: { ...fontSize.fontSizeMedium(), flexShrink: 1 },
});
