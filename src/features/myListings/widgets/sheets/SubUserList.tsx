/*
 * Shows the sub-users page by page and leaves the look of a row to the caller. It supplies what
 * its callers share: the hook that loads the pages, the label, the skeleton and the text for an
 * empty list.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ListPage } from '#/components/lists/ListPage';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import type { SubUserRow } from '#/domain/myListings/records';
import { strings } from '#/services/texts';
import { useSubUsers } from '../../useSubUsers';
import { NameListSkeleton } from '../placeholders';

/**
 * A count of 3 turns 'Sara ' into 'Sara (3)'; a count of 0 or none gives 'Sara'. A row without a
 * name has an empty name part.
 */
const labelOf = ({ fullName = '', count = 0 }: SubUserRow) =>
  fullName.trim() + (count > 0 ? ` (${count})` : '');

/** The paged sub-users inside a sheet. */
export function SubUserList({ draw }: { draw: (row: SubUserRow, label: string) => ReactNode }) {
  // Keys are positions, so rows without an id can be listed too.
  return (
    <ListPage
      testID="subUsers"
      pages={useSubUsers()}
      draw={row => draw(row, labelOf(row))}
      keyOf={(_, index) => index}
      rowHeight={52}
      gap={0}
      loading={<NameListSkeleton />}
      empty={<Text style={styles.none}>{strings('postProperty.item.noSubuserFound')}</Text>}
      contentStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  none: { paddingVertical: 48, textAlign: 'center', color: tone.quiet },
});
