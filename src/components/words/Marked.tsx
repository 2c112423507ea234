import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { isRTL } from '#/platform/direction';
import { Text } from './Text';

/** Normalizes interchangeable Arabic letters one for one, so that indices in both texts agree. */
const SAME: [RegExp, string][] = [
  [/[أإآٱ]/g, 'ا'],
  [/[ىئ]/g, 'ي'],
  [/ؤ/g, 'و'],
  [/ة/g, 'ه'],
  [/-/g, ' '],
];
const plain = (text: string) =>
  SAME.reduce((read, [letters, letter]) => read.replace(letters, letter), text.toLowerCase());

/** Whether a text contains the search text, ignoring spelling variants. */
export const finds = (text: string, typed: string) => plain(text).includes(plain(typed.trim()));

/** Highlights every occurrence of the search text within a text. Use it inside a `Text`. */
export function Marked({ text, find = '' }: { text: string; find?: string }) {
  const wanted = plain(find.trim());
  const at = wanted ? plain(text).indexOf(wanted) : -1;
  if (at < 0) return text;
  const end = at + wanted.length;
  return (
    <>
      {text.slice(0, at)}
      <Text style={styles.match}>{text.slice(at, end)}</Text>
      <Marked text={text.slice(end)} find={find} />
    </>
  );
}

const styles = StyleSheet.create({
  // Arabic letters join only within one font, so there the highlight is a colour, not bold.
  match: { color: tone.accent, ...(isRTL() ? undefined : fonts.fontFamilySemiBold()) },
});
