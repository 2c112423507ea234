import type { AuctionRecord } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';

/** How events name a step of the registration: for an auction to come, and for one that runs. */
const PLACEMENTS = {
  signIn: [consts.AUCTION_REGISTRATION_LOGIN, consts.AUCTION_BID_PLACE_LOGIN],
  identity: [consts.AUCTION_REGISTRATION_IAM_VERIFICATION, consts.AUCTION_BID_PLACE_LOGIN],
  card: [consts.AUCTION_REGISTRATION_PAYMENT, consts.AUCTION_BID_PLACE_PAYMENT],
} as const;

export const placementOf = (step: keyof typeof PLACEMENTS, { status }: AuctionRecord) =>
  PLACEMENTS[step][status === consts.UPCOMING ? 0 : 1];
