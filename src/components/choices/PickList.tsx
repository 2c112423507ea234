import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Contained } from '#/components/pages/Contained';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Marked } from '#/components/words/Marked';
import { Text } from '#/components/words/Text';
import { findRows } from '#/domain/typing/find';
import { LongList } from '#/platform/LongList';
import type { Id } from '#/services/formats';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';
import { ChoiceRow } from './ChoiceRow';
import { useSteady } from './useSteady';

export type PickRow = {
  id: Id;
  text: string;
  /** A subtitle, and a short trailing text. */
  more?: string | null;
  end?: string | null;
  icon?: PictureSource;
  /** Makes the row a checkbox. */
  isChecked?: boolean;
  /** Greyed, as beyond a limit; it still reports a press. */
  isDimmed?: boolean;
};
export type PickSection<Row extends PickRow> = {
  title?: string | null;
  rows: readonly Row[];
  /** The rows are search results already, so they are not filtered by `find`. */
  isFound?: boolean;
};

export type PickListProps<Row extends PickRow> = {
  sections: readonly PickSection<Row>[];
  /** The search text. */
  find?: string;
  onPick: (row: Row) => void;
  /** Ids of rows that are chosen. */
  chosen?: readonly Id[];
  /** Scrolls with the rows, above them. */
  head?: ReactElement | null;
  /** The empty state: a text or a view. */
  none?: string | ReactElement | null;
  style?: StyleProp<ViewStyle>;
};

/** A virtual, searchable list with sections. It fills its parent's height. */
export function PickList<Row extends PickRow>({
  sections,
  find = '',
  onPick,
  chosen = [],
  head,
  none = strings('searchRevamp.noMatchFound'),
  style,
}: PickListProps<Row>) {
  // In all sections at once: where one holds the text, what only sounds like it in another is no match.
  const searched = sections.flatMap(({ rows, isFound }) => (isFound ? [] : rows));
  const matches = findRows(searched, find, ({ text }) => text);
  const lines = sections.flatMap(({ title, rows, isFound }): (string | Row)[] => {
    const own = new Set(rows);
    const found = isFound ? rows : matches.filter(row => own.has(row));
    return title && found.length ? [title, ...found] : [...found];
  });
  return (
    <LongList
      rows={lines}
      kindOf={line => (typeof line === 'string' ? 'title' : 'row')}
      keyOf={line => (typeof line === 'string' ? `title ${line}` : line.id)}
      rowHeight={ROW}
      contentStyle={[styles.list, style]}
      head={head}
      face={
        typeof none === 'string' ? (
          <Live role="status" says={none}>
            <Text style={styles.none}>{none}</Text>
          </Live>
        ) : (
          none
        )
      }
      draw={line =>
        typeof line === 'string' ? (
          <Text role="heading" style={styles.title}>
            {line}
          </Text>
        ) : (
          <Contained of={line.id}>
            <PickLine
              row={line}
              find={find}
              isChosen={chosen.some(id => same(id, line.id))}
              onPick={onPick}
            />
          </Contained>
        )
      }
    />
  );
}

type LineProps<Row> = { row: Row; find?: string; isChosen?: boolean; onPick: (row: Row) => void };

/** One row of a `PickList`, also usable in short plain lists. */
export function PickLine<Row extends PickRow>({ row, find, isChosen, onPick }: LineProps<Row>) {
  // Memoized by content: row objects are recreated on every keystroke and response, but seldom change.
  const pick = useSteady(() => onPick(row));
  const { icon, text, more, end, isChecked, isDimmed } = row;
  if (isChecked !== undefined)
    return (
      <ChoiceRow
        mark="check"
        chosen={isChecked}
        label={<Marked text={text} find={find} />}
        labelStyle={isDimmed && styles.dimmed}
        onPress={pick}
        style={styles.row}
      />
    );
  return (
    <Touch fade={0.7} aria-selected={isChosen || undefined} onPress={pick} style={styles.row}>
      {icon ? <Picture source={icon} size={20} tint={tone.quiet} /> : null}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.text}>
          <Marked text={text} find={find} />
        </Text>
        {more ? (
          <Text numberOfLines={1} style={styles.more}>
            {more}
          </Text>
        ) : null}
      </View>
      {end ? <Text style={styles.more}>{end}</Text> : null}
      {isChosen ? <Glyph name={ICONOGRAPHY.CHECK} size={18} color={tone.accent} /> : null}
    </Touch>
  );
}

const ROW = 52;

const styles = StyleSheet.create({
  dimmed: { color: tone.quiet },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmallRegular(),
    paddingTop: 16,
    paddingBottom: 4,
    color: tone.quiet,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: ROW, paddingVertical: 6 },
  texts: { flex: 1 },
  text: { ...fontSize.fontSizeMedium(), color: tone.ink },
  more: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  none: { paddingVertical: 32, textAlign: 'center', color: tone.quiet },
});
