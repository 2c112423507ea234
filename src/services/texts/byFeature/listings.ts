/*
 * Holds the bilingual wording around a property listing: contact messages, badges, carousel
 * headings, prices, viewer counts and advertising-licence notes. Complete labels sit beside
 * fragments that a caller joins to a link, a number or a distance, and beside templates with a
 * named place in double braces. When delivered.ts merges a content-service text over a template,
 * the text here decides which places must survive, and it stays in use if one is lost. A counted
 * text holds several plural forms instead of a single string.
 */
import { texts } from '../same';

/**
 * forSale and forRent need {{type}}: a delivered "TYPE for sale" becomes "{{type}} for sale",
 * whereas a bare "For sale" is dropped for the text here. nearbyKmArea is one string despite its
 * count, because "km" doesn't change: 5 gives "5 km". propertyViewing has no place, so its number
 * is put in front from outside: 3 picks other in English, to read "3 people are viewing this".
 * Arabic adds two, few and many. countedForms in delivered.ts takes few as the sign that the noun
 * changes with the number; without it, one delivered wording would serve for 3, 15 and 100 alike.
 */
export const listings = texts({
  en: {
    whastApp: {
      // The listing's link stands between these two.
      whatsAppMsg1: 'Hello, I would like to know more about this property:',
      whatsAppMsg2: 'Is it still available?',
      termConditions: 'terms and conditions',
      privacy: 'Privacy policy',
    },
    callBackLeadInfo: {
      mssgTitle: 'Request Call Back',
      mssgBody: 'Please fill in your details to get a call from agent.',
    },
    detailCarousal: {
      _verified: 'Verified',
      verifiedProperties: 'Verified only',
      featured: 'Featured',
      featured2: 'Featured',
      featuredPlus: 'Featured Plus',
      compound: 'Project',
      soldTag: 'Sold',
      rentedTag: 'Rented',
      from: 'From',
      sar: 'SAR',
      kmAway: 'km away',
      // The distance follows.
      within: 'Within',
      nearbyKmArea: '{{count}} km',
      projects: 'Projects',
      featuredPlusProjects: 'Featured Plus projects',
      handPickedRecommendationForYou: 'Picked for you',
      recommendedProjects: 'Recommended projects',
      recommendedProperties: 'Recommended homes',
      similerProperty: 'Similar homes',
    },
    propertyList: {
      // After the number of people.
      propertyViewing: { one: 'person is viewing this', other: 'people are viewing this' },
      seeAllProperties: 'See all',
      waitZoziAdLN: 'Waiting for the advertising licence',
      priceOnRequest: 'Price on request',
      forSale: '{{type}} for sale',
      forRent: '{{type}} for rent',
    },
    premium: {
      premiumVerifiedTag: 'Verified',
    },
    propertyInfo: {
      showInterestZozi: 'Show interest',
      noNumber: 'This advertiser has left no number to call or write to.',
      gotoLocation: 'Get directions',
      seeMore: 'See more',
      seeLess: 'See less',
    },
    rentFrequency: {
      yearly: 'Yearly',
      monthly: 'Monthly',
    },
    zozi: {
      zoziToolTipTxt: 'The licence that allows this advertiser to market property.',
      zoziAdExpired: 'The advertising licence has expired',
    },
    zoziLogo: {
      licensedbyZozi: 'Licensed by Zozi',
    },
  },
  ar: {
    whastApp: {
      whatsAppMsg1: 'السلام عليكم، أرغب في الاستفسار عن هذا العقار:',
      whatsAppMsg2: 'هل ما زال متاحًا؟',
      termConditions: 'الشروط والأحكام',
      privacy: 'سياسة الخصوصية',
    },
    callBackLeadInfo: {
      mssgTitle: 'طلب معاودة الاتصال',
      mssgBody: 'يرجى إدخال بياناتك ليتواصل معك الوسيط.',
    },
    detailCarousal: {
      _verified: 'موثّق',
      verifiedProperties: 'الموثّقة فقط',
      featured: 'مميّز',
      featured2: 'مميّز',
      featuredPlus: 'مميّز بلس',
      compound: 'مشروع',
      soldTag: 'تم البيع',
      rentedTag: 'تم التأجير',
      from: 'من',
      sar: 'ر.س',
      kmAway: 'كم',
      within: 'في نطاق',
      nearbyKmArea: '{{count}} كم',
      projects: 'المشاريع',
      featuredPlusProjects: 'مشاريع مميّز بلس',
      handPickedRecommendationForYou: 'مختارة لك',
      recommendedProjects: 'مشاريع مقترحة',
      recommendedProperties: 'عقارات مقترحة',
      similerProperty: 'عقارات مشابهة',
    },
    propertyList: {
      propertyViewing: {
        one: 'شخص يشاهد هذا العقار',
        two: 'شخصان يشاهدان هذا العقار',
        few: 'أشخاص يشاهدون هذا العقار',
        many: 'شخصًا يشاهدون هذا العقار',
        other: 'شخص يشاهدون هذا العقار',
      },
      seeAllProperties: 'عرض الكل',
      waitZoziAdLN: 'بانتظار ترخيص الإعلان',
      priceOnRequest: 'السعر عند الطلب',
      forSale: '{{type}} للبيع',
      forRent: '{{type}} للإيجار',
    },
    premium: {
      premiumVerifiedTag: 'موثّق',
    },
    propertyInfo: {
      showInterestZozi: 'إبداء الاهتمام',
      noNumber: 'لم يترك هذا المعلن رقمًا للاتصال أو المراسلة.',
      gotoLocation: 'عرض الاتجاهات',
      seeMore: 'عرض المزيد',
      seeLess: 'عرض أقل',
    },
    rentFrequency: {
      yearly: 'سنوي',
      monthly: 'شهري',
    },
    zozi: {
      zoziToolTipTxt: 'الرخصة التي تتيح للمعلن تسويق العقارات.',
      zoziAdExpired: 'انتهى ترخيص الإعلان',
    },
    zoziLogo: {
      licensedbyZozi: 'مرخّص من زوزي',
    },
  },
});
