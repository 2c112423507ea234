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
  /** Nothing is followed without one: the server would forget who cannot name it. */
  biddingId?: BiddingId;
  /** An asset's status has changed; bids are too many to tell, and each brings the whole figures. */
  onTold: () => void;
  /** A seller's edit has ended, and the assets may be others now. */
  onEdited: () => void;
  /** Bids may have been missed: between the page's request for the assets and now, or while there was no connection. */
  onJoined: () => void;
  /** After a lost connection, or while the person was away from the app, anything may have changed. */
  onBack: () => void;
  /** The group was taken off the market. */
  onWithdrawn: () => void;
};

/** Sits in the room of a group auction while its page is in front, and keeps the group and its assets current. */
export function useGroupRoom({ auctionId, biddingId, ...on }: Followed) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  /** Of an asset or of the whole group. */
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
