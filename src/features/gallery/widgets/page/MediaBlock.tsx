import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Photo } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { type AuctionMedia, getUpdatedCarousel, VIDEO } from '#/domain/listing/gallery';
import type { MediaEntry } from '#/domain/listing/media';
import { useWindowWidth } from '#/platform/windowSize';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { getPropertyDetailCarousalHeight } from '#/services/operators';
import { gridParams, type MediaProps, mediaOf, useOpenGallery } from '../../useGallery';
import { CarousalItemWidget } from './CarousalItemWidget';

type MediaBlockProps = MediaProps & {
  /** A ready list in place of the gallery's videos and images. */
  media?: readonly MediaEntry[];
  /** False opens the grid gallery instead of the tabbed one. */
  isRevampGallery?: boolean;
  /** Laid over the media, such as an auction's follow button. */
  children?: ReactNode;
};

const videoEvent = ({ isGroupAuction, groupAuctionId, isZaRuva, status, auctionId }: AuctionMedia) => ({
  screenType: isGroupAuction ? consts.GDP_PAGE : consts.ADP_PAGE,
  group_auction_id: groupAuctionId ?? null,
  seller_type: isZaRuva ? consts.ZARUVA_STRING : consts.SELVAR,
  status,
  auction_id: auctionId ?? null,
});

/** The media at the top of a detail page; a tap opens the gallery on that entry. */
export function MediaBlock({ media: given, isRevampGallery = true, children, ...props }: MediaBlockProps) {
  const navigation = useAppNavigation();
  const openGallery = useOpenGallery(props);
  const media = mediaOf(props);
  const entries = given?.length ? given : getUpdatedCarousel(media);
  const height = getPropertyDetailCarousalHeight(useWindowWidth());

  const moveToNewGallery = (entry?: MediaEntry) => {
    if (!isRevampGallery)
      return navigation.navigate(routes.PROPERTY_GRID_GALLERY_ROUTE, gridParams(props.listing));
    const isVideo = entry?.type === VIDEO;
    openGallery(isVideo ? 'videos' : 'images', entry);
    if (isVideo && media.auction) trackEventName(events.AUCTION_VIDEO_CLICKED, videoEvent(media.auction));
  };

  return (
    <View style={[styles.ground, { height }]}>
      {entries.length ? (
        <CarousalItemWidget
          media={media}
          medialFiles={entries}
          height={height}
          onImagePress={moveToNewGallery}
        />
      ) : (
        <Photo source={IMAGES.NO_IMAGE_SS} fit="contain" style={styles.missing} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { justifyContent: 'center', backgroundColor: tone.mist },
  missing: { alignSelf: 'center', width: '53%', height: '53%' },
});
