import { useEffect, useEffectEvent, useRef } from 'react';
import type { ListingImage } from '#/domain/posting/sections';
import { useAppDispatch } from '#/state/actions';
import { updatePPState } from '../../state/listing';
import type { OpenStep } from '../../useStep';

/** The server doesn't promise to keep an upload that belongs to no listing. */
const LASTS = 24 * 3_600_000;

type Photos = readonly ListingImage[];
/** How the photos differ from the stored ones, which may change meanwhile: the user may go on on another device. */
export type PhotoChanges = {
  added?: Photos;
  deleted?: Photos;
  /** How many are still on their way. */
  unsent?: number;
};

const without = (photos: Photos, others: Photos) =>
  photos.filter(({ name }) => !others.some(other => other.name === name));

/**
 * Photos are on the server before Next saves them with their draft. In between, their changes are kept as what is typed
 * into the step: the phone may end the app, as it does for its camera.
 */
export function useKeptPhotos(
  { section, typed, typedAt = 0 }: OpenStep<'media'>,
  photos: Photos,
  unsent: number,
  form: { values: PhotoChanges; set: (name: keyof PhotoChanges, value: Photos | number) => void },
) {
  const dispatch = useAppDispatch();
  const isRestored = useRef(!typed);
  const follow = useEffectEvent(() => {
    const stored = section?.PropertyFiles ?? [];
    if (isRestored.current) {
      form.set('added', without(photos, stored));
      form.set('deleted', without(stored, photos));
      form.set('unsent', unsent);
      return;
    }
    isRestored.current = true;
    const { added = [], deleted = [] } = form.values;
    const lost = Date.now() - typedAt < LASTS ? without(added, stored) : [];
    dispatch(updatePPState({ propertyImages: [...without(stored, deleted), ...lost] }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever a photo comes or goes
  useEffect(() => follow(), [photos, unsent]);
}
