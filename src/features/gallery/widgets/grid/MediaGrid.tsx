import { FlatList, StyleSheet, View } from 'react-native';
import { VideoComponent } from '#/components/pictures/VideoComponent';
import type { ListingView } from '#/domain/listing/listing';
import {
  type GalleryRow,
  type GalleryTile,
  getValidVideoId,
  type MediaEntry,
  splitMediaDataForGallery,
} from '#/domain/listing/media';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { Preview } from '../Preview';

type MediaGridProps = {
  view: ListingView;
  galleryFiles: readonly MediaEntry[];
  /** Called with the tile's place among the videos and then the images. */
  onOpen: (index: number) => void;
};

const HEIGHTS: Record<string, number | undefined> = {
  [consts.VIEW_TYPE_SINGLE]: 200,
  [consts.VIEW_TYPE_DOUBLE]: 150,
  [consts.VIEW_TYPE_TRIPLE]: 300,
};

/** The videos, then the images in rows of one, two and three. */
export function MediaGrid({ view, galleryFiles, onOpen }: MediaGridProps) {
  const width = useWindowWidth();
  const owner = { propertyId: view.id, isCompound: view.isWhole, isUnitDetail: view.kind === 'unit' };
  const rows = splitMediaDataForGallery(galleryFiles, owner, width).filter(({ tiles }) => tiles.length);

  const tile = ({ id, image }: GalleryTile) =>
    'url' in image ? (
      <VideoComponent
        key={id}
        url={getValidVideoId(image.url)}
        width={width - 8}
        height={(width * 9) / 16 - 5}
        videoContainer={styles.video}
      />
    ) : (
      <Preview
        key={id}
        address={image.uri}
        aria-label={strings('bigGallery.photo', { number: id })}
        onPress={() => onOpen(id - 1)}
        style={styles.tile}
      />
    );
  const renderView = ({ item: { type, tiles } }: { item: GalleryRow }) => (
    <View style={[styles.row, { height: HEIGHTS[type] }]}>
      {tiles.length > 2 ? <View style={styles.column}>{tiles.slice(0, 2).map(tile)}</View> : null}
      {tiles.slice(tiles.length > 2 ? 2 : 0).map(tile)}
    </View>
  );
  return <FlatList data={rows} renderItem={renderView} showsVerticalScrollIndicator={false} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, paddingHorizontal: 4, paddingVertical: 2 },
  column: { flex: 1, gap: 4 },
  tile: { flex: 1 },
  video: { borderRadius: 0 },
});
