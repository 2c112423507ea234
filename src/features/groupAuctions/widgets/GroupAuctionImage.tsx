import { StyleSheet, View } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Touch } from '#/components/buttons/Touch';
import { Pager } from '#/components/lists/Pager';
import { Photo } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import type { GroupAsset } from '#/domain/auction/records';
import { getImages, getImageUrl, isYoutubeUrl } from '#/domain/listing/media';
import { AuctionCancelled } from '#/features/auctions/widgets/card/CardPicture';
import { PlayMark, thumbnailOf } from '#/features/gallery/widgets/Preview';
import { cardWidth, insideOf, widthFor } from '#/features/listings/preload';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';

type Slide = { address?: string; isVideo?: boolean };

/** The pictures of an asset and then its video; a drawing while the seller edits it. */
function slidesOf({ media = {}, propertyId = '', isEditing }: GroupAsset, width: number): Slide[] {
  const { images, video } = media;
  const slides = [
    ...getImages(images).map(name => ({ address: getImageUrl(propertyId, name, widthFor(width)) })),
    ...[video]
      .flat()
      .filter(isYoutubeUrl)
      .slice(0, 1)
      .map(link => ({ address: thumbnailOf(link ?? undefined), isVideo: true })),
  ];
  return isEditing || !slides.length ? [{}] : slides;
}

type ImageProps = { item: GroupAsset; onMoveAuctionDetail: () => void };

export function GroupAuctionImage({ item, onMoveAuctionDetail }: ImageProps) {
  const width = insideOf(cardWidth(useWindowWidth()));
  const isCancelled = item.status === consts.CANCEL;
  const box = { width, height: Math.round((width * 9) / 16) };
  const slides = slidesOf(item, width);
  const draw = ({ address, isVideo }: Slide) => (
    // The words below open the asset too, and say which one it is.
    <Touch
      accessible={false}
      tabIndex={-1}
      aria-hidden
      isLarge
      fade={0.9}
      onPress={onMoveAuctionDetail}
      style={[styles.slide, box]}
    >
      <Photo
        source={address ? { uri: address } : IMAGES.NO_IMAGE_SS}
        missing={isVideo ? undefined : IMAGES.NO_IMAGE_SS}
        fit={address ? 'cover' : 'contain'}
        style={StyleSheet.absoluteFill}
      />
      {isVideo ? <PlayMark /> : null}
    </Touch>
  );
  return (
    <View style={[styles.ground, box]}>
      {isCancelled || slides.length < 2 ? (
        draw(slides[0] ?? {})
      ) : (
        <Pager items={slides} draw={draw} of={item.bidAuctionId} width={width} isLazy />
      )}
      {isCancelled ? <AuctionCancelled /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: tone.mist },
  slide: { alignItems: 'center', justifyContent: 'center' },
});
