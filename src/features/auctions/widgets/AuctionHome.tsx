/*
 * Shows one auctioned property as a small row, its first picture beside its title and address.
 * Everything comes from the record passed in; a missing picture falls back to a stock image and a
 * missing address drops its line.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Photo } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { AuctionRecord } from '#/domain/auction/records';
import { getImages, getImageUrl } from '#/domain/listing/media';
import { widthFor } from '#/features/listings/preload';

/** Names what is sold, where one promises money for it. */
export function AuctionHome({ auction, style }: { auction: AuctionRecord; style?: StyleProp<ViewStyle> }) {
  const { title, address, property, propertyId } = auction;
  const [file] = getImages(property?.propertyFiles?.images);
  // An address for the picture needs both the property's id and a file name. Only undefined counts
  // as a missing id, so an id of 0 still passes.
  const isKnown = propertyId !== undefined && file;
  return (
    <View style={[styles.row, style]}>
      <Photo
        source={isKnown ? { uri: getImageUrl(propertyId, file, widthFor(WIDTH)) } : IMAGES.NO_IMAGE_SS}
        missing={IMAGES.NO_IMAGE_SS}
        style={styles.photo}
      />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {address ? (
          <Text numberOfLines={1} style={styles.address}>
            {address}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * Shared by the style and the picture's request, so that both follow one number. The styles below
 * read it while the module loads, so it must stand above them.
 */
const WIDTH = 72;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: WIDTH, height: 54, borderRadius: 12 },
  words: { flex: 1 },
  title: fonts.fontFamilySemiBold(),
  address: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
