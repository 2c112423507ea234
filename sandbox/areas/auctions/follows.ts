import type { EditMarks } from '#/domain/auction/auction';
import { isRejected } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import { type Ask, refuse } from '../../server/route';
import { type Auction, findAuction, isHeldUp } from './engine';
import { stamp } from './times';

/** Whose changes hold an auction up, as refusals tell it. */
const editMarksOf = ({ isEditing, status, group }: Auction): EditMarks => ({
  isAuctionEditing: Boolean(isEditing),
  isAuctionReject: isRejected(status),
  isAuctionGroupEditing: Boolean(group?.isEditing),
  isAuctionGroupReject: Boolean(group?.rejection),
});

export const heldUp = ({ say }: Pick<Ask, 'say'>, auction: Auction) =>
  refuse(
    say('The seller is updating this auction.', 'يعمل البائع على تحديث هذا المزاد.'),
    editMarksOf(auction),
  );

/** Why nobody can follow or unfollow an auction now, if so. One whose changes were refused gives no reason. */
export function holdRefusal({ state, say }: Pick<Ask, 'state' | 'say'>, id: unknown) {
  const auction = findAuction(state.house, id);
  if (!auction || !isHeldUp(auction)) return undefined;
  return isRejected(auction.status) ? refuse(undefined, editMarksOf(auction)) : heldUp({ say }, auction);
}

export function followRefusal(ask: Pick<Ask, 'state' | 'say'>, id: unknown) {
  const { state, say } = ask;
  const auction = findAuction(state.house, id);
  if (auction?.status !== consts.CANCEL) return holdRefusal(ask, id);
  const cancelDate = stamp(state.house, auction.cancelledAt ?? auction.endsAt);
  return refuse(say('This auction was cancelled.', 'أُلغي هذا المزاد.'), { cancelDate });
}
