import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';
import { AddressRow } from './AddressRow';
import { updateLine } from './updates';

export type PropertyStatusProps = BlockProps & {
  /** For pages without a price block, which otherwise shows the title. */
  hasTitle?: boolean;
  /** Opens the map. */
  onPress?: () => void;
};

/** The listing's kind, address and time of update; for a project its developer. */
export function PropertyStatus({ listing, hasTitle, onPress }: PropertyStatusProps) {
  const { view, record, kind } = listing;
  const { title, propertySubType } = view.info;
  // An auction's page ends with the time of the auction itself.
  const update = kind === 'auction' ? '' : updateLine(strings('propertyInfo.updated'), record.updatedAt);
  const updated = update ? <Text style={styles.quiet}>{update}</Text> : null;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text style={styles.kind}>{propertySubType}</Text>
        {view.isWhole ? null : updated}
      </View>
      {hasTitle ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {view.isWhole ? <Text style={styles.quiet}>{view.contact.name}</Text> : null}
      <AddressRow
        listing={listing}
        link={strings('propertyInfo.seeOnMap')}
        glyph={ICONOGRAPHY.MAP_MARKER}
        onPress={onPress}
      />
      {view.isWhole ? updated : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  kind: {
    ...fonts.fontFamilyBold(),
    flexShrink: 1,
    color: tone.accent,
    textTransform: 'uppercase',
    letterSpacing: 2,
  },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraLarge(), lineHeight: 25 },
  quiet: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
