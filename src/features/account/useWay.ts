import type { DoorName, Way } from '#/domain/content/doors';
import { auctionWalletRegistrationLoginCheck } from '#/features/auctions/state/entry';
import { clearAllRequirements } from '#/features/requirements/state/own';
import { updateMyPropertySubUserFilter } from '#/features/search/state/context';
import { useDoor } from '#/features/session/useDoor';
import { useAppDispatch } from '#/state/actions';

/** Opens the page of a menu entry and reports its analytics event. */
export function useWay() {
  const dispatch = useAppDispatch();
  const go = useDoor() as (door: DoorName, options: unknown, event?: string) => void;
  return ([door, options]: Way, event?: string) => {
    // From a menu, my listings open unfiltered.
    if (door === 'myListings') dispatch(updateMyPropertySubUserFilter([]));
    if (door === 'requirements') dispatch(clearAllRequirements());
    // The wallet's events and steps tell whether it was entered from an auction.
    if (door === 'wallet') dispatch(auctionWalletRegistrationLoginCheck(false));
    go(door, options, event);
  };
}
