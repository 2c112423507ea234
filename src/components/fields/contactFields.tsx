import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { seenText, typedMobile } from '#/domain/typing/typed';
import { isRTL } from '#/platform/direction';
import { type LegalPage, privacyPage, termsPage } from '#/services/legalPages';
import { strings } from '#/services/texts';
import { Field, type FieldProps, PhonePrefix } from './Field';

// The rows that lead forms share: `<NameField {...field('userName')} />`. Any prop of `Field` overrides a default.

/** A person's name. */
export const NameField = ({ onChangeText, ...field }: FieldProps) => (
  <Field
    label={strings('whastApp.fullName')}
    autoComplete="name"
    autoCapitalize="words"
    autoCorrect={false}
    {...field}
    onChangeText={text => onChangeText?.(seenText(text))}
  />
);

/**
 * A Saudi mobile number: nine digits after the dialling code, however people begin it. It has no `maxLength`, which would
 * cut a pasted number at its end.
 */
export const MobileField = ({ onChangeText, ...field }: FieldProps) => (
  <Field
    latin
    inputMode="numeric"
    label={strings('whastApp.phoneNumber')}
    placeholder={strings('whastApp.numberHint')}
    start={<PhonePrefix />}
    autoComplete="tel-national"
    {...field}
    onChangeText={text => onChangeText?.(typedMobile(field.value ?? '', text))}
  />
);

export const EmailField = (field: FieldProps) => (
  <Field
    latin
    label={strings('whastApp.email')}
    inputMode="email"
    autoComplete="email"
    autoCapitalize="none"
    autoCorrect={false}
    {...field}
  />
);

/** The consent line above a lead form's button. */
export function ConsentLine({ onOpen }: { onOpen: (page: LegalPage) => void }) {
  return (
    <Text style={styles.consent}>
      {strings('whastApp.agreeTo')}{' '}
      <TextLink onPress={() => onOpen(privacyPage())}>{strings('login.privacy')}</TextLink>{' '}
      {/* In Arabic "and" is joined to the next word. */}
      {strings('whastApp.and')}
      {isRTL() ? '' : ' '}
      <TextLink onPress={() => onOpen(termsPage())}>{strings('whastApp.termConditions')}</TextLink>
    </Text>
  );
}

const styles = StyleSheet.create({
  consent: { ...fontSize.fontSizeSmallRegular(), lineHeight: 20, color: tone.quiet },
});
