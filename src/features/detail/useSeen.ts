import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { OpenListing } from '#/features/listings/openListing';
import { saveLastSeenProperty, saveSeenContactedToServer } from '#/features/saved/state/actions';
import { selectSession } from '#/features/session/selectors';
import { useFirstFrame } from '#/platform/idle';
import { consts } from '#/services/names/consts';
import type { AppStore } from '#/state/store';

/** Marks a listing as seen once its record has arrived: on the device, and for a signed-in user on the server. */
export function useSeen(listing?: OpenListing) {
  const store = useStore() as AppStore;
  const mark = useEffectEvent(({ id, info: { propertyFor }, record }: OpenListing['view']) => {
    const { propIdentityTypeId = consts.PROPERTY_TYPE_ID } = record;
    const { isLoginDone, userId } = selectSession(store.getState());
    const entityIds = [{ id, propIdentityType: propIdentityTypeId }];
    const requestParam = { entityIds, type: consts.SAVE_TYPE_PROPERTY_SEEN, userId, propertyFor };
    if (isLoginDone) store.dispatch(saveSeenContactedToServer({ requestParam }));
    store.dispatch(saveLastSeenProperty({ propertyId: id, propertyFor, propIdentityTypeId }));
  });
  // The label that tells of earlier visits is drawn after the first frame: a quick record must not outrun it.
  const isFirstFrame = useFirstFrame();
  const isShown = listing?.ready && !isFirstFrame;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the record has arrived
  useEffect(() => (isShown ? mark(listing.view) : undefined), [isShown]);
}
