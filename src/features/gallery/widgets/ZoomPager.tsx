import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit';
import { tone } from '#/components/theme/colors';
import { isRTL } from '#/platform/direction';
import { useWindowHeight, useWindowWidth } from '#/platform/windowSize';
import { Preview } from './Preview';

export type ZoomPagerHandle = GalleryRefType;

type ZoomPagerProps = {
  ref?: Ref<ZoomPagerHandle>;
  addresses: (string | undefined)[];
  start: number;
  onChange: (index: number) => void;
  onZoom: (isZoomed: boolean) => void;
  onDrag?: () => void;
};

/** One image, whole, across the screen. */
export function FullPicture({ address }: { address?: string }) {
  const [width, height] = [useWindowWidth(), useWindowHeight()];
  const size = { width, height: Math.min(width, height) };
  return <Preview testID="fullPicture" address={address} fit="contain" style={[styles.picture, size]} />;
}

const draw = (address?: string) => <FullPicture address={address} />;

/** Swiped images that zoom by pinch or double tap. It needs a `GestureHandlerRootView` above it, in browsers too. */
export const ZoomPager = ({ ref, addresses, start, onChange, onZoom, onDrag }: ZoomPagerProps) => (
  <Gallery
    ref={ref}
    data={addresses}
    renderItem={draw}
    initialIndex={start}
    rtl={isRTL()}
    gap={16}
    maxScale={3}
    windowSize={3}
    onIndexChange={onChange}
    onZoomBegin={() => onZoom(true)}
    onZoomEnd={() => onZoom(false)}
    onPanStart={onDrag}
  />
);

const styles = StyleSheet.create({ picture: { backgroundColor: tone.clear } });
