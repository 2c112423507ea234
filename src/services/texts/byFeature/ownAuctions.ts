/*
 * Words the empty states for followed and saved auctions in English and Arabic.
 */
import { texts } from '../same';

/**
 * The favourite group is also filled by saved.ts and savedItems.ts, so check those for a key
 * before adding it here.
 */
export const ownAuctions = texts({
  en: {
    FollowAuctions: {
      FollowEmptyText: 'No followed auctions here',
      FollowEmptySubText: 'Follow an auction to hear when it opens, and how the bidding goes.',
    },
    favourite: {
      noAuctionToShow: 'No auctions here yet',
      exploreAllAuctions: 'Explore all auctions',
    },
  },
  ar: {
    FollowAuctions: {
      FollowEmptyText: 'لا توجد مزادات تتابعها هنا',
      FollowEmptySubText: 'بمتابعة المزاد يصلك موعد بدايته ومستجدات المزايدة.',
    },
    favourite: {
      noAuctionToShow: 'لا توجد مزادات هنا حتى الآن',
      exploreAllAuctions: 'تصفّح جميع المزادات',
    },
  },
});
