/*
 * Offer texts on home finance and rent, messages for a checked age, and settings for `matchMaker`,
 * in both languages.
 */
import { texts } from '../same';

/**
 * The ages 21 and 65 are written into both sentences rather than filled in, so a change of the
 * limits must be made here by hand, in each language. Only `aiOrvaneImg` differs by language
 * within `matchMaker`.
 */
export const banners = texts({
  en: {
    srp: { zavivoOffer: 'Finance your home' },
    srp_map: { rentNowPayLater: 'Rent now, pay later', applyNow: 'Apply now', foldOffer: 'Hide the offer' },
    orvaneBank: {
      ageRequired: 'Enter your age',
      ageRangeErrorMsg: 'The age must be between 21 and 65',
    },
    matchMaker: {
      orvaneLogo: '/images/Orvanelogo.png',
      aiOrvaneImg: '/images/OrvaneMortgageMsite.png',
      showNewFlag: true,
      textSearchFlag: true,
    },
  },
  ar: {
    srp: { zavivoOffer: 'تمويل عقاري لمنزلك' },
    srp_map: {
      rentNowPayLater: 'استأجر الآن وادفع لاحقًا',
      applyNow: 'تقديم الطلب',
      foldOffer: 'إخفاء العرض',
    },
    orvaneBank: {
      ageRequired: 'يرجى إدخال العمر',
      ageRangeErrorMsg: 'يجب أن يكون العمر بين 21 و65 سنة',
    },
    matchMaker: {
      orvaneLogo: '/images/Orvanelogo.png',
      aiOrvaneImg: '/images/OrvaneMortgageMsiteArabic.png',
      showNewFlag: true,
      textSearchFlag: true,
    },
  },
});
