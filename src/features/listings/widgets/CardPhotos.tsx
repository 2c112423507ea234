import { StyleSheet, View } from 'react-native';
import { IMAGES } from '#/components/assets/images';
import { Touch } from '#/components/buttons/Touch';
import { Pager } from '#/components/lists/Pager';
import { Photo } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { type ListingView, pictureOf } from '#/domain/listing/listing';
import { testIds } from '#/services/names/testIds';
import { widthFor } from '../preload';

type CardPhotosProps = {
  view: ListingView;
  width: number;
  height: number;
  /** More are left for the listing's own page. */
  most?: number;
  onPress?: () => void;
  onSwipe?: () => void;
};

/** The pictures of a listing; a drawing stands for those that are missing. */
export function CardPhotos({ view, width, height, most = 20, onPress, onSwipe }: CardPhotosProps) {
  const photos = view.photos.slice(0, most);
  const box = { width, height };
  // Pictures lie: of one that fills a narrow or high frame the sides are cut.
  const whole = widthFor(Math.max(width, height * 1.5));
  const draw = (photo: string) => (
    // The words beside it open the listing too, and say which one it is.
    <Touch accessible={false} tabIndex={-1} aria-hidden isLarge fade={0.9} onPress={onPress} style={box}>
      <Photo
        testID={testIds.virediroImageItem}
        source={photo ? { uri: pictureOf(view, photo, whole) } : IMAGES.ZOZI_NO_IMAGE_SRP_EN}
        missing={IMAGES.ZOZI_NO_IMAGE_SRP_EN}
        fit={photo ? 'cover' : 'contain'}
        style={box}
      />
    </Touch>
  );
  return (
    <View style={[styles.ground, box]}>
      {photos.length > 1 ? (
        <Pager items={photos} draw={draw} of={view.id} width={width} onChange={onSwipe} isLazy />
      ) : (
        draw(photos[0] ?? '')
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: tone.mist, overflow: 'hidden' } });
