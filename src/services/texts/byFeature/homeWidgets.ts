/*
 * Supplies the English and Arabic wording for the home page's sections, the auction carousel and
 * the sign-in nudge. Both languages carry the same nested keys, so a caller can switch language
 * and still ask for the same key.
 */
import { texts } from '../same';

/**
 * The login group continues in walletHelp.ts and detailCarousal in listings.ts; a shallow spread
 * of these tables would keep just one part of each.
 */
export const homeWidgets = texts({
  en: {
    homeRevamp: {
      exploreServices: 'Our services',
      // After the name of a city.
      properties: 'homes',
      ksaProperty: 'Homes nationwide',
      _auction: 'Auctions',
      _muhakatat: 'Master plans',
      trendingProperties: 'Popular homes',
      valuationBanner: 'Find out what homes are worth',
    },
    detailCarousal: {
      auctionHeading: 'Homes up for auction',
      auctionCta: 'See the auctions',
    },
    login: {
      profileNudgeText: 'Sign in to keep your saved homes',
    },
  },
  ar: {
    homeRevamp: {
      exploreServices: 'خدماتنا',
      properties: 'عقارات',
      ksaProperty: 'عقارات المملكة',
      _auction: 'المزادات',
      _muhakatat: 'المخططات',
      trendingProperties: 'العقارات الرائجة',
      valuationBanner: 'التعرف على قيمة العقارات',
    },
    detailCarousal: {
      auctionHeading: 'عقارات معروضة في المزاد',
      auctionCta: 'عرض المزادات',
    },
    login: {
      profileNudgeText: 'للاحتفاظ بمحفوظاتك',
    },
  },
});
