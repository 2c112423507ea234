import type { Sample } from '#/components/samples';
import { AuctionStatusLabel } from '#/features/listings/widgets/header/AuctionStatusLabel';
import { consts } from '#/services/names/consts';

export const samples: Sample[] = [
  ...[consts.UPCOMING, consts.LIVE, consts.PAST].map(status => ({
    name: `AuctionStatusLabel: ${status}`,
    element: <AuctionStatusLabel status={status} />,
  })),
];
