import { texts } from '../same';

export const homeWidgets = texts({
  en: {
    homeRevamp: {
      exploreServices: 'Our services',
      // After the name of a city.
      properties: 'homes',
      ksaProperty: 'Homes in the kingdom',
      _auction: 'Auctions',
      _muhakatat: 'Master plans',
      trendingProperties: 'Popular homes',
      zozoBanner: 'Rent now, pay later',
      valuationBanner: 'Find out what homes are worth',
    },
    detailCarousal: {
      auctionHeading: 'Bid for your next home',
      auctionCta: 'See the auctions',
    },
    login: {
      profileNudgeText: 'Sign in to see your saved homes on all your devices',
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
      zozoBanner: 'استأجر الآن وادفع لاحقًا',
      valuationBanner: 'التعرف على قيمة العقارات',
    },
    detailCarousal: {
      auctionHeading: 'زايد على عقارك القادم',
      auctionCta: 'عرض المزادات',
    },
    login: {
      profileNudgeText: 'سجّل الدخول لتجد محفوظاتك على جميع أجهزتك',
    },
  },
});
