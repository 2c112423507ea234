import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { BlockProps } from '#/features/listings/openListing';

type AddressRowProps = BlockProps & { link: string; glyph: string; onPress?: () => void };

/** The address with a link to a map. */
export const AddressRow = ({ listing: { view }, link, glyph, onPress }: AddressRowProps) => (
  <View style={styles.row}>
    <Text style={styles.address}>{view.info.address}</Text>
    {onPress ? (
      <Touch role="link" onPress={() => onPress()} style={styles.link}>
        <Text style={styles.linkText}>{link}</Text>
        <Picture source={glyph} size={14} tint={tone.accent} mirror="rtl" />
      </Touch>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  address: { flex: 1, color: tone.slate },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmallRegular(), color: tone.accent },
});
