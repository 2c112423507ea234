import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { IMAGES } from '#/components/assets/images';
import { Pager, type PagerHandle } from '#/components/lists/Pager';
import { useTick } from '#/components/pages/clocks';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { useSight } from '#/components/pages/sight';
import { Picture } from '#/components/pictures/Picture';
import { IMAGE, type Media, VIDEO } from '#/domain/listing/gallery';
import { pictureAddress } from '#/domain/listing/galleryFiles';
import { isYoutubeUrl, type MediaEntry } from '#/domain/listing/media';
import { pageWidth } from '#/features/listings/preload';
import { isRTL } from '#/platform/direction';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useGalleryEvent } from '../../useGallery';
import { Counter } from '../Counter';
import { PlayMark, Preview, thumbnailOf } from '../Preview';

type CarouselProps = {
  media: Omit<Media, 'gallery'>;
  medialFiles: readonly MediaEntry[];
  height: number;
  /** Called without an entry for a tap on the counter. */
  onImagePress: (entry?: MediaEntry) => void;
};

const TURN_EVERY = 3000;

/** The images and videos at the top of a detail page. An auction's turn by themselves until somebody swipes them. */
export function CarousalItemWidget({ media, medialFiles, height, onImagePress }: CarouselProps) {
  const width = useWindowWidth();
  const track = useGalleryEvent();
  const pager = useRef<PagerHandle>(null);
  const [at, setAt] = useState(0);
  const count = medialFiles.length;
  const isStill = useReducedMotion();
  const [isTouched, setIsTouched] = useState(false);
  const [wasSwiped, setWasSwiped] = useState(false);
  const isTurning = Boolean(media.auction) && count > 1 && !isStill && !isTouched && !wasSwiped;
  const { view, isSeen } = useSight(isTurning);
  useTick(isTurning && isSeen ? TURN_EVERY : null, () => pager.current?.go((at + 1) % count));

  const turned = (next: number, isSwiped: boolean) => {
    const { type, content } = medialFiles[next] ?? {};
    if (isSwiped) {
      setWasSwiped(true);
      track(events.IMG_SWIPE_EVENT, { marker: at > next ? 'left' : 'right', type, type_id: content });
    }
    setAt(next);
  };

  const linked = medialFiles.findLast(({ type, content }) => type === VIDEO && isYoutubeUrl(content));
  const cancelled = media.auction?.status === consts.CANCEL && (
    <Picture source={isRTL() ? IMAGES.AUCTION_CANCELLED_AR : IMAGES.AUCTION_CANCELLED} />
  );
  const draw = (entry: MediaEntry, index: number) => {
    const isVideo = entry.type === VIDEO;
    if (!isVideo && entry.type !== IMAGE) return null;
    return (
      <Preview
        address={isVideo ? thumbnailOf(linked?.content) : pictureAddress(media, entry, pageWidth())}
        isVideo={isVideo}
        aria-label={isVideo ? strings('app.video') : strings('bigGallery.photo', { number: index + 1 })}
        onPress={() => onImagePress(entry)}
        style={{ width, height }}
      >
        {cancelled || (isVideo && <PlayMark />)}
      </Preview>
    );
  };

  return (
    <View
      ref={view}
      onTouchStart={() => setIsTouched(true)}
      onTouchEnd={() => setIsTouched(false)}
      onTouchCancel={() => setIsTouched(false)}
      testID="mediaCarousel"
      style={{ height }}
    >
      <Pager
        ref={pager}
        items={medialFiles}
        draw={draw}
        width={width}
        onChange={turned}
        counterStyle={styles.dots}
      />
      <Counter
        current={Math.min(at + 1, count)}
        count={count}
        onPress={() => onImagePress()}
        style={styles.counter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { bottom: MEDIA_OVERLAP + 14 },
  counter: { position: 'absolute', bottom: MEDIA_OVERLAP + 8, end: 16 },
});
