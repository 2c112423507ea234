import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { OpenListing } from '#/features/listings/openListing';
import { saveLastSeenProperty, saveSeenContactedToServer } from '#/features/saved/state/actions';
import { selectSession } from '#/features/session/selectors';
import { consts } from '#/services/names/consts';
import type { AppStore } from '#/state/store';

/** Marks a listing as seen. The device's list changes only when the page closes, or its "seen" tag would always show. */
export function useSeen(listing?: OpenListing) {
  const store = useStore() as AppStore;
  const mark = useEffectEvent(({ id, info: { propertyFor }, record }: OpenListing['view']) => {
    const { propIdentityTypeId = consts.PROPERTY_TYPE_ID } = record;
    const { isLoginDone, userId } = selectSession(store.getState());
    const entityIds = [{ id, propIdentityType: propIdentityTypeId }];
    const requestParam = { entityIds, type: consts.SAVE_TYPE_PROPERTY_SEEN, userId, propertyFor };
    if (isLoginDone) store.dispatch(saveSeenContactedToServer({ requestParam }));
    return () =>
      void store.dispatch(saveLastSeenProperty({ propertyId: id, propertyFor, propIdentityTypeId }));
  });
  const ready = listing?.ready;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the record has arrived
  useEffect(() => (ready ? mark(listing.view) : undefined), [ready]);
}
