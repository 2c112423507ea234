import { memo, type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit';
import { useSteady } from '#/components/choices/useSteady';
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

/** The library drops its zoom whenever it renders again, so all of these props must keep their identity. */
const SteadyPager = memo(({ ref, addresses, start, onChange, onZoom, onDrag }: ZoomPagerProps) => (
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
));

/**
 * Swiped images that zoom by pinch or double tap. It keeps its first `addresses`: give it a new `key` for others.
 * It needs a `GestureHandlerRootView` above it, in browsers too.
 */
export function ZoomPager({ ref, addresses, start, ...handlers }: ZoomPagerProps) {
  const [first] = useState({ addresses, start });
  const onChange = useSteady(handlers.onChange);
  const onZoom = useSteady(handlers.onZoom);
  const onDrag = useSteady(() => handlers.onDrag?.());
  return <SteadyPager ref={ref} {...first} onChange={onChange} onZoom={onZoom} onDrag={onDrag} />;
}

const styles = StyleSheet.create({ picture: { backgroundColor: tone.clear } });
