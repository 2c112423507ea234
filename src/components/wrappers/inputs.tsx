import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { Press } from '../buttons/Press';
import { Touch } from '../buttons/Touch';
import { textOfKey } from '../fields/ErrorMessage';
import { Field, type FieldProps, PhonePrefix } from '../fields/Field';
import { Picture, type PictureSource } from '../pictures/Picture';
import { tone } from '../theme/colors';
import { fontSize, fonts } from '../theme/theme';
import { Text } from '../words/Text';
import { ButtonWithLoader } from './buttons';

/** What all three take as `Field` does; a form's `{...field('phoneNumber')}` among it. */
type Typed = Omit<FieldProps, 'look' | 'label' | 'mark' | 'start' | 'end' | 'info' | 'onPress' | 'line'> & {
  /** The error shows while this is true. */
  isErrorMsgRequired?: unknown;
  isCountryCodeShow?: boolean;
  isFlagShow?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** That of a form, else the caller's while it says so; "" keeps the line free for one that may come. */
const errorOf = (own: string | null | undefined, shows: unknown, text: string | null | undefined) =>
  own ?? (shows ? text : shows === undefined && text === undefined ? undefined : '');

type EndProps = {
  text?: string | null;
  textStyle?: StyleProp<TextStyle>;
  image?: PictureSource;
  onPress?: () => void;
  label?: string | null;
};

/** A unit, then a picture that can be pressed; nothing when there is neither. */
const endOf = ({ text, textStyle, image, onPress, label }: EndProps) =>
  text || image ? (
    <>
      {text ? <Text style={[styles.unit, textStyle]}>{text}</Text> : null}
      {image ? (
        <Touch onPress={onPress} aria-label={label ?? undefined}>
          <Picture source={image} size={18} tint={tone.quiet} />
        </Touch>
      ) : null}
    </>
  ) : undefined;

export type CustomInputProps = Typed & {
  /** Rises onto the outline. */
  labelText?: string | null;
  labelTextColor?: ColorValue;
  labelTextTransform?: TextStyle['textTransform'];
  /** Stands above the box. */
  isShowTitle?: boolean;
  isEmailTitle?: boolean;
  titleText?: string | null;
  titleTextStyle?: StyleProp<TextStyle>;
  info?: boolean;
  infoMessage?: string;
  errorText?: string | null;
  isPhoneNoFeild?: boolean;
  countryStyle?: StyleProp<TextStyle>;
  suffixText?: string;
  suffixTextstyle?: StyleProp<TextStyle>;
  image?: PictureSource;
  /** The whole box opens the caller's list. */
  onlyForDropDown?: boolean;
  onDropdownClick?: () => void;
  /** `editable` counts only with this. */
  isEditable?: boolean;
  numberOfRow?: boolean | number;
};

/** The general input; its texts come translated. */
export function CustomInput({
  labelText,
  labelTextColor,
  labelTextTransform,
  isShowTitle,
  isEmailTitle,
  titleText,
  titleTextStyle,
  info,
  infoMessage,
  errorText,
  isPhoneNoFeild,
  isCountryCodeShow,
  isFlagShow,
  countryStyle,
  suffixText,
  suffixTextstyle,
  image,
  onlyForDropDown,
  onDropdownClick,
  isEditable,
  editable,
  numberOfRow,
  isErrorMsgRequired,
  error,
  containerStyle,
  ...rest
}: CustomInputProps) {
  const isTitled = isShowTitle || isEmailTitle;
  const label = isTitled ? titleText : labelText;
  const opens = onlyForDropDown ? onDropdownClick : undefined;
  return (
    <Field
      frameID={testIds.customInput}
      latin={isPhoneNoFeild || isCountryCodeShow}
      multiline={!!numberOfRow}
      numberOfLines={typeof numberOfRow === 'number' ? numberOfRow : undefined}
      {...rest}
      look={isTitled ? 'above' : 'outlined'}
      label={label}
      labelStyle={
        isTitled
          ? titleTextStyle
          : [labelTextColor ? { color: labelTextColor } : undefined, { textTransform: labelTextTransform }]
      }
      editable={!(isEditable && editable === false)}
      start={isCountryCodeShow ? <PhonePrefix flag={isFlagShow} style={countryStyle} /> : undefined}
      end={endOf({
        text: suffixText,
        textStyle: suffixTextstyle,
        // A box that opens a list has the arrow of all such boxes.
        image: opens ? undefined : image,
        onPress: onDropdownClick,
        label,
      })}
      info={info ? infoMessage : undefined}
      error={errorOf(error, isErrorMsgRequired, errorText)}
      onPress={opens}
      style={containerStyle}
    />
  );
}

export type InputFieldProps = Typed & {
  /** A key; with `isSyr` the text itself. */
  labelText?: string | null;
  isSyr?: boolean;
  labelTextStyle?: StyleProp<TextStyle>;
  aestrikRequired?: string | false;
  aestrik?: string;
  info?: boolean;
  infoMessage?: string;
  /** A key; with `isIban` the text itself. */
  errorMessage?: string | null;
  maxLengthError?: boolean;
  /** The verify button with its states. */
  isIban?: boolean;
  isIbanVerified?: boolean;
  isVerifing?: boolean;
  onVerifyPress?: () => void;
  title?: string;
  /** A unit at the end; the prefix of a country stands before the number. */
  placeHolderRightTxt?: string;
  placeHolderRightTxtStyle?: StyleProp<TextStyle>;
  styleCountryCode?: StyleProp<TextStyle>;
  inputIcon?: PictureSource;
  /** `editable` counts only when this is given. */
  isEditable?: boolean | null;
  numberOfRow?: boolean | number;
  textInputRef?: FieldProps['ref'];
};

/** The input of wallet, payment and financing forms, with its label above. Some callers call it as a function. */
export function InputField({
  labelText,
  isSyr,
  labelTextStyle,
  aestrikRequired,
  aestrik,
  info,
  infoMessage,
  errorMessage,
  maxLengthError,
  isIban,
  isIbanVerified,
  isVerifing,
  onVerifyPress,
  title,
  placeHolderRightTxt,
  placeHolderRightTxtStyle,
  isCountryCodeShow,
  isFlagShow,
  styleCountryCode,
  inputIcon,
  isEditable,
  editable,
  numberOfRow,
  isErrorMsgRequired,
  error,
  containerStyle,
  textInputRef,
  inputStyle,
  ...rest
}: InputFieldProps) {
  'use no memo';
  const mark = aestrikRequired || aestrik;
  const isPrefix = placeHolderRightTxt === consts.SA || placeHolderRightTxt === consts.COUNTRY_CODE;
  const unit = placeHolderRightTxt ? (
    <Text style={[styles.unit, placeHolderRightTxtStyle]}>{placeHolderRightTxt}</Text>
  ) : undefined;
  return (
    <Field
      ref={textInputRef}
      frameID={testIds.inputField}
      testID={testIds.inputText}
      latin={isIban || isPrefix || isCountryCodeShow}
      multiline={!!numberOfRow}
      numberOfLines={typeof numberOfRow === 'number' ? numberOfRow : undefined}
      {...rest}
      label={isSyr ? labelText : textOfKey(labelText)}
      labelStyle={labelTextStyle}
      mark={mark ? <Text style={styles.mark}> {mark} </Text> : undefined}
      editable={isEditable == null || editable !== false}
      start={
        isCountryCodeShow ? (
          <PhonePrefix flag={isFlagShow} style={styleCountryCode} />
        ) : isPrefix ? (
          unit
        ) : inputIcon ? (
          <Picture source={inputIcon} size={20} tint={tone.quiet} />
        ) : undefined
      }
      end={
        <>
          {isPrefix ? null : unit}
          {isIban ? (
            <ButtonWithLoader
              isIbanVerified={isIbanVerified}
              isVerifing={isVerifing}
              onVerifyPress={onVerifyPress}
              title={title}
            />
          ) : null}
        </>
      }
      info={info ? infoMessage : undefined}
      error={errorOf(
        error,
        isErrorMsgRequired,
        isIban ? errorMessage : errorMessage && textOfKey(errorMessage),
      )}
      line={maxLengthError ? tone.red : undefined}
      inputStyle={[isIban && styles.iban, inputStyle]}
      style={containerStyle}
    />
  );
}

export type MaterailInputFieldProps = Omit<Typed, 'placeholder'> & {
  /** The label. */
  placeholder?: string;
  /** A key. */
  errorText?: string | null;
  suffixText?: string;
  image?: PictureSource;
  onDropdownClick?: () => void;
  /** Shows the edit button. */
  onEdit?: boolean;
  onEditPress?: () => void;
  rightBtnText?: string;
  phone?: boolean;
  styleCountryCode?: StyleProp<TextStyle>;
};

/** The outlined input of sign-up, verification and listing forms. Some callers call it as a function. */
export function MaterailInputField({
  placeholder,
  errorText,
  suffixText,
  image,
  onDropdownClick,
  onEdit,
  onEditPress,
  rightBtnText,
  phone,
  isCountryCodeShow,
  isFlagShow = true,
  styleCountryCode,
  isErrorMsgRequired,
  error,
  containerStyle,
  ...rest
}: MaterailInputFieldProps) {
  'use no memo';
  const ink = isErrorMsgRequired ? { color: tone.red } : undefined;
  return (
    <Field
      frameID={testIds.materailInput}
      latin={phone || isCountryCodeShow}
      {...rest}
      look="outlined"
      label={placeholder}
      start={
        isCountryCodeShow ? <PhonePrefix flag={isFlagShow} style={[ink, styleCountryCode]} /> : undefined
      }
      end={
        <>
          {endOf({ text: suffixText, textStyle: ink, image, onPress: onDropdownClick, label: placeholder })}
          {onEdit ? (
            <Press look="soft" text={rightBtnText} onPress={onEditPress} style={styles.small} />
          ) : null}
        </>
      }
      error={errorOf(error, isErrorMsgRequired, errorText && textOfKey(errorText))}
      line={isErrorMsgRequired ? tone.red : undefined}
      style={containerStyle}
    />
  );
}

const styles = StyleSheet.create({
  unit: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  /** All 27 places show beside the button on a narrow phone. */
  iban: { ...fontSize.fontSizeRegular(), letterSpacing: -0.2 },
  mark: { ...fonts.fontFamilyBold(), color: tone.red },
  small: { minHeight: 32, paddingHorizontal: 12, borderRadius: 8 },
});
