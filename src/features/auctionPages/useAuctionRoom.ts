import type { AuctionNumber, AuctionRecord, BiddingId, GroupNumber } from '#/domain/auction/records';
import { useRoom } from '#/features/auctions/socket/useRoom';
import {
  addItemToAuctionHistoryDetail,
  auctionCutOff,
  auctionStarted,
  type BidEvent,
  type ExtensionEvent,
  privateAuctionStartSocket,
  updateBiddingTimeExtended,
} from '#/features/auctions/state/open';
import { type SocketReport, socketLogging } from '#/features/auctions/state/support';
import { auctionClosedSocket, updateAuctionStatus } from '#/features/saved/state/actions';
import { useToken } from '#/features/session/selectors';
import { same } from '#/services/formats';
import { generateHeaders } from '#/services/headers';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';

/** Some events name their auction, by its number. */
type Event<Fields = object> = Fields & { id?: AuctionNumber | string };

type Followed = {
  auctionId?: AuctionNumber;
  /** Without this id, no room is followed. */
  biddingId?: BiddingId;
  /** The group that the auction belongs to. The group's room tells when the auction starts. */
  groupId?: GroupNumber;
  /** There may be bids that the app has not heard of. */
  onMissed: () => void;
  /** The seller has changed the auction, or the group's has started. */
  onChanged: () => void;
  onClosed: (event: { isAuctionCanceled?: boolean }) => void;
  /** The auction is no longer approved. */
  onWithdrawn: () => void;
};

/** Follows an auction until its page closes: the page for bids lies on top of it and needs the same events. */
export function useAuctionRoom({ auctionId, biddingId, groupId, ...on }: Followed) {
  const dispatch = useAppDispatch();
  const token = useToken();
  /** An end or an edit counts only when it names this auction. */
  const named =
    <Fields>(then: (event: Event<Fields>) => void) =>
    (event?: Event<Fields>) => {
      if (event && same(event.id, auctionId)) then(event);
    };
  /** The back end logs what a phone has heard and when, to settle disputes about bids. */
  const report = (told: SocketReport) => dispatch(socketLogging(told));
  const edit = (event: { isAuctionEditModeOn?: boolean; isAuctionGroupEditModeOn?: boolean } = {}) => {
    const { isAuctionEditModeOn, isAuctionGroupEditModeOn } = event;
    dispatch(updateAuctionStatus({ isAuctionEditModeOn, isAuctionGroupEditModeOn, isRejected: false }));
    if (!isAuctionEditModeOn && !isAuctionGroupEditModeOn) on.onChanged();
    report({ type: 'auction:action' });
  };
  const refuse = ({ status }: { status?: string } = {}) => {
    if (status === consts.AWAITING_REJECTED)
      dispatch(updateAuctionStatus({ isAuctionEditModeOn: true, isRejected: true, status: consts.UPCOMING }));
    else {
      on.onWithdrawn();
      report({ type: 'auction_unapproved' });
    }
  };
  const miss = (isCutOff: boolean) => {
    dispatch(auctionCutOff(isCutOff));
    on.onMissed();
  };
  // The names can't clash: a server that names the group's room by a number gives that name to no other room.
  const rooms = [biddingId, groupId].filter(Boolean);

  useRoom('detail', biddingId && rooms.join(), () => ({
    join: [
      ['auction:room', { auctionId: biddingId }, () => report({ type: 'auction_room' })],
      ...(groupId ? [['auction:join', { roomName: groupId }] as const] : []),
    ],
    ping: ['auction:ping', { auctionId: biddingId }],
    exit: rooms.map(roomName => ['auction:exit', { roomName }] as const),
    onJoined: () => miss(false),
    onLost: () => miss(true),
    report: type => report({ type }),
    replies: {
      auction: () => ['auctionClient', { auctionId: biddingId, headers: generateHeaders(token) }],
    },
    events: {
      // Only the auction's own room sends these four events, so they need no check. Their id may be that of a bid or of
      // the bidding engine.
      'bid:create': (event: BidEvent) => {
        dispatch(addItemToAuctionHistoryDetail(event));
        const { bid, extendedTimeInMills, serverTimeOnExtension, leftOverMs, leftOverServerMs } = event;
        // In a later task: many bids may come in a second, and the app draws them first.
        setTimeout(report, 0, {
          type: 'bid_create',
          firstName: bid.firstName,
          end_date: extendedTimeInMills,
          serverTime: serverTimeOnExtension,
          leftOverMs,
          leftOverServerMs,
        });
      },
      'bid:increment': () => {
        on.onMissed();
        report({ type: 'bid_increment' });
      },
      'auction:extended': (event: ExtensionEvent) => {
        dispatch(updateBiddingTimeExtended(event));
        const { end_date, serverTime, leftOverMs, leftOverServerMs } = event;
        report({ type: 'auction_extended', end_date, serverTime, leftOverMs, leftOverServerMs });
      },
      'private:started': (event: Partial<AuctionRecord>) => dispatch(privateAuctionStartSocket(event)),
      'auction:closed': named<{ isAuctionCanceled?: boolean; cancelDate?: string }>(event => {
        dispatch(auctionClosedSocket(event));
        on.onClosed(event);
        report({ type: 'auction_closed' });
      }),
      'auction:action': named(edit),
      'auction:unapproved': ({ id, status }: Event<{ status?: string }> = {}) => {
        // The group's room sends this event for every asset of the group.
        if (id === undefined || same(id, auctionId)) refuse({ status });
      },
      // What happens to the group happens to the auction too.
      'auctionGroup:action': edit,
      'auctionGroup:unapproved': refuse,
      'auctionGroup:started': ({ asset }: { asset?: Event } = {}) => {
        if (asset?.id !== undefined && !same(asset.id, auctionId)) return;
        dispatch(auctionStarted());
        on.onChanged();
      },
    },
  }));
}
