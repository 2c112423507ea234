import { StyleSheet, View } from 'react-native';
import { Badge, type BadgeProps } from '#/components/notices/Badge';
import type { PlotItem } from '#/domain/development/records';
import { getChipDynamicUI, type Look, standingOf } from '#/domain/listing/statuses';
import { selectSession } from '#/features/session/selectors';
import { same } from '#/services/formats';
import { useApp } from '#/state/actions';

/** The badge for each text colour of a status. */
const LOOKS: Partial<Record<string, BadgeProps['look']>> = {
  COLOR_GREEN_600: 'green',
  COLOR_RED_600: 'red',
  ORANGE_SELECTED_PLOT: 'gold',
  COLOR_BLUE_400: 'accent',
};

export const StatusChip = ({ text, look }: { text: string; look: Look }) => (
  <Badge text={text} look={LOOKS[look.colour]} />
);

/** The status chips of a unit or plot; the user's own reservation is blue. */
export function ChildTags({ item: { propertyInfo, reservation } }: { item: PlotItem }) {
  const isOwn = useApp(state => same(reservation?.userId, selectSession(state).userId));
  const about = { standing: standingOf(propertyInfo), isOwn };
  return (
    <View style={styles.tags}>
      {propertyInfo?.tags?.map(({ type = '', name }) =>
        name ? <StatusChip key={name} text={name} look={getChipDynamicUI(type, about)} /> : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
