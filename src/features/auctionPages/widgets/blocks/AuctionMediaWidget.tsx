import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import type { AuctionMedia } from '#/domain/listing/gallery';
import type { MediaProps } from '#/features/gallery/useGallery';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import { HEADER_HEIGHT } from '#/features/listings/widgets/header/DetailHeader';
import { device } from '#/platform/device';

/** Where the button stands that follows the auction: below those of the header. */
export const BELL = { top: device.insets.top + HEADER_HEIGHT + 4, end: 14, size: 36 };

type AuctionMediaProps = MediaProps & {
  auction: AuctionMedia;
  /** Laid over the foot of the media: how the auction stands. */
  tags?: ReactNode;
  /** The button that follows it. */
  bell?: ReactNode;
};

/** The pictures and videos of an auction or of a group, with what matters most about it over them. */
export const AuctionMediaWidget = ({ tags, bell, ...media }: AuctionMediaProps) => (
  <MediaBlock {...media}>
    {bell ? <View style={styles.bell}>{bell}</View> : null}
    <View style={styles.tags}>{tags}</View>
  </MediaBlock>
);

const styles = StyleSheet.create({
  bell: { position: 'absolute', top: BELL.top, end: BELL.end },
  tags: {
    position: 'absolute',
    start: 16,
    end: 90,
    bottom: MEDIA_OVERLAP + 10,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    pointerEvents: 'none',
  },
});
