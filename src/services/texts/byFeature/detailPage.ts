import { texts } from '../same';

/** The frame of the detail pages. */
export const detailPage = texts({
  en: {
    detailPage: {
      gone: 'This listing is not available',
      goneHint: 'Its advertiser may have taken it down, or the link is wrong.',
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
      failed: 'تعذّر تحميل الإعلان',
      failedHint: 'يرجى التحقق من الاتصال والمحاولة مرة أخرى.',
      keepLooking: 'متابعة البحث',
      linkCopied: 'تم نسخ الرابط',
    },
    propertyDetail: { connectOnWhatsApp: 'تواصل عبر واتساب' },
    propertyInfo: { prev: 'السابق', next: 'التالي' },
  },
});
