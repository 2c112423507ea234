import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HEADER_HEIGHT } from '#/components/headers/HeaderRow';
import type { AuctionMedia } from '#/domain/listing/gallery';
import type { MediaProps } from '#/features/gallery/useGallery';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import { device } from '#/platform/device';

/** Where the button stands that follows the auction: below those of the header. */
export const BELL = { top: device.insets.top + HEADER_HEIGHT + 4, end: 14, size: 36 };

type AuctionMediaProps = MediaProps & {
  auction: AuctionMedia;
  /** How the auction stands. */
  tags?: ReactNode;
  /** The button that follows it. */
  bell?: ReactNode;
};

/** The pictures and videos of an auction or of a group, with what matters most about it over them. */
export const AuctionMediaWidget = ({ tags, bell, ...media }: AuctionMediaProps) => (
  <MediaBlock {...media}>
    <View style={styles.row}>
      <View style={styles.tags}>{tags}</View>
      {bell}
    </View>
  </MediaBlock>
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: BELL.top,
    start: 14,
    end: BELL.end,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'box-none',
  },
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6, pointerEvents: 'none' },
});
