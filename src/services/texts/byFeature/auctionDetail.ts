import { texts } from '../same';

/** The page of one auction. Its bar and its bids have texts of their own. */
export const auctionDetail = texts({
  en: {
    auctionBid: {
      highestBidderTitle: 'You hold the highest bid',
      highestBidderText: 'You can withdraw as soon as someone else bids more.',
    },
    auctionClosed: {
      cancelled: 'This auction was cancelled',
      weApologize: 'We are sorry. Any deposit that you paid will be returned to you.',
      congrats: 'Congratulations, you won!',
      auctionWonPrivate: 'Your bid was the highest. We will contact you about the next steps.',
      auctionWonZaruva: 'Your bid was the highest. The auction centre will now confirm the result.',
      userActive: 'Another bid was higher. Your deposit will be returned to you.',
      userRegistered: 'Your deposit will be returned to you.',
      noActivity: 'Bidding is over. Have a look at the other auctions.',
    },
    coachMark: {
      followCoachMarkText: 'Follow the auction to hear when it starts, changes or ends.',
      followGotIt: 'Got it',
    },
    zaruva: {
      auctionClosed: 'The auction has ended',
      assetMissing: 'This auction is no longer available',
      backToAllAuctions: 'All auctions',
      assetDescription: 'About the property',
    },
  },
  ar: {
    auctionBid: {
      highestBidderTitle: 'مزايدتك هي الأعلى',
      highestBidderText: 'يصبح الانسحاب ممكنًا متى قدّم مزايد آخر مبلغًا أعلى.',
    },
    auctionClosed: {
      cancelled: 'أُلغي هذا المزاد',
      weApologize: 'نعتذر عن ذلك، وسيُعاد إليك مبلغ المشاركة إن كان مدفوعًا.',
      congrats: 'تهانينا، فزت بالمزاد!',
      auctionWonPrivate: 'مزايدتك هي الأعلى، وسنتواصل معك بشأن الخطوات التالية.',
      auctionWonZaruva: 'مزايدتك هي الأعلى، وسيعتمد مركز المزادات النتيجة.',
      userActive: 'كانت هناك مزايدة أعلى، وسيُعاد إليك مبلغ المشاركة.',
      userRegistered: 'سيُعاد إليك مبلغ المشاركة.',
      noActivity: 'انتهت المزايدة، ويمكن الاطلاع على المزادات الأخرى.',
    },
    coachMark: {
      followCoachMarkText: 'عند متابعة المزاد يصلك إشعار ببدايته وتغييراته ونهايته.',
      followGotIt: 'حسنًا',
    },
    zaruva: {
      auctionClosed: 'انتهى المزاد',
      assetMissing: 'هذا المزاد لم يعد متاحًا',
      backToAllAuctions: 'جميع المزادات',
      assetDescription: 'عن العقار',
    },
  },
});
