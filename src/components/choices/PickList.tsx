import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { finds, Marked } from '#/components/words/Marked';
import { Text } from '#/components/words/Text';
import { same } from '#/services/formats';
import { strings } from '#/services/texts';

type Id = string | number;
export type PickRow = {
  id: Id;
  text: string;
  /** A second line, and a word at the end. */
  more?: string | null;
  end?: string | null;
  icon?: PictureSource;
};
export type PickSection<Row extends PickRow> = {
  title?: string | null;
  rows: readonly Row[];
  /** Its rows answer what was typed already, whatever their texts say. */
  isFound?: boolean;
};

export type PickListProps<Row extends PickRow> = {
  sections: readonly PickSection<Row>[];
  /** What was typed. */
  find?: string;
  onPick: (row: Row) => void;
  /** Ids of rows that are chosen. */
  chosen?: readonly Id[];
  /** Scrolls with the rows, above them. */
  head?: ReactElement | null;
  /** Stands in a list without rows: what it says, or another view. */
  none?: string | ReactElement | null;
  style?: StyleProp<ViewStyle>;
};

/** A long list to find one thing in. It fills the height that it is given. */
export function PickList<Row extends PickRow>({
  sections,
  find = '',
  onPick,
  chosen = [],
  head,
  none = strings('searchRevamp.noMatchFound'),
  style,
}: PickListProps<Row>) {
  const lines = sections.flatMap(({ title, rows, isFound }): (string | Row)[] => {
    const found = isFound || !find.trim() ? rows : rows.filter(({ text }) => finds(text, find));
    return title && found.length ? [title, ...found] : [...found];
  });
  return (
    <FlashList
      data={lines}
      getItemType={line => (typeof line === 'string' ? 'title' : 'row')}
      keyExtractor={line => (typeof line === 'string' ? `title ${line}` : String(line.id))}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.list, style]}
      ListHeaderComponent={head}
      ListEmptyComponent={
        typeof none === 'string' ? (
          <Text aria-live="polite" style={styles.none}>
            {none}
          </Text>
        ) : (
          none
        )
      }
      renderItem={({ item }) =>
        typeof item === 'string' ? (
          <Text role="heading" style={styles.title}>
            {item}
          </Text>
        ) : (
          <PickLine row={item} find={find} isChosen={chosen.some(id => same(id, item.id))} onPick={onPick} />
        )
      }
    />
  );
}

type LineProps<Row> = { row: Row; find?: string; isChosen?: boolean; onPick: (row: Row) => void };

/** One row of such a list, also for lists of a few rows. */
export const PickLine = <Row extends PickRow>({ row, find, isChosen, onPick }: LineProps<Row>) => (
  <Touch fade={0.7} aria-selected={isChosen || undefined} onPress={() => onPick(row)} style={styles.row}>
    {row.icon ? <Picture source={row.icon} size={20} tint={tone.quiet} /> : null}
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.text}>
        <Marked text={row.text} find={find} />
      </Text>
      {row.more ? (
        <Text numberOfLines={1} style={styles.more}>
          {row.more}
        </Text>
      ) : null}
    </View>
    {row.end ? <Text style={styles.more}>{row.end}</Text> : null}
    {isChosen ? <Glyph name={ICONOGRAPHY.CHECK} size={18} color={tone.accent} /> : null}
  </Touch>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmallRegular(),
    paddingTop: 16,
    paddingBottom: 4,
    color: tone.quiet,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 6 },
  texts: { flex: 1 },
  text: { ...fontSize.fontSizeMedium(), color: tone.ink },
  more: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  none: { paddingVertical: 32, textAlign: 'center', color: tone.quiet },
});
