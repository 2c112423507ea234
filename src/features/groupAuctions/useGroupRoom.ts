import { useIsFocused } from '@react-navigation/native';
import type {
  AssetBid,
  AssetExtension,
  ClosedAsset,
  GroupEdit,
  GroupStatus,
  GroupTimes,
} from '#/domain/auction/groups';
import type { BiddingId, GroupNumber } from '#/domain/auction/records';
import { useRoom } from '#/features/auctions/socket/useRoom';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';
import {
  updateExtendedAsset,
  updateGDPAuctionStatus,
  updateGDPBidDetails,
  updateGDPDataOnExtension,
  updateGDPStatus,
  updateGroupAssetEditStatus,
} from './state/group';

type Followed = {
  auctionId?: GroupNumber;
  /** Without this id the app doesn't join the room: every ping must name it, or the server drops the app. */
  biddingId?: BiddingId;
  /** An asset's status has changed. Bids don't call this: they are too many, and each has all figures. */
  onTold: () => void;
  /** A seller has finished an edit, and the group may have other assets now. */
  onEdited: () => void;
  /** The app may have missed bids, after the page's request for the assets or without a connection. */
  onJoined: () => void;
  /** The connection is back, or the user is back in the app. Anything may have changed meanwhile. */
  onBack: () => void;
  /** The group was taken off the market. */
  onWithdrawn: () => void;
};

/** Joins a group auction's room while its page is in front, and keeps the group and its assets up to date. */
export function useGroupRoom({ auctionId, biddingId, ...on }: Followed) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  /** A seller has begun or finished an edit of an asset or of the whole group. */
  const edited = (event: GroupEdit) => {
    on.onTold();
    if (!event.isAuctionEditModeOn && !event.isAuctionGroupEditModeOn) on.onEdited();
    dispatch(updateGroupAssetEditStatus({ ...event, isRejected: false }));
  };
  const rejected = { isRejected: true, status: consts.UPCOMING };

  useRoom('group', isFocused && biddingId ? auctionId : undefined, () => ({
    join: [['auction:join', { roomName: auctionId }]],
    ping: ['auction:ping', { auctionId: biddingId }],
    exit: [['auction:exit', { roomName: auctionId }]],
    onJoined: on.onJoined,
    onLost: on.onJoined,
    onBack: on.onBack,
    events: {
      'auctionGroup:started': (event: GroupStatus) => dispatch(updateGDPStatus(event)),
      'auctionGroup:closed': ({ asset: _, ...event }: GroupStatus) => dispatch(updateGDPStatus(event)),
      'auctionGroup:extended': ({ end_date: endDate, ...event }: GroupTimes & { end_date?: string }) =>
        dispatch(updateGDPStatus({ ...event, endDate, status: undefined })),
      'groupUpcoming:extended': (event: GroupTimes) => dispatch(updateGDPDataOnExtension(event)),
      'asset:extended': (event: AssetExtension) => dispatch(updateExtendedAsset(event)),
      'bid:DetailsUpdated': (event: AssetBid) => dispatch(updateGDPBidDetails(event)),
      'auction:closed': (event: ClosedAsset) => {
        on.onTold();
        dispatch(updateGDPAuctionStatus([event]));
      },
      'auctionGroup:action': edited,
      'auction:action': edited,
      'auction:unapproved': (event: GroupEdit) =>
        dispatch(updateGroupAssetEditStatus({ ...event, ...rejected, isAuctionEditModeOn: true })),
      'auctionGroup:unapproved': (event: GroupEdit) => {
        if (event.status !== consts.AWAITING_REJECTED) return on.onWithdrawn();
        dispatch(updateGroupAssetEditStatus({ ...event, ...rejected, isAuctionGroupEditModeOn: true }));
      },
    },
  }));
}
