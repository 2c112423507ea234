import { useEffect, useSyncExternalStore } from 'react';
import { useAppDispatch } from '#/state/actions';
import { type Surroundings, setAuctionMapButtonList } from './state/surroundings';

/** Loads and follows a listing's nearby places; an auction's are mirrored into its slice. */
export function useSurroundings(surroundings: Surroundings, isAuction?: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => surroundings.open(), [surroundings]);
  useEffect(() => {
    if (!isAuction) return;
    const mirror = () => dispatch(setAuctionMapButtonList({ buttonList: surroundings.entries() }));
    return surroundings.subscribe(mirror);
  }, [surroundings, isAuction, dispatch]);
  return useSyncExternalStore(surroundings.subscribe, surroundings.entries);
}
