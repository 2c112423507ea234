import { useEffect, useEffectEvent, useRef } from 'react';
import type { ListingImage } from '#/domain/posting/sections';
import { useAppDispatch } from '#/state/actions';
import { updatePPState } from '../../state/listing';
import type { OpenStep } from '../../useStep';

/** The server doesn't promise to keep an upload that belongs to no listing. */
const LASTS = 24 * 3_600_000;

/**
 * Photos are on the server before Next saves them with their draft. In between, their list is kept as what is typed into
 * the step: the phone may end the app, as it does for its camera.
 */
export function useKeptPhotos(
  { typed, typedAt = 0 }: OpenStep<'media'>,
  photos: readonly ListingImage[],
  form: { values: { photos?: readonly ListingImage[] }; set: (name: 'photos', photos: unknown) => void },
) {
  const dispatch = useAppDispatch();
  const isRestored = useRef(!typed);
  const follow = useEffectEvent(() => {
    if (isRestored.current) return form.set('photos', photos);
    isRestored.current = true;
    const isFresh = Date.now() - typedAt < LASTS;
    const kept = form.values.photos?.filter(({ property_id }) => isFresh || property_id !== undefined);
    dispatch(updatePPState({ propertyImages: kept }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever a photo comes or goes
  useEffect(() => follow(), [photos]);
}
