import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { type CheckProps, useChecked } from '#/components/choices/CheckBoxField';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings, type TextKey } from '#/services/texts';
import { LIGHT_PINK } from './colors';

type RadioButtonSingleProps<Item> = {
  item: Item & { localise?: boolean };
  /** The field of the item that holds its label; a key when the item says `localise`. */
  labelKey: keyof Item;
  isSelected?: boolean;
  onPress: (item: Item) => void;
  labelStyles?: StyleProp<TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
};

/** One line of a list to choose from. */
export const RadioButtonSingle = <Item extends object>({
  item,
  labelKey,
  isSelected,
  onPress,
  labelStyles,
  containerStyles,
}: RadioButtonSingleProps<Item>) => (
  <ChoiceRow
    chosen={isSelected}
    label={item.localise ? strings(item[labelKey] as TextKey) : String(item[labelKey] ?? '')}
    onPress={() => onPress(item)}
    labelStyle={labelStyles}
    style={[styles.line, isSelected && styles.chosen, containerStyles]}
  />
);

/** The box alone; `label` is for a screen reader. */
export function CustomCheckBox({ label, disabled, ...rest }: CheckProps & { label?: string }) {
  return (
    <ChoiceRow mark="check" aria-label={label} disabled={disabled} {...useChecked(rest)} style={styles.box} />
  );
}

type UnderlineTextProps = {
  title: string;
  onPress?: () => void;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A link in a line of text. */
export const UnderlineText = ({ title, onPress, textStyle, containerStyle }: UnderlineTextProps) => (
  <Touch role="link" onPress={onPress} style={containerStyle}>
    <Text style={[styles.title, styles.link, styles.underlined, textStyle]}>{title}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  line: { paddingHorizontal: 12, borderRadius: 12 },
  chosen: { backgroundColor: LIGHT_PINK },
  box: { minHeight: 44 },
  title: { ...fontSize.fontSizeRegular(), lineHeight: 20, color: tone.slate },
  link: { ...fonts.fontFamilySemiBold(), color: tone.accent },
  underlined: { textAlign: 'center', textDecorationLine: 'underline' },
});
