import { useEffect, useEffectEvent, useRef } from 'react';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';
import { FullPicture } from './ZoomPager';

type FloorImagesProps = {
  address: string;
  isFullScreen?: boolean;
  /** Called after a pinch or a double tap. */
  setisFullScreen?: (isFullScreen: boolean) => void;
};

const FULL_SIZE = 2;

/** A floor plan or brochure that is an image, with pan and zoom. */
export function FloorImages({ address, isFullScreen = false, setisFullScreen }: FloorImagesProps) {
  const zoom = useRef<ResumableZoomRefType>(null);
  const isZoomed = () => (zoom.current?.getState().scale ?? 1) > 1;
  const follow = useEffectEvent((isWanted: boolean) => {
    if (isWanted !== isZoomed())
      zoom.current?.setTransformState(
        { translateX: 0, translateY: 0, scale: isWanted ? FULL_SIZE : 1 },
        true,
      );
  });
  useEffect(() => follow(isFullScreen), [isFullScreen]);
  return (
    <ResumableZoom
      ref={zoom}
      maxScale={FULL_SIZE}
      extendGestures
      onGestureEnd={() => setisFullScreen?.(isZoomed())}
    >
      <FullPicture address={address} />
    </ResumableZoom>
  );
}
