import { useRef, useState } from 'react';
import { VIDEO, viewerPages } from '#/domain/listing/gallery';
import { pictureAddress } from '#/domain/listing/galleryFiles';
import { galleryHeading } from '#/domain/listing/galleryTexts';
import type { ScreenProps } from '#/services/screens';
import { useFreeOrientation } from '../useFreeOrientation';
import { listingOf } from '../useGallery';
import { Counter } from '../widgets/Counter';
import { DarkPage, NoMedia } from '../widgets/DarkPage';
import { FullScreenMediaSlider } from '../widgets/grid/FullScreenMediaSlider';
import { Thumbnails } from '../widgets/grid/Thumbnails';
import { thumbnailOf } from '../widgets/Preview';
import { TopDescription } from '../widgets/TopDescription';
import type { ZoomPagerHandle } from '../widgets/ZoomPager';

/** Sharp enough for landscape. */
const LARGE_WIDTH = 1200;

/** The grid gallery's full-screen viewer. Its bars hide while an image is zoomed, or held in landscape. */
export function BigGallery({ route }: ScreenProps<'PROPERTY_BIG_GALLERY_ROUTE'>) {
  const params = route?.params ?? {};
  const view = params.data && listingOf({ ...params, data: params.data }).view;
  const { pages, start } = viewerPages(params.data?.propertyFiles?.gallery, params.selectedIndex);
  const slider = useRef<ZoomPagerHandle>(null);
  const [selected, setSelected] = useState(start);
  const [isFullScreen, setISFullScreen] = useState(false);
  useFreeOrientation();
  if (!view || !pages.length) return <NoMedia />;

  const thumbnails = pages.map(page => {
    const isVideo = page.type === VIDEO;
    return { isVideo, address: isVideo ? thumbnailOf(page.content) : pictureAddress({ view }, page, 100) };
  });
  return (
    <DarkPage testID="bigGallery">
      <FullScreenMediaSlider
        key={view.id}
        ref={slider}
        imageList2={pages.map(page =>
          page.type === VIDEO ? page.content : pictureAddress({ view }, page, LARGE_WIDTH),
        )}
        selectedIndex={selected}
        pageSelected={setSelected}
        setISFullScreen={setISFullScreen}
        propertyStatus={view.info.propertyFor}
        parentScreen={params.parentScreen}
      />
      {isFullScreen ? null : (
        <>
          <TopDescription
            {...galleryHeading({ view })}
            counter={<Counter current={selected + 1} count={pages.length} />}
          />
          <Thumbnails
            pictures={thumbnails}
            selected={selected}
            onChoose={at => slider.current?.setIndex(at)}
          />
        </>
      )}
    </DarkPage>
  );
}
