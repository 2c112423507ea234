import { useEffect, useEffectEvent, useRef } from 'react';
import type { ListingImage } from '#/domain/posting/sections';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAppDispatch } from '#/state/actions';
import { updatePPState } from '../../state/listing';
import type { OpenStep } from '../../useStep';

/** The server doesn't promise to keep an upload that belongs to no listing. */
const LASTS = 24 * 3_600_000;

/**
 * A draft's photos are on the server before Next saves them with it. A phone may end the app in between, as it does for its
 * camera: their names outlast that, and the step has them again. Returns what forgets them once they are saved.
 */
export function useKeptPhotos(
  { propertyId, freshProperty, draftProperty }: OpenStep<'media'>,
  photos: readonly ListingImage[],
) {
  const dispatch = useAppDispatch();
  const { held, keep, settle } = useUnsettled<{ photos: readonly ListingImage[] }>('photos', propertyId);
  const isRestored = useRef(false);
  const follow = useEffectEvent(() => {
    const { photos: kept = [], sentAt = 0 } = held() ?? {};
    const lost = kept.filter(({ name }) => !photos.some(photo => photo.name === name));
    if (!isRestored.current && lost.length && Date.now() - sentAt < LASTS) {
      dispatch(updatePPState({ propertyImages: [...photos, ...lost] }));
    } else {
      const unsaved = photos.filter(({ property_id }) => property_id === undefined);
      if (unsaved.length && (freshProperty || draftProperty)) keep({ photos: unsaved, sentAt: Date.now() });
      else settle();
    }
    isRestored.current = true;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever a photo comes or goes
  useEffect(() => follow(), [photos]);
  return settle;
}
