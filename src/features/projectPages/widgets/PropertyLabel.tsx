import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import { labelsOf } from '#/domain/development/labels';
import type { BlockProps } from '#/features/listings/openListing';
import { useMark } from '#/features/saved/useMark';
import { selectSession } from '#/features/session/selectors';
import { useApp } from '#/state/actions';

/** The package, seen and status labels of a project, unit, plan or plot. */
export function PropertyLabel({ listing: { view, ready } }: BlockProps) {
  // Opening the page marks the listing as seen; the label tells whether it was seen before.
  const [wasSeen] = useState(useMark('seen', view.id));
  const userId = useApp(state => selectSession(state).userId);
  const labels = labelsOf(view, { wasSeen, userId });
  if (ready && !labels.length) return null;
  return (
    <View testID="propertyLabels" style={styles.row}>
      {labels.map(label => (
        <Badge key={label.text} {...label} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, minHeight: 24 } });
