import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { LIGHT_PINK, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { strings, type TextKey } from '#/services/texts';
import { ChoiceRow } from './ChoiceRow';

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

type CheckProps = {
  value?: boolean | null;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
};

/** A box that ticks itself; a changed `value` wins over what it holds. */
function useTick({ value, onValueChange }: CheckProps) {
  const [held, setHeld] = useState({ value, isTicked: !!value });
  if (held.value !== value) setHeld({ value, isTicked: !!value });
  const { isTicked } = held;
  return {
    chosen: isTicked,
    onPress: () => {
      onValueChange?.(!isTicked);
      setHeld({ value, isTicked: !isTicked });
    },
  };
}

/** The box alone; `label` is for a screen reader. */
export function CustomCheckBox({ label, disabled, ...rest }: CheckProps & { label?: string }) {
  return (
    <ChoiceRow mark="check" aria-label={label} disabled={disabled} {...useTick(rest)} style={styles.box} />
  );
}

export type CheckBoxFieldProps = CheckProps & {
  title?: string | null;
  titleStyle?: StyleProp<TextStyle>;
  isErrorMsgRequired?: unknown;
  /** A key. */
  errorMessage?: string | null;
  validationErrorStyle?: StyleProp<TextStyle>;
  /** A sentence with two links: terms and privacy. */
  isMultiTextWithClickableReq?: boolean;
  msgText?: string;
  clickableText?: string;
  onTextClick?: () => void;
  andText?: string;
  clickableText1?: string;
  onTextClick1?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  mutliTextContainer?: StyleProp<TextStyle>;
  msgTextStyle?: StyleProp<TextStyle>;
  clickableTextStyle?: StyleProp<TextStyle>;
};

/** A box with what it agrees to beside it. */
export function CheckBoxField({
  title,
  titleStyle,
  isErrorMsgRequired,
  errorMessage,
  validationErrorStyle,
  isMultiTextWithClickableReq,
  msgText = 'By clicking you will be agreeing to',
  clickableText = 'Terms and conditions',
  onTextClick,
  andText = 'and',
  clickableText1 = 'Privacy',
  onTextClick1,
  containerStyle,
  mutliTextContainer,
  msgTextStyle,
  clickableTextStyle,
  disabled,
  ...rest
}: CheckBoxFieldProps) {
  const letters = [styles.title, msgTextStyle];
  const link = [styles.link, clickableTextStyle];
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        <ChoiceRow
          mark="check"
          label={title}
          labelStyle={[styles.title, titleStyle]}
          aria-label={title ?? [msgText, clickableText, andText, clickableText1].join(' ')}
          disabled={disabled}
          {...useTick(rest)}
          style={[styles.box, !!title && !isMultiTextWithClickableReq && styles.rest]}
        />
        {isMultiTextWithClickableReq ? (
          <Text style={[letters, styles.rest, mutliTextContainer]}>
            {msgText}{' '}
            <TextLink style={link} onPress={onTextClick}>
              {clickableText}
            </TextLink>{' '}
            {andText}{' '}
            <TextLink style={link} onPress={onTextClick1}>
              {clickableText1}
            </TextLink>
            .
          </Text>
        ) : null}
      </View>
      {isErrorMsgRequired ? <ErrorMessage message={errorMessage} messageText={validationErrorStyle} /> : null}
    </View>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { minHeight: 44 },
  rest: { flex: 1 },
  title: { ...fontSize.fontSizeRegular(), lineHeight: 20, color: tone.slate },
  link: { ...fonts.fontFamilySemiBold(), color: tone.accent },
  underlined: { textAlign: 'center', textDecorationLine: 'underline' },
});
