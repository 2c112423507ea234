/*
 * Words the search results in English and Arabic: contact buttons, map failures, result counts and
 * the advice shown when nothing matches. Counted entries first pick a plural form by number and
 * then fill {{count}}; resWithin also needs a distance and its unit after it, as in "12 results
 * within 5 km".
 */
import { texts } from '../same';

/**
 * FORMS in delivered.ts puts the number before results and resWithin: a delivered "results"
 * becomes "{{count}} results". An Arabic text built that way doesn't end with its number, so the
 * forms here stay in use. andDistricts and andPlaces read alike in English but name different
 * nouns in Arabic, so they can't be merged. The Arabic "and" is written onto the next word, so no
 * space belongs between it and {{count}}.
 */
export const results = texts({
  en: {
    srp: {
      whatsApp: 'WhatsApp',
      call: 'Call',
      requestCallBack: 'Request a call back',
      requestCallBackSRP: 'Request a call',
      // After the first of several chosen places.
      andDistricts: { one: 'and {{count}} more', other: 'and {{count}} more' },
      andPlaces: { one: 'and {{count}} more', other: 'and {{count}} more' },
    },
    srp_map: {
      from: 'From',
      markerCurrency: 'SAR',
      pinsFailed: 'The results could not be loaded. Move the map to try again.',
      cardFailed: 'This listing could not be loaded. Try again.',
    },
    nrp_lrp: {
      nrpMsg1: 'No results for this search',
      nrpMsg2: 'Fewer filters or another place may show more.',
      removeFilter: 'Remove {{filter}}',
      showNearbyNew: 'Results nearby',
      results: { one: '{{count}} result', other: '{{count}} results' },
      nearbyProperties: 'Homes nearby',
      // The distance follows.
      resWithin: { one: '{{count}} result within', other: '{{count}} results within' },
      kms: 'km',
      kmsShort: 'km',
    },
  },
  ar: {
    srp: {
      whatsApp: 'واتساب',
      call: 'اتصال',
      requestCallBack: 'طلب معاودة الاتصال',
      requestCallBackSRP: 'طلب اتصال',
      andDistricts: {
        one: 'وحي آخر',
        two: 'وحيّان آخران',
        few: 'و{{count}} أحياء أخرى',
        many: 'و{{count}} حيًّا آخر',
        other: 'و{{count}} حي آخر',
      },
      andPlaces: {
        one: 'ومكان آخر',
        two: 'ومكانان آخران',
        few: 'و{{count}} أماكن أخرى',
        many: 'و{{count}} مكانًا آخر',
        other: 'و{{count}} مكان آخر',
      },
    },
    srp_map: {
      from: 'من',
      markerCurrency: 'ر.س',
      pinsFailed: 'تعذّر تحميل النتائج. يرجى تحريك الخريطة للمحاولة مجددًا.',
      cardFailed: 'تعذّر تحميل هذا الإعلان. يرجى المحاولة مجددًا.',
    },
    nrp_lrp: {
      nrpMsg1: 'لا توجد نتائج لهذا البحث',
      nrpMsg2: 'لنتائج أكثر، يمكن تخفيف التصفية أو تغيير المكان.',
      removeFilter: 'إزالة {{filter}}',
      showNearbyNew: 'نتائج قريبة',
      results: {
        one: 'نتيجة واحدة',
        two: 'نتيجتان',
        few: '{{count}} نتائج',
        many: '{{count}} نتيجة',
        other: '{{count}} نتيجة',
      },
      nearbyProperties: 'عقارات قريبة',
      resWithin: {
        one: 'نتيجة واحدة في نطاق',
        two: 'نتيجتان في نطاق',
        few: '{{count}} نتائج في نطاق',
        many: '{{count}} نتيجة في نطاق',
        other: '{{count}} نتيجة في نطاق',
      },
      kms: 'كم',
      kmsShort: 'كم',
    },
  },
});
