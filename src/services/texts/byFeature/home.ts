/*
 * English and Arabic texts for a home page: starting a search, recent and popular searches,
 * suggested properties and projects, and prompts to add a listing or renew attention to one that
 * expires soon. They are plain strings without markers, so any name or number shown with them is
 * joined on by the caller.
 */
import { texts } from '../same';

/**
 * Several groups continue ones found elsewhere: `deals` has its other keys in `byFeature/deals`,
 * `coachMark` in `byFeature/auctionDetail`, and `navigation`, `searchRevamp` and `postProperty` in
 * the tables under `ar`. Look through those before adding or renaming a key. A new English wording
 * of `similarProperties` must keep the word "properties", since it is swapped for "property" when
 * there is one. `avoidDeactivation1` is for a single expiring listing and `avoidDeactivation2` for
 * several; as they are two keys and not forms, `formFor` plays no part and the caller chooses.
 */
export const home = texts({
  en: {
    home: {
      addProperty: 'Add a listing',
      buy: 'Buy',
      countryName: 'Saudi Arabia',
      kind: 'Kind of property',
      popularSearch: 'Popular searches',
      postPropertyBannerText: 'Do you have a home to sell or rent out?',
      postPropertyNow: 'Add your listing',
      recentSearch: 'Recent searches',
      startNewSearch: 'Start a new search',
      partMissing: 'Some of this page could not be loaded.',
    },
    homeRevamp: {
      collections: 'Picked for you',
      Insights: 'Market guides',
      matchmaker: 'Request your property',
      property: 'Property',
      // With one property, "properties" becomes "property"; the district follows.
      similarProperties: 'Similar properties in',
      trendingProject: 'Trending projects',
    },
    navigation: {
      homePage: 'Home',
      postProperty: 'Add a listing',
    },
    search: {
      noPropertyAvailable: 'No homes yet',
    },
    searchRevamp: {
      newHintSearch: 'Search by city, then district',
    },
    lite: {
      postRequirement: {
        basedOnActivity: 'Based on your activity',
      },
    },
    postProperty: {
      item: {
        avoidDeactivation1: 'One of your listings expires soon.',
        avoidDeactivation2: 'Some of your listings expire soon.',
        goToMyProperties: 'My Properties',
      },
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
      kind: 'فئة العقار',
      popularSearch: 'الأكثر بحثًا',
      postPropertyBannerText: 'لديك عقار للبيع أو الإيجار؟',
      postPropertyNow: 'إضافة إعلان',
      recentSearch: 'آخر عمليات البحث',
      startNewSearch: 'بحث جديد',
      partMissing: 'تعذّر تحميل جزء من هذه الصفحة.',
    },
    homeRevamp: {
      collections: 'مختارات لك',
      Insights: 'دليل السوق العقاري',
      matchmaker: 'طلب عقار',
      property: 'عقار',
      similarProperties: 'عقارات مشابهة في',
      trendingProject: 'المشاريع الرائجة',
    },
    navigation: {
      homePage: 'الرئيسية',
      postProperty: 'إضافة إعلان',
    },
    search: {
      noPropertyAvailable: 'لا توجد عقارات',
    },
    searchRevamp: {
      newHintSearch: 'البحث بالمدينة ثم الحي',
    },
    lite: {
      postRequirement: {
        basedOnActivity: 'بناءً على نشاطك',
      },
    },
    postProperty: {
      item: {
        avoidDeactivation1: 'أحد إعلاناتك ينتهي قريبًا.',
        avoidDeactivation2: 'بعض إعلاناتك ينتهي قريبًا.',
        goToMyProperties: 'عرض إعلاناتي',
      },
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
