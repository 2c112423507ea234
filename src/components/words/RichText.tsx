import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { openAddress } from '#/platform/phone';
import { isPage, mayLead } from '#/platform/phoneTypes';
import { leftToRight } from '#/services/formats';
import { decodeHTMLEntities } from '#/services/markup';
import { Dot } from './Point';
import { Text } from './Text';
import { TextLink } from './TextLink';

type Run = { text: string; looks: Look[]; link?: string };
type Look = 'bold' | 'italic' | 'underlined';
type Block = { kind: 'line' | 'heading' | 'item'; mark?: string; runs: Run[] };

/**
 * Comments, whole scripts and style sheets, tags, and the text between them. An unclosed one reaches to the end of the
 * text: otherwise a text full of `<a` would be searched to its end once for each of them.
 */
const PARTS =
  /<!--[\s\S]*?(?:-->|$)|<(script|style)\b[\s\S]*?(?:<\/\1\s*>|$)|<(\/?)([a-z][a-z0-9]*)([^>]*)(>|$)|[^<]+|</gi;
const LOOKS: Record<string, Look> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underlined',
};
const BLOCK = /^(p|div|br|ul|ol|li|h[1-6]|tr|table|section|article|blockquote)$/;
const DOT = '•';
/**
 * A paragraph of markup whose lines an editor has broken: all but the last are full, wherever a sentence ends. The lines
 * that people begin are shorter, or of any length.
 */
const WRAPPED = /(?<=^|>\n|\n\n).{60,120}(?<![.:!?؟>])\n(?:.{60,120}(?<!>)\n)*.+(?=\n\s*[<\n]|\n*$)/g;
/**
 * A phone number, in either row of digits: ten digits from a 0 on, or eleven or twelve behind the sign for abroad. No
 * price, date or size is written so, and in a link it belongs to the rest.
 */
const PHONE =
  /(?<![\w/=]|[\d٠-٩][.,]?)(?:(?:\+|00|٠٠)(?:[ -]?[\d٠-٩]){11,12}|[0٠](?!.-)(?:[ -]?[\d٠-٩]){9})(?![\d٠-٩:])/g;
/**
 * Among Arabic words the groups of a number would change places: 4567 123 055. Arabic digits do so even within a text
 * that runs from left to right, unless that overrides them.
 */
const withPhones = (text: string) => text.replace(PHONE, phone => leftToRight(`\u202d${phone}\u202c`));
const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))/i;

/** Parses markup into blocks. Only text tags are kept, and nothing is ever executed. */
export function blocksOf(markup: string): Block[] {
  const blocks: Block[] = [];
  const lists: { isNumbered: boolean; count: number }[] = [];
  let looks: Look[] = [];
  let link: string | undefined;
  let block: Block = { kind: 'line', runs: [] };

  const start = (kind: Block['kind'], mark?: string) => {
    if (block.runs.some(({ text }) => text.trim())) blocks.push(block);
    block = { kind, mark, runs: [] };
  };
  const say = (text: string) => {
    const read = withPhones(decodeHTMLEntities(text.replace(/\s+/g, ' ')));
    const said = block.runs.length ? read : read.trimStart();
    if (said) block.runs.push({ text: said, looks, link });
  };

  const text = markup.replace(/\r\n?/g, '\n');
  const source = /<[a-z/]/i.test(text)
    ? text.replace(/(?<=<\/t[dh]>)\s+/gi, ' ').replace(WRAPPED, paragraph => paragraph.replaceAll('\n', ' '))
    : text;
  for (const [part, hidden, closes, tag, attributes = '', end] of source.matchAll(PARTS)) {
    if (hidden || part.startsWith('<!--')) continue;
    // A tag that is never closed is text, such as the end of "a <b".
    if (!tag || !end) {
      // People's own lines stay, also within a paragraph that a server has put around their text.
      for (const [at, line] of part.split('\n').entries()) {
        if (at && block.runs.length) start('line');
        say(line);
      }
      continue;
    }
    const name = tag.toLowerCase();
    const look = LOOKS[name];
    if (look) looks = looks.filter(other => other !== look).concat(closes ? [] : look);
    if (name === 'a') {
      const [, ...found] = closes ? [] : (HREF.exec(attributes) ?? []);
      const address = decodeHTMLEntities(found.find(Boolean));
      link = address && isPage(address) && mayLead(address, false) ? address : undefined;
    }
    if (!BLOCK.test(name)) continue;
    if (name === 'ul' || name === 'ol') {
      if (closes) lists.pop();
      else lists.push({ isNumbered: name === 'ol', count: 0 });
    }
    const list = lists.at(-1);
    if (name === 'li' && !closes) {
      if (list) list.count += 1;
      start('item', list?.isNumbered ? `${list.count}.` : DOT);
    } else if (block.kind !== 'item' || block.runs.length || closes)
      start(!closes && name.startsWith('h') ? 'heading' : 'line');
  }
  start('line');
  return blocks;
}

const countOf = (blocks: Block[]) =>
  blocks.flatMap(({ runs }) => runs).reduce((sum, { text }) => sum + text.length, 0);
export const lengthOf = (markup: string) => countOf(blocksOf(markup));

/** A phone number that a cut has opened and not closed: of no use, and the dots would stand on its wrong side. */
const HALF_PHONE = /\u2066[^\u2069]*$/;

/** The first blocks, with `limit` characters at most. */
function cut(blocks: Block[], limit: number) {
  const isCut = countOf(blocks) > limit;
  let left = limit;
  const kept: Block[] = [];
  for (const block of blocks) {
    const runs: Run[] = [];
    for (const run of block.runs) {
      const text = run.text.slice(0, left);
      left -= text.length;
      if (text) runs.push({ ...run, text: isCut && !left ? `${text.replace(HALF_PHONE, '')}...` : text });
    }
    if (runs.length) kept.push({ ...block, runs });
  }
  return kept;
}

export type RichTextProps = {
  markup?: string | null;
  /** The greatest number of characters to show. */
  limit?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Renders untrusted markup with a few tags: paragraphs, headings, lists, links and emphasis. */
export function RichText({ markup, limit = Number.POSITIVE_INFINITY, style, textStyle }: RichTextProps) {
  const blocks = cut(blocksOf(markup ?? ''), limit);
  if (!blocks.length) return null;
  return (
    <View style={[styles.blocks, style]}>
      {blocks.map(({ kind, mark, runs }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text has no other keys
        <View key={index} style={styles.block}>
          {mark === DOT ? (
            <Dot style={styles.dot} />
          ) : mark ? (
            <Text style={[styles.text, textStyle]}>{mark}</Text>
          ) : null}
          <Text
            role={kind === 'heading' ? 'heading' : undefined}
            style={[styles.text, styles.fills, textStyle, kind === 'heading' && styles.heading]}
          >
            {runs.map(({ text, looks, link }, at) =>
              link ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: as above
                <TextLink key={at} onPress={() => openAddress(link)} style={looks.map(look => styles[look])}>
                  {text}
                </TextLink>
              ) : looks.length ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: as above
                <Text key={at} style={looks.map(look => styles[look])}>
                  {text}
                </Text>
              ) : (
                text
              ),
            )}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 8 },
  block: { flexDirection: 'row', gap: 8 },
  // Browsers would keep room for the longest word, such as a link to a map.
  fills: { flex: 1, minWidth: 0 },
  dot: { marginTop: 10, marginStart: 4 },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 25, color: tone.slate },
  heading: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  bold: fonts.fontFamilySemiBold(),
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
});
