/*
 * Draws the head of an auction's card as layers: a 16:9 photo at the bottom, a dimming layer if
 * the auction was cancelled, then the status label and the tags. The address of the picture is
 * worked out first, and whether there is one decides both the image shown and how it fits. The
 * layers over the photo take no touches, so a press passes through them to what lies below.
 */
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Badge } from '#/components/notices/Badge';
import { Photo, Picture } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { type CardPlace, cardTags } from '#/domain/auction/card';
import { type AuctionItem, isGroup } from '#/domain/auction/records';
import { getImages, getImageUrl } from '#/domain/listing/media';
import { widthFor } from '#/features/listings/preload';
import { AuctionStatusLabel } from '#/features/listings/widgets/header/AuctionStatusLabel';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** The first picture of what is sold, or of a group. */
function pictureOf(item: AuctionItem, width: number) {
  // The default works only for undefined: an item without a propertyId uses its own id, while a
  // null would be kept and passed on.
  const { id, groupImages, property, propertyId = id } = item;
  // Only the first file is used. A group without images falls back to an empty array, since
  // undefined cannot be taken apart this way.
  const [file] = isGroup(item) ? (groupImages ?? []) : getImages(property?.propertyFiles?.images);
  // While an item is edited its picture is held back even if it has one, and the card shows the
  // "no image" picture instead.
  if (!file || item.isEditing) return undefined;
  return isGroup(item)
    ? getImageUrl(id, file, width, consts.IS_GROUP_AUCTION)
    : getImageUrl(propertyId, file, width);
}

/** The head of a card: the picture, with its status and labels over it. */
export function CardPicture({ item, place, width }: { item: AuctionItem; place: CardPlace; width: number }) {
  const uri = pictureOf(item, widthFor(width));
  // A group passes 0 to the status label as its bidder count, whatever its activeBidders says.
  const isWhole = isGroup(item);
  return (
    <View style={styles.ground}>
      <Photo
        source={uri ? { uri } : IMAGES.NO_IMAGE_SS}
        missing={IMAGES.NO_IMAGE_SS}
        fit={uri ? 'cover' : 'contain'}
        style={styles.photo}
      />
      {item.status === consts.CANCEL ? <AuctionCancelled /> : null}
      <View style={styles.labels}>
        <AuctionStatusLabel status={item.status ?? ''} bidderCount={isWhole ? 0 : item.activeBidders} />
        {cardTags(item, place).map(key => (
          <Badge
            key={key}
            look="white"
            tick={key === 'zaruva.sold'}
            text={strings(key)}
            textStyle={key === 'zaruva.sold' ? undefined : styles.kind}
          />
        ))}
      </View>
    </View>
  );
}

/** Laid over the pictures of an auction that was cancelled. */
export const AuctionCancelled = () => (
  <View style={styles.cancelled}>
    <Picture source={isRTL() ? IMAGES.AUCTION_CANCELLED_AR : IMAGES.AUCTION_CANCELLED} />
  </View>
);

/**
 * The height of the ground follows from its width: 320 wide gives 180 high. The labels wrap before
 * the last 60 points of the row, and start and end swap sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  ground: { aspectRatio: 16 / 9, backgroundColor: tone.mist },
  photo: { width: '100%', height: '100%' },
  labels: {
    position: 'absolute',
    top: 12,
    start: 12,
    end: 60,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    pointerEvents: 'none',
  },
  kind: { color: tone.ink },
  cancelled: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: faded(tone.ink, 0.45),
    pointerEvents: 'none',
  },
});
