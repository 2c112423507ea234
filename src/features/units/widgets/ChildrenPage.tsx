import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { files } from '#/components/assets/files';
import { NewHeader } from '#/components/headers/NewHeader';
import { ListPage } from '#/components/lists/ListPage';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Page } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import type { Id } from '#/domain/listing/listingRecord';
import { UnitListSkeleton } from '#/features/projects/widgets/placeholders';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { CHILD_KINDS, type ChildKind, headingOf } from '../kinds';
import type { ChildList } from '../useChildList';
import { ChildCard } from './card/ChildCard';

type ChildrenPageProps = {
  kind: ChildKind;
  parentId?: Id;
  list: ChildList;
  /** Takes all filters away. */
  onClear: () => void;
  /** At the end of the header. */
  end?: ReactNode;
  /** The filter bar, and the sheets that it opens. */
  children: ReactNode;
};

/** The frame of the full list of a project's units or a plan's plots. */
export function ChildrenPage({ kind, parentId = '', list, onClear, end, children }: ChildrenPageProps) {
  const { parentScreen, listScreen, texts } = CHILD_KINDS[kind];
  const [title, hint] = texts.empty;
  const place = { screen: kind === 'unit' ? listScreen : consts.MDP_PAGE, previous: parentScreen };
  return (
    <Page style={styles.page}>
      <NewHeader title={headingOf(kind, list.count)} handleBackNav end={end} />
      <View style={styles.bar}>{children}</View>
      <ListPage
        pages={list}
        keyOf={item => item.id}
        rowHeight={210}
        head={<View style={styles.space} />}
        draw={item => (
          <ChildCard
            kind={kind}
            item={item}
            parentId={parentId}
            place={place}
            backScreen={listScreen}
            listLength={list.rows.length}
            style={styles.inset}
          />
        )}
        loading={<UnitListSkeleton firstStyle={styles.none} />}
        empty={
          <OutcomePage
            frame="body"
            tone="empty"
            picture={files.nothing}
            title={strings(title)}
            lines={[strings(hint)]}
            buttons={[{ text: strings('searchRevamp.clearAll'), onPress: onClear }]}
          />
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
    alignContent: 'center',
  },
  space: { height: 12 },
  inset: { marginHorizontal: 16 },
  none: { height: 0 },
});
