import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { getFormattedPhoneNumber } from '#/domain/reservation/texts';
import { leftToRight } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { makeCall } from '#/services/phone';

// Both return the content of a `Text`.

/** Emphasises the first word that equals `word`. */
export function makingSomeBoldText(text = '', word = '') {
  const at = word ? ` ${text} `.indexOf(` ${word} `) : -1;
  if (at < 0) return text;
  return (
    <>
      {text.slice(0, at)}
      <Text style={styles.strong}>{word}</Text>
      {text.slice(at + word.length)}
    </>
  );
}

/** Turns the grouped phone number in a text into a link that calls it. */
export function highlightSomeText(text = '', phone = '') {
  const grouped = getFormattedPhoneNumber(phone);
  const at = phone ? text.indexOf(grouped) : -1;
  if (at < 0) return text;
  return (
    <>
      {text.slice(0, at)}
      <TextLink style={fonts.fontFamilySemiBold()} onPress={() => makeCall(consts.COUNTRY_CODE + phone)}>
        {leftToRight(grouped.replaceAll(' ', '\u00a0'))}
      </TextLink>
      {text.slice(at + grouped.length)}
    </>
  );
}

const styles = StyleSheet.create({ strong: { ...fonts.fontFamilyBold(), color: tone.ink } });
