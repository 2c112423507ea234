import { texts } from '../same';

/** The frame of the detail pages. */
export const detailPage = texts({
  en: {
    detailPage: {
      gone: 'This listing is not available',
      goneHint: 'Its advertiser may have taken it down, or the link is wrong.',
      lost: 'We no longer know which listing was open',
      lostHint: 'Please open it again from the results.',
      listLost: 'We no longer know which list was open',
      listLostHint: 'Please open it again from the listing.',
      failed: "The listing couldn't be loaded",
      failedHint: 'Check your connection and try again.',
      keepLooking: 'Keep looking',
      linkCopied: 'Link copied',
    },
    propertyDetail: { connectOnWhatsApp: 'Ask on WhatsApp' },
    propertyInfo: { prev: 'Previous', next: 'Next' },
  },
  ar: {
    detailPage: {
      gone: 'هذا الإعلان غير متاح',
      goneHint: 'ربما أزاله المعلن، أو أن الرابط غير صحيح.',
      lost: 'لم نعد نعرف أي إعلان كان مفتوحًا',
      lostHint: 'يرجى فتحه مرة أخرى من نتائج البحث.',
      listLost: 'لم نعد نعرف أي قائمة كانت مفتوحة',
      listLostHint: 'يرجى فتحها مرة أخرى من صفحة الإعلان.',
      failed: 'تعذّر تحميل الإعلان',
      failedHint: 'يرجى التحقق من الاتصال والمحاولة مرة أخرى.',
      keepLooking: 'متابعة البحث',
      linkCopied: 'تم نسخ الرابط',
    },
    propertyDetail: { connectOnWhatsApp: 'تواصل عبر واتساب' },
    propertyInfo: { prev: 'السابق', next: 'التالي' },
  },
});
