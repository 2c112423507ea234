import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { scheduleOnRN } from 'react-native-worklets';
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
  /** A picture has come, or can't be had. */
  onLoadEnd?: (address?: string) => void;
};

/** One image, whole, across the screen. */
export function FullPicture({ address, onLoadEnd }: { address?: string; onLoadEnd?: () => void }) {
  const [width, height] = [useWindowWidth(), useWindowHeight()];
  const size = { width, height: Math.min(width, height) };
  return (
    <Preview
      testID="fullPicture"
      address={address}
      fit="contain"
      onLoadEnd={onLoadEnd}
      style={[styles.picture, size]}
    />
  );
}

/** Long presses are not used, and a recognized one would cancel the touch for the views around the pager. */
const NEVER = 3_600_000;

/** The library drops its zoom whenever it renders again, so all of these props must keep their identity. */
const SteadyPager = memo((props: ZoomPagerProps) => {
  const { ref, addresses, start, onChange, onZoom, onDrag, onLoadEnd } = props;
  const pager = useRef<GalleryRefType>(null);
  useImperativeHandle(ref, () => pager.current as GalleryRefType);

  // A double tap should end any zoom, but the library enlarges a half-zoomed image and reports no double taps.
  // Nothing else enlarges an image between two pinches, so that growth is turned into a reset.
  const pinchedTo = useRef(1);
  const forgetPinch = () => {
    pinchedTo.current = 1;
  };
  const scaled = (scale: number) => {
    if (pinchedTo.current <= 1 || scale < pinchedTo.current + 0.01) return;
    forgetPinch();
    pager.current?.reset(true);
  };

  return (
    <Gallery
      ref={pager}
      data={addresses}
      renderItem={address => <FullPicture address={address} onLoadEnd={() => onLoadEnd?.(address)} />}
      initialIndex={start}
      rtl={isRTL()}
      gap={16}
      maxScale={3}
      windowSize={3}
      onIndexChange={onChange}
      onZoomBegin={() => onZoom(true)}
      onZoomEnd={() => {
        forgetPinch();
        onZoom(false);
      }}
      onPanStart={onDrag}
      onPinchStart={forgetPinch}
      onPinchEnd={() => {
        pinchedTo.current = pager.current?.getState().scale ?? 1;
      }}
      onUpdate={({ scale }) => {
        'worklet';
        scheduleOnRN(scaled, scale);
      }}
      longPressDuration={NEVER}
    />
  );
});

/**
 * Swiped images that zoom by pinch or double tap. It keeps its first `addresses`: give it a new `key` for others.
 * It needs a `GestureHandlerRootView` above it, in browsers too.
 */
export function ZoomPager({ ref, addresses, start, ...handlers }: ZoomPagerProps) {
  const [first] = useState({ addresses, start });
  const onChange = useSteady(handlers.onChange);
  const onZoom = useSteady(handlers.onZoom);
  const onDrag = useSteady(() => handlers.onDrag?.());
  const onLoadEnd = useSteady((address?: string) => handlers.onLoadEnd?.(address));
  return (
    <SteadyPager
      ref={ref}
      {...first}
      onChange={onChange}
      onZoom={onZoom}
      onDrag={onDrag}
      onLoadEnd={onLoadEnd}
    />
  );
}

const styles = StyleSheet.create({ picture: { backgroundColor: tone.clear } });
