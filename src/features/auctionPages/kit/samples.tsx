import { Press } from '#/components/buttons/Press';
import type { Sample } from '#/components/samples';
import { footBar } from '#/domain/auction/bar';
import type { NewsKind } from '#/domain/auction/news';
import type { AuctionRecord } from '#/domain/auction/records';
import { BidView } from '#/features/auctions/widgets/history/BidView';
import { notificationToast } from '#/features/auctions/widgets/toasts/notificationToast';
import { consts } from '#/services/names/consts';
import { FootBar } from '../widgets/bar/FootBar';
import { BidPriceCircle } from '../widgets/bid/BidPriceCircle';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const auction: AuctionRecord = {
  bidStartingPrice: 1_200_000,
  highestBid: 1_450_000,
  bidDeposit: 5000,
  landArea: 500,
  endDate: '2027-03-16T12:00:00Z',
  cancelDate: '2027-03-15T12:00:00Z',
  leftOverMs: Date.now(),
  leftOverServerMs: 99_999_000,
};
const registration = (isRegistrationOpen: boolean, inDays = -5) => ({
  auctionRegistrationDetails: {
    isRegistrationOpen,
    registrationStartDate: new Date(Date.now() + inDays * 86_400_000).toISOString(),
  },
});

const BARS: Record<string, AuctionRecord> = {
  live: { status: LIVE },
  "live, the centre's": { status: LIVE, isZaruvaAuction: true },
  upcoming: { status: UPCOMING, highestBid: undefined, ...registration(true) },
  'upcoming, not open yet': { status: UPCOMING, highestBid: undefined, ...registration(false, 5) },
  'upcoming, registration closed': { status: UPCOMING, highestBid: undefined, ...registration(false) },
  ended: { status: PAST },
  cancelled: { status: CANCEL },
};
const bars = Object.entries(BARS).map(([name, changes]): Sample => {
  const shown = { ...auction, ...changes };
  const bar = footBar(shown, { isSignedIn: true });
  return {
    name: `FootBar, ${name}`,
    element: <>{bar ? <FootBar bar={bar} pair={shown} onPress={() => {}} /> : null}</>,
    isWide: true,
  };
});

const BIDS = [1_450_000, 1_440_000, 1_430_000].map((amount, index) => ({
  bidId: index,
  userId: 23_763 + index,
  amount,
  landArea: 500,
  createdAt: new Date(Date.now() - index * 900_000).toISOString(),
}));
const NEWS: readonly NewsKind[] = ['success', 'fail', 'unconfirmed', 'newBid', 'outBid', 'extended'];

export const samples: readonly Sample[] = [
  ...bars,
  {
    name: 'BidView',
    element: (
      <>
        {BIDS.map((bid, index) => (
          <BidView key={bid.bidId} item={bid} index={index} yourBidIndex={1} isGroupAuction={index > 0} />
        ))}
      </>
    ),
    isWide: true,
  },
  { name: 'BidPriceCircle', element: <BidPriceCircle auction={auction} bidder={23_763} /> },
  {
    name: 'notificationToast',
    element: (
      <>
        {NEWS.map(kind => (
          <Press
            key={kind}
            text={kind}
            onPress={() => void notificationToast(kind, { amount: 1_460_000, leftOverServerMs: 300_000 })}
          />
        ))}
      </>
    ),
  },
];
