/*
 * Texts for browsing deals by city, with a counted label for bedrooms, in both languages.
 */
import { texts } from '../same';

/**
 * `bedrooms` needs two values: `count` chooses the form and `value` fills the marker. With both at
 * 3, English gives "3 bedrooms" and Arabic "3 غرف نوم"; with `value` alone the form is `other`.
 */
export const deals = texts({
  en: {
    deals: {
      deals: 'Deals',
      explorePropertiesIn: 'Homes in',
      exploreProperties: 'See all homes in',
      viewProperties: 'Show homes',
      selectCity: 'Choose a city',
      selectYour: 'In which city do you want to see deals?',
      none: 'No deals here yet',
      bedrooms: { one: '{{value}} bedroom', other: '{{value}} bedrooms' },
    },
  },
  ar: {
    deals: {
      deals: 'العروض',
      explorePropertiesIn: 'عقارات في',
      exploreProperties: 'جميع العقارات في',
      viewProperties: 'عرض العقارات',
      selectCity: 'اختيار المدينة',
      selectYour: 'في أي مدينة تريد مشاهدة العروض؟',
      none: 'لا توجد عروض هنا حاليًا',
      bedrooms: {
        one: 'غرفة نوم واحدة',
        two: 'غرفتا نوم',
        few: '{{value}} غرف نوم',
        many: '{{value}} غرفة نوم',
        other: '{{value}} غرفة نوم',
      },
    },
  },
});
