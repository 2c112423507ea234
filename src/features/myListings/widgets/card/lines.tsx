import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { advertiserOf, expiryOf, referenceOf } from '#/domain/myListings/card';
import type { MyListing } from '#/domain/myListings/records';
import { getDateTimeFormat } from '#/services/dates';
import { strings } from '#/services/texts';

export const Pair = ({ label, value }: { label: string; value: string }) => (
  <Text numberOfLines={1} style={styles.label}>
    {label}: <Text style={styles.value}>{value}</Text>
  </Text>
);

/** Who advertises the listing, and in which role. */
export function CardTag({ item }: { item: MyListing }) {
  const { name, role } = advertiserOf(item);
  return (
    <View style={[styles.row, styles.advertiser]}>
      {name ? <Pair label={strings('postProperty.item.advertisedBy')} value={name} /> : null}
      {role === undefined ? null : <Pair label={strings('postProperty.item.postedAs')} value={role} />}
    </View>
  );
}

/** The listing's reference, with its expiry date where it has one. */
export function ReferenceLine({ item }: { item: MyListing }) {
  const reference = referenceOf(item);
  const expiry = expiryOf(item);
  if (!expiry) return reference ? <Pair label={strings('postProperty.item.id')} value={reference} /> : null;
  return (
    <View style={styles.row}>
      <View>
        <Text style={styles.label}>{strings('postProperty.item.id')}:</Text>
        <Text style={styles.value}>{reference}</Text>
      </View>
      <View style={styles.end}>
        <Text style={styles.label}>{strings('postProperty.item.expiryDate')}:</Text>
        <Text style={[styles.value, (item.isExpiringAlert || item.isExpired) && styles.due]}>
          {getDateTimeFormat(expiry)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  advertiser: {
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: tone.accentTint,
  },
  end: { alignItems: 'flex-end' },
  label: { ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.quiet },
  value: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), color: tone.ink },
  due: { color: tone.red },
});
