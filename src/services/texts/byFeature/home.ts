import { texts } from '../same';

export const home = texts({
  en: {
    home: {
      addProperty: 'Add a listing',
      buy: 'Buy',
      countryName: 'Saudi Arabia',
      startNewSearch: 'Start a new search',
    },
    homeRevamp: {
      matchmaker: 'Request a property',
      // With one property, "Properties" becomes "Property"; the district follows.
      similarProperties: 'Similar Properties in',
      trendingProject: 'Trending projects',
    },
    coachMark: {
      gotIt: 'Got it',
      dealsCoachmarkText: 'Find the latest deals here',
    },
    deals: {
      from: 'From',
    },
  },
  ar: {
    home: {
      addProperty: 'إضافة إعلان',
      buy: 'شراء',
      countryName: 'السعودية',
      startNewSearch: 'بحث جديد',
    },
    homeRevamp: {
      matchmaker: 'طلب عقاري',
      similarProperties: 'عقارات مشابهة في',
      trendingProject: 'المشاريع الرائجة',
    },
    coachMark: {
      gotIt: 'حسنًا',
      dealsCoachmarkText: 'أحدث العروض هنا',
    },
    deals: {
      from: 'من',
    },
  },
});
