import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { isRTL } from '#/platform/direction';
import { ChoiceRow } from './ChoiceRow';
import { TermsRow } from './TermsRow';

export type CheckProps = {
  value?: boolean | null;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
};

/** Local checked state, overridden whenever the `value` prop changes. */
export function useChecked({ value, onValueChange }: CheckProps) {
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

export type CheckBoxFieldProps = CheckProps & {
  title?: string | null;
  titleStyle?: StyleProp<TextStyle>;
  isErrorMsgRequired?: unknown;
  /** A text key. */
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

/** A checkbox with its label, or with a consent sentence and links. */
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
  const check = useChecked(rest);
  return (
    <View style={containerStyle}>
      {isMultiTextWithClickableReq ? (
        <TermsRow
          isAccepted={check.chosen}
          onToggle={check.onPress}
          disabled={disabled}
          words={[
            `${msgText} `,
            { text: clickableText, onPress: onTextClick },
            // In Arabic this word is written together with the next.
            ` ${andText}${isRTL() ? '' : ' '}`,
            { text: clickableText1, onPress: onTextClick1 },
            '.',
          ]}
          textStyle={[styles.title, msgTextStyle, mutliTextContainer]}
          linkStyle={[styles.link, clickableTextStyle]}
        />
      ) : (
        <ChoiceRow
          mark="check"
          label={title}
          labelStyle={[styles.title, titleStyle]}
          disabled={disabled}
          {...check}
          style={styles.box}
        />
      )}
      {isErrorMsgRequired ? <ErrorMessage message={errorMessage} messageText={validationErrorStyle} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 44 },
  title: { ...fontSize.fontSizeRegular(), lineHeight: 20, color: tone.slate },
  link: { ...fonts.fontFamilySemiBold(), color: tone.accent },
});
