import { type ReactNode, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SearchTextField } from '#/components/fields/SearchBox';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { findRows } from '#/domain/typing/find';
import { FormScroll } from '#/platform/keyboard';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { Sheet, type SheetProps } from './Sheet';

export type ListSheetProps<Row> = Omit<SheetProps, 'children'> & {
  rows?: readonly Row[];
  draw: (row: Row, index: number) => ReactNode;
  /** Returns a row's searchable text; with it the sheet has a search field. */
  search?: (row: Row) => string;
  /** The row that the list opens at. */
  startsAt?: Row;
  listStyle?: StyleProp<ViewStyle>;
};

/** A sheet with a short list. The caller handles presses on rows and closes the sheet. */
export function ListSheet<Row>({
  rows = [],
  draw,
  search,
  startsAt,
  listStyle,
  height,
  ...rest
}: ListSheetProps<Row>) {
  const windowHeight = useWindowHeight();
  return (
    // A fixed height, so that filtering the list doesn't move the search field.
    <Sheet {...rest} height={height ?? (search ? windowHeight * 0.85 : undefined)}>
      <List rows={rows} draw={draw} search={search} startsAt={startsAt} listStyle={listStyle} />
    </Sheet>
  );
}

type ListProps<Row> = Pick<ListSheetProps<Row>, 'draw' | 'search' | 'startsAt' | 'listStyle'> & {
  rows: readonly Row[];
};

function List<Row>({ rows, draw, search, startsAt, listStyle }: ListProps<Row>) {
  const scroller = useRef<ScrollView>(null);
  const reveal = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    scroller.current?.scrollTo({ y: layout.y - layout.height, animated: false });
  const [typed, setTyped] = useState('');
  const found = search ? findRows(rows, typed, search) : rows;
  return (
    <>
      {search ? (
        <SearchTextField
          placeholder={strings('searchRevamp.search')}
          value={typed}
          onChangeText={setTyped}
          style={styles.search}
        />
      ) : null}
      <FormScroll
        ref={scroller}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, listStyle]}
      >
        {found.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows of any kind, which hold no state of their own
          <View key={index} onLayout={row === startsAt ? reveal : undefined}>
            {draw(row, index)}
          </View>
        ))}
        {found.length ? null : <Text style={styles.none}>{strings('app.noDataFound')}</Text>}
      </FormScroll>
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginBottom: 8 },
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  none: { paddingVertical: 24, textAlign: 'center', color: tone.quiet },
});
