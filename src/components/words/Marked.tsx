import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { plain, plainTyped } from '#/domain/typing/find';
import { isRTL } from '#/platform/direction';
import { Text } from './Text';

/** Highlights every occurrence of the search text within a text. Use it inside a `Text`. */
export function Marked({ text, find = '' }: { text: string; find?: string }) {
  const wanted = plainTyped(find);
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
