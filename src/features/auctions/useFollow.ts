import { useStore } from 'react-redux';
import { showFailure, showSuccess } from '#/components/notices/outcomes';
import type { AuctionIds, AuctionStatus } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import {
  type AuctionRefusal,
  saveFavItemToServer,
  unSaveFavItemFromServer,
} from '#/features/saved/state/actions';
import { useIsFollowed, useIsTelling } from '#/features/saved/useMark';
import { useSignIn } from '#/features/session/signIn';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { updateAuctionCoachMarkStatus } from './state/entry';

/** How the back end calls an auctioned property among what can be marked. */
const AUCTION_IDENTITY_TYPE = 95;

export type FollowOptions = {
  /** The page that it stands on, in the event, such as `consts.ADP_PAGE`. Without it nothing is reported. */
  place?: string;
  status?: AuctionStatus;
  /** Sold by the government's auction centre. */
  isZaruva?: boolean;
  /** What is said in place of the usual sentence, such as the asset's number. */
  say?: (isFollowed: boolean) => string;
  /** The id that goes along with the auction's own: its number unless set, and none where it is undefined. */
  smallAuctionId?: Id | undefined;
  /** Runs once the back end has taken the change. */
  onDone?: (isFollowed: boolean) => void;
  /** Runs when it refuses, once the reason has been shown. */
  onRefused?: (auction: AuctionRefusal) => void;
};

/** Follows an auction, which brings notifications about it, or ends that. A guest signs in first. */
export function useFollow({ number, bidding = '', group }: AuctionIds, options: FollowOptions) {
  const { place, status, isZaruva, onDone, onRefused } = options;
  const smallAuctionId = 'smallAuctionId' in options ? options.smallAuctionId : number;
  const store = useStore() as AppStore;
  const whenSignedIn = useSignIn();
  const isFollowed = useIsFollowed(bidding);
  const busy = useIsTelling(consts.FOLLOWED_AUCTION, bidding);

  function send(on: boolean) {
    const requestParam = {
      type: consts.FOLLOWED_AUCTION,
      entityIds: [{ id: bidding, propIdentityType: AUCTION_IDENTITY_TYPE }],
      smallAuctionId,
      groupId: group ?? null,
    };
    const callbackFunc = (refusal?: string, auction: AuctionRefusal = {}) => {
      if (refusal !== undefined) {
        showFailure(refusal);
        return onRefused?.(auction);
      }
      // Who has found the bell needs no hint at it.
      store.dispatch(updateAuctionCoachMarkStatus(false));
      showSuccess(options.say?.(on) ?? strings(on ? 'auctionFollow.followed' : 'auctionFollow.unfollowed'));
      if (place)
        trackEventName(on ? events.FOLLOW_NOTIFICATION : events.UNFOLLOW_NOTIFICATION, {
          screen_type: place,
          group_auction_id: group ?? null,
          seller_type: isZaruva ? consts.ZARUVA_STRING : consts.SELVAR,
          status,
          auction_id: number,
        });
      onDone?.(on);
    };
    const ask = on ? saveFavItemToServer : unSaveFavItemFromServer;
    store.dispatch(ask({ requestParam, callbackFunc, unanswered: showFailure }));
  }

  // It says that a new account need not be named first.
  const gate = { returnTo: routes.AUCTION_DETAILS_FOLLOW_STATUS };
  return { isFollowed, busy, toggle: () => whenSignedIn(() => send(!isFollowed), gate) };
}
