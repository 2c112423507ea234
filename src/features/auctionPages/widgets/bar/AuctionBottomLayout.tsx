import type { BlockProps } from '#/features/listings/openListing';

/** The foot of an auction's page: what it costs now, and the way to take part. */
export const AuctionBottomLayout = (_: BlockProps) => null;
