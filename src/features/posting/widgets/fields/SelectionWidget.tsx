import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

export type SelectionProps = {
  isSelected?: boolean;
  /** Without it there is no radio row. */
  title?: string;
  desText?: string;
  onPress?: () => void;
  /** Shows the content even while the card is not selected. */
  keepsContent?: boolean;
  children?: ReactNode;
};

/** An option card. Its description and content show while it is selected. */
export const SelectionWidget = ({
  isSelected = true,
  title,
  desText,
  onPress,
  keepsContent,
  children,
}: SelectionProps) => (
  <View style={[styles.card, isSelected && styles.selected]}>
    {title ? (
      <ChoiceRow
        chosen={isSelected}
        label={title}
        labelStyle={styles.title}
        onPress={onPress}
        style={styles.row}
      />
    ) : null}
    {isSelected && desText ? <Text style={styles.description}>{desText}</Text> : null}
    {(isSelected || keepsContent) && children ? (
      <View style={[styles.content, !title && styles.alone]}>{children}</View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, borderColor: tone.edge, backgroundColor: tone.white },
  selected: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  row: { paddingHorizontal: 16, paddingVertical: 8 },
  title: fonts.fontFamilyMedium(),
  description: {
    ...fontSize.fontSizeRegular(),
    paddingStart: 48,
    paddingEnd: 16,
    paddingBottom: 14,
    color: tone.quiet,
  },
  content: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12 },
  alone: { paddingTop: 12 },
});
