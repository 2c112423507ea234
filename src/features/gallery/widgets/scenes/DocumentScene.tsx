import { useRef, useState } from 'react';
import { type DocumentKind, documentAddress, isPdf } from '#/domain/listing/galleryFiles';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { saveDocument } from '../../files';
import { useGalleryEvent } from '../../useGallery';
import { Counter } from '../Counter';
import { FloorImages } from '../FloorImages';
import { PdfPages } from '../pdf/PdfPages';
import { GalleryScene, type SceneProps } from './GalleryScene';

const BROCHURE = { type: 'brochure', name: 'brochure', download: events.BROCHURE_DOWNLOAD_EVENT } as const;
const KINDS = {
  floorPlan: { type: 'floorPlans', name: 'floorplan', download: events.FLOORPLAN_DOWNLOAD_EVENT },
  brochure: BROCHURE,
  attachment: BROCHURE,
} as const;

const kindOf = (type: string): DocumentKind =>
  type === consts.FLOORPLAN ? 'floorPlan' : type === consts.ATTACHMENTS ? 'attachment' : 'brochure';

/** A floor plan, brochure or attached document: a PDF's pages, or else an image. */
export function DocumentScene({ media, tab, isCurrent }: SceneProps) {
  const track = useGalleryEvent();
  const [page, setPage] = useState(1);
  const [count, setCount] = useState(0);
  const [scale, setScale] = useState(1);
  const [isFullScreen, setisFullScreen] = useState(false);
  const [reloads, setReloads] = useState(0);
  const isSaving = useRef(false);
  const [item] = tab.items;
  if (!item) return null;

  const kind = kindOf(tab.type);
  const { type, name, download } = KINDS[kind];
  const shown = { type, type_id: item.content };
  const address = documentAddress(media, kind, item);

  const onToggleFullView = (isFull: boolean) => {
    track(events.ZOOM_IN_EVENT, shown);
    setisFullScreen(isFull);
    const wanted = isFull ? 1.5 : 1;
    // After a pinch the viewer has a scale of its own, which an unchanged prop would not replace.
    if (wanted === scale) setReloads(reloads + 1);
    setScale(wanted);
  };
  const pinched = (to: number) => {
    // iOS also reports the scale that the size button has just set.
    if (device.os === 'ios' && Math.abs(to - scale) > 0.01) setisFullScreen(to >= 2);
  };
  const onPressDownload = async () => {
    if (isSaving.current) return;
    isSaving.current = true;
    track(download, { placement: consts.GALLERY, screen_name: consts.GALLERY_PAGE });
    await saveDocument(address, name, item.content);
    isSaving.current = false;
  };

  return (
    <GalleryScene
      media={media}
      shown={shown}
      counter={count > 0 && <Counter current={page} count={count} />}
      size={{ isFullScreen, setisFullScreen: onToggleFullView }}
      onPressDownload={onPressDownload}
    >
      {!isPdf(item.content) ? (
        <FloorImages address={address} isFullScreen={isFullScreen} setisFullScreen={setisFullScreen} />
      ) : isCurrent ? (
        <PdfPages
          key={reloads}
          address={address}
          page={page}
          scale={scale}
          onLoaded={setCount}
          onPage={setPage}
          onScale={pinched}
          onPress={() => setPage(page < count ? page + 1 : 1)}
        />
      ) : null}
    </GalleryScene>
  );
}
