import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { IMAGE } from '#/domain/listing/gallery';
import { attachmentPicture, slideAddress } from '#/domain/listing/galleryFiles';
import { listingEvent } from '#/domain/listing/listing';
import { preloadInTurn } from '#/features/listings/preload';
import { isImageZoomedAction } from '#/features/listings/state/detail/actions';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { ZoomPager, type ZoomPagerHandle } from '../ZoomPager';
import { GalleryScene, type SceneProps } from './GalleryScene';
import { Segments } from './Segments';

const SLIDE_TIME = 5000;

function Slides({ media, tab: { items, type }, isCurrent, opened, underBar }: SceneProps) {
  const dispatch = useDispatch();
  const pager = useRef<ZoomPagerHandle>(null);
  const start = Math.max(
    items.findIndex(({ content }) => content === opened),
    0,
  );
  const [at, setAt] = useState(start);
  /** Whoever has moved or enlarged an image looks at them in their own time. */
  const [isHeld, setIsHeld] = useState(false);
  const isStill = useReducedMotion();
  const content = items[at]?.content;
  const addresses = items.map(item =>
    type === consts.ATTACHMENTS ? attachmentPicture(item) : slideAddress(media, item),
  );

  const [come, setCome] = useState<readonly (string | undefined)[]>([]);
  const hasCome = come.includes(addresses[at]);

  // From the slide in view on, once that has come: until then it has the line for itself.
  const prefetchImages = useEffectEvent(() =>
    preloadInTurn([...addresses.slice(at + 1), ...addresses.slice(0, at)]),
  );
  useEffect(() => {
    if (hasCome) prefetchImages();
  }, [hasCome]);

  // Without this the tab bar would stay hidden, in the next gallery too.
  useEffect(
    () => () => {
      dispatch(isImageZoomedAction(false));
    },
    [dispatch],
  );

  const isRunning = isCurrent && items.length > 1 && !isHeld && !isStill && hasCome;
  useEffect(() => {
    if (!isRunning) return;
    const next = setTimeout(() => pager.current?.setIndex((at + 1) % items.length), SLIDE_TIME);
    return () => clearTimeout(next);
  }, [isRunning, at, items.length]);

  const captured = useRef(new Set<string | undefined>());
  const captureEvent = () => {
    if (captured.current.has(content)) return;
    captured.current.add(content);
    const own = { [params.SCREEN_TYPE]: consts.GALLERY_PAGE, type: IMAGE, type_id: content };
    trackEventName(events.IMAGE_ZOOM_OUT_EVENT, listingEvent(media.view), own);
  };
  const zoomed = (isIn: boolean) => {
    dispatch(isImageZoomedAction(isIn));
    if (!isIn) return;
    setIsHeld(true);
    captureEvent();
  };

  return (
    <GalleryScene
      media={media}
      shown={{ type: IMAGE, type_id: content }}
      underBar={underBar}
      imageUrl={addresses[at]}
      belowBar={
        items.length > 1 && (
          <Segments
            count={items.length}
            at={at}
            duration={isRunning ? SLIDE_TIME : undefined}
            isWaiting={!hasCome}
          />
        )
      }
    >
      <ZoomPager
        ref={pager}
        addresses={addresses}
        start={start}
        onChange={setAt}
        onZoom={zoomed}
        onDrag={() => setIsHeld(true)}
        onLoadEnd={address => setCome(before => [...before, address])}
      />
    </GalleryScene>
  );
}

/** The images as a slideshow until somebody moves or enlarges one. Another list of images starts it anew. */
export const TabImageSlides = (props: SceneProps) => (
  <Slides key={props.tab.items.map(({ content }) => content).join()} {...props} />
);
