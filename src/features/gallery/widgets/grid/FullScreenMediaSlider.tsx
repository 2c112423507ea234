import { type Ref, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoComponent } from '#/components/pictures/VideoComponent';
import { getValidVideoId } from '#/domain/listing/media';
import { useWindowHeight, useWindowWidth } from '#/platform/windowSize';
import { trackScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { thumbnailOf } from '../Preview';
import { ZoomPager, type ZoomPagerHandle } from '../ZoomPager';

type SliderProps = {
  ref?: Ref<ZoomPagerHandle>;
  /** Image addresses; the first may be a video's link. */
  imageList2: readonly string[];
  /** The page in view. To show another, call `setIndex` on the handle. */
  selectedIndex: number;
  pageSelected: (index: number) => void;
  /** True while an image is zoomed, or held in landscape. */
  setISFullScreen: (isFullScreen: boolean) => void;
  propertyStatus?: string;
  parentScreen?: string;
};

/** The pages of the full-screen viewer. The video plays only while its page is in view. */
export function FullScreenMediaSlider(props: SliderProps) {
  const { ref, imageList2, selectedIndex, pageSelected, setISFullScreen, propertyStatus, parentScreen } =
    props;
  const [windowWidth, windowHeight] = [useWindowWidth(), useWindowHeight()];
  // In landscape the player leaves room for the bars, and for a swipe beside it.
  const width = Math.min(windowWidth, windowHeight);
  const [first] = imageList2;
  const video = getValidVideoId(first);

  const hasZoom = useRef(false);
  const held = windowWidth > windowHeight ? () => setISFullScreen(true) : undefined;
  const released = () => setISFullScreen(hasZoom.current);
  const zoomed = (isZoomed: boolean) => {
    hasZoom.current = isZoomed;
    setISFullScreen(isZoomed);
    const screen =
      parentScreen === consts.INTERNATIONAL_PAGE
        ? events.GALLERY_INTERNATIONAL_ZOOM_SCREEN
        : events.GALLERY_ZOOM_SCREEN;
    if (isZoomed) trackScreenName(`${screen}_${propertyStatus ?? ''}`);
  };

  return (
    <View style={styles.slider}>
      <View style={styles.slider} onTouchStart={held} onTouchEnd={released} onTouchCancel={released}>
        <ZoomPager
          ref={ref}
          addresses={imageList2.map((address, at) => (video && at === 0 ? thumbnailOf(first) : address))}
          start={selectedIndex}
          onChange={pageSelected}
          onZoom={zoomed}
        />
      </View>
      {video && selectedIndex === 0 ? (
        // The pager takes every touch on its pages, so the player lies above it.
        <View style={styles.over}>
          <VideoComponent
            url={video}
            width={width}
            height={(width * 9) / 16}
            videoContainer={styles.player}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { flex: 1, zIndex: 0 },
  over: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  player: { borderRadius: 0 },
});
