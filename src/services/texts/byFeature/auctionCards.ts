/*
 * Short texts for auctions in both languages: dates, durations and numbers of properties or
 * cities. The counted ones are sets of forms, and `strings` needs `count` both to choose a form
 * and to fill its marker.
 */
import { texts } from '../same';

/**
 * English leaves out `two`, `few` and `many`, so 2 falls back to `other`: "2 properties". Arabic
 * spells out 1 and 2 without the marker, then 3 gives "3 عقارات", 11 gives "11 عقارًا", and 0 or
 * 100 takes `other`.
 */
export const auctionCards = texts({
  en: {
    auction: {
      auctionUnavailable: 'This auction is being updated',
      auctionUnavailableDes: 'You cannot register or bid for the moment.',
    },
    zaruva: {
      srp_assets: { one: '{{count}} property', other: '{{count}} properties' },
      moreCities: { one: '+{{count}} city', other: '+{{count}} cities' },
      duration: { one: '{{count}} day', other: '{{count}} days' },
      startsOn: 'Starts on',
      startedOn: 'Started on',
      endsOn: 'Ends on',
      cancelledOn: 'Cancelled on',
    },
  },
  ar: {
    auction: {
      auctionUnavailable: 'يجري تحديث هذا المزاد',
      auctionUnavailableDes: 'التسجيل والمزايدة غير متاحين حاليًا.',
    },
    zaruva: {
      srp_assets: {
        one: 'عقار واحد',
        two: 'عقاران',
        few: '{{count}} عقارات',
        many: '{{count}} عقارًا',
        other: '{{count}} عقار',
      },
      moreCities: {
        one: 'ومدينة أخرى',
        two: 'ومدينتان أخريان',
        few: 'و{{count}} مدن أخرى',
        many: 'و{{count}} مدينة أخرى',
        other: 'و{{count}} مدينة أخرى',
      },
      duration: {
        one: 'يوم واحد',
        two: 'يومان',
        few: '{{count}} أيام',
        many: '{{count}} يومًا',
        other: '{{count}} يوم',
      },
      startsOn: 'يبدأ في',
      startedOn: 'بدأ في',
      endsOn: 'ينتهي في',
      cancelledOn: 'أُلغي في',
    },
  },
});
