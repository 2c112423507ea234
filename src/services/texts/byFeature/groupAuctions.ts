/*
 * Texts for a group of auctioned properties, in both languages: the list and its empty state,
 * bids, following a property, and the units of a countdown. Markers carry the number of bids and
 * the property's name; there are no plural forms, so `count` has no effect on these texts.
 */
import { texts } from '../same';

/**
 * `day` and `days`, like the other units, are separate keys, so the caller picks one by the
 * number; the Arabic pairs are equal, which makes either right there. `bidNumber` passed as the
 * number 1250 shows as "Bids (1,250)", while text goes in untouched. `assetName` must be passed
 * for both follow messages, or the raw marker appears in the sentence.
 */
export const groupAuctions = texts({
  en: {
    auctionBid: {
      placeABid: 'Place a bid',
    },
    auctionFollow: {
      follow: 'Follow',
      following: 'Following',
    },
    groupAuction: {
      empty: 'No properties yet',
      emptyHint: 'The properties of this group will be listed here.',
    },
    zaruva: {
      allAssets: 'All properties',
      // The number follows.
      asset: 'Property',
      groupDescription: 'About this group',
      auctionEnding: 'Ending now',
      auctionEndedOn: 'Ended on',
      // Under their numbers in a countdown.
      day: 'day',
      days: 'days',
      hour: 'hour',
      hours: 'hours',
      minute: 'minute',
      minutes: 'minutes',
      second: 'second',
      seconds: 'seconds',
      bids: 'Bids ({{bidNumber}})',
      viewBidHistory: 'View bids ({{bidNumber}})',
      noBidsPlaced: 'No bids were placed',
      viewDetails: 'View details',
      assetFollowText: 'You follow {{assetName}}.',
      assetUnfollowText: 'You no longer follow {{assetName}}.',
      receiveNotificationsText: 'You will hear about its auction.',
      unReceiveNotificationsText: 'You will not hear about its auction any more.',
    },
  },
  ar: {
    auctionBid: {
      placeABid: 'المزايدة',
    },
    auctionFollow: {
      follow: 'متابعة المزاد',
      following: 'متابَع',
    },
    groupAuction: {
      empty: 'لا توجد عقارات بعد',
      emptyHint: 'ستظهر هنا عقارات هذه المجموعة.',
    },
    zaruva: {
      allAssets: 'جميع العقارات',
      asset: 'العقار',
      groupDescription: 'عن هذه المجموعة',
      auctionEnding: 'ينتهي الآن',
      auctionEndedOn: 'انتهى في',
      day: 'يوم',
      days: 'يوم',
      hour: 'ساعة',
      hours: 'ساعة',
      minute: 'دقيقة',
      minutes: 'دقيقة',
      second: 'ثانية',
      seconds: 'ثانية',
      bids: 'المزايدات ({{bidNumber}})',
      viewBidHistory: 'عرض المزايدات ({{bidNumber}})',
      noBidsPlaced: 'لا توجد مزايدات',
      viewDetails: 'عرض التفاصيل',
      assetFollowText: 'تمت متابعة {{assetName}}.',
      assetUnfollowText: 'أُلغيت متابعة {{assetName}}.',
      receiveNotificationsText: 'ستصلك إشعارات مزاده.',
      unReceiveNotificationsText: 'لن تصلك إشعارات مزاده.',
    },
  },
});
