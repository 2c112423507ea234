import { useIsFocused } from '@react-navigation/native';
import type { TimePair } from '#/domain/auction/auction';
import { type AuctionItem, isGroup } from '#/domain/auction/records';
import type { Id } from '#/domain/listing/listingRecord';
import { useRoom } from '#/features/auctions/socket/useRoom';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';
import {
  type AuctionNews,
  fetchAuctionResult,
  updateAuctionEditStatus,
  updateAuctionStatusForSrp,
  updateRemoveAuctionForSrp,
} from './state/list';

const ROOM = { roomName: 'auction_srp' };

/** What the room tells of an auction or a group: its number, and what has changed. */
type Message = Pick<AuctionItem, 'auctionId' | 'status' | 'startDate' | 'endDate' | keyof TimePair> & {
  id?: Id;
  end_date?: string;
  cancelDate?: string;
  isAuctionCanceled?: boolean;
  isAuctionGroupEditModeOn?: boolean;
};

/** The changes that an entry of the list takes over. */
function newsOf(message: Message, isGroup: boolean, status = message.status): AuctionNews {
  const { id, auctionId, startDate, endDate = message.end_date, cancelDate } = message;
  const { leftOverMs, leftOverServerMs } = message;
  return { id, auctionId, isGroup, status, startDate, endDate, cancelDate, leftOverMs, leftOverServerMs };
}

/** Keeps the listed auctions current while the list is in front. Where all of them have ended, nothing can change. */
export function useListRoom(items: readonly AuctionItem[] = [], reload: () => void) {
  const dispatch = useAppDispatch();
  const isFollowed = useIsFocused() && (!items.length || items.some(({ status }) => status !== consts.PAST));
  const change = (isGroup: boolean) => (message: Message) =>
    dispatch(updateAuctionStatusForSrp(newsOf(message, isGroup)));
  const [changeAuction, changeGroup] = [change(false), change(true)];

  useRoom('list', isFollowed ? ROOM.roomName : undefined, () => ({
    join: [['auction:join', ROOM]],
    ping: ['auction:ping', ROOM],
    exit: [['auction:exit', ROOM]],
    // What happened meanwhile was missed.
    onBack: reload,
    events: {
      'private:started': changeAuction,
      'private:extended': changeAuction,
      'private:closed'(message: Message) {
        changeAuction({ ...message, status: message.isAuctionCanceled ? consts.CANCEL : consts.PAST });
        // Whoever has a deposit in it would take the last bid that they know, maybe their own, for the highest.
        const { id } = message;
        if (id && items.some(item => !isGroup(item) && same(item.id, id) && item.transactionStatus))
          dispatch(fetchAuctionResult({ id }));
      },
      'auctionGroup:started': changeGroup,
      'auctionGroup:extended': changeGroup,
      'auctionGroup:closed': changeGroup,
      'auctionGroup:action': ({ id, isAuctionGroupEditModeOn: isEditing = false }: Message) => {
        if (!isEditing) reload();
        dispatch(updateAuctionEditStatus({ id, isGroup: true, isEditing, isRejected: false }));
      },
      'auctionGroup:unapproved': (message: Message) => {
        const { id, status } = message;
        if (status !== consts.AWAITING_REJECTED) dispatch(updateRemoveAuctionForSrp({ id, isGroup: true }));
        else
          dispatch(
            updateAuctionEditStatus({
              ...newsOf(message, true, consts.UPCOMING),
              isEditing: true,
              isRejected: true,
            }),
          );
      },
    },
  }));
}
