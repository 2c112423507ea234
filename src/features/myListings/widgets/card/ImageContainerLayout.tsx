import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Badge } from '#/components/notices/Badge';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import { getImageUrl } from '#/domain/listing/media';
import type { MyListing } from '#/domain/myListings/records';
import { strings } from '#/services/texts';

/** The cover photo with the verified and property-type tags. */
export function ImageContainerLayout({ item: { id, userPropertyFiles, general } }: { item: MyListing }) {
  const name = userPropertyFiles?.[0]?.name;
  return (
    <View style={styles.frame}>
      <Glyph name={ICONOGRAPHY.IMAGE} size={36} color={tone.faint} />
      {id && name ? (
        <Picture
          source={{ uri: getImageUrl(id, name, 800, undefined, 70) }}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Text style={styles.missing}>{strings('postProperty.item.noImage')}</Text>
      )}
      {general?.status?.isVerified ? (
        <Badge look="white" tick text={strings('detailCarousal._verified')} style={styles.verified} />
      ) : null}
      {general?.propertyType ? (
        <Badge look="white" text={general.propertyType} style={styles.type} textStyle={styles.capitals} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    aspectRatio: 375 / 180,
    backgroundColor: tone.mist,
  },
  missing: { color: tone.quiet },
  verified: { position: 'absolute', top: 12, start: 12 },
  type: { position: 'absolute', top: 12, end: 12 },
  capitals: { textTransform: 'uppercase', color: tone.accent },
});
