import type { User } from '#/domain/people/people';
import { isMine } from './bids';
import type { Bid } from './records';

/** What a person had to do with an auction that has closed. */
export type Part = {
  isCancelled?: boolean;
  isZaruvaAuction?: boolean;
  isLoginDone?: boolean;
  isRegistered?: boolean;
  isActiveBidder?: boolean;
  /** The highest first. */
  bids?: readonly Bid[];
};

/** How a closed auction has ended for a person. The government centre still has to confirm who won. */
export function endingOf({ isLoginDone, bids, ...part }: Part, me?: User | null) {
  if (part.isCancelled) return 'cancelled';
  if (!isLoginDone) return 'none';
  if (isMine(bids?.[0], me)) return part.isZaruvaAuction ? 'wonCentre' : 'won';
  if (part.isActiveBidder) return 'outbid';
  return part.isRegistered ? 'registered' : 'none';
}
