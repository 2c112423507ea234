/*
 * Arabic settings kept among the texts: image paths, on/off flags and a link for each platform,
 * with one error message.
 */
import type { strapiConstants as english } from '../en/strapiConstants';
import type { Same } from '../same';

/**
 * Flags are real booleans, and `strings` returns them as such: its `??` replaces only null and
 * undefined, so false stays false. `matchMaker`, `insightsImageConstants` and `aiMonetisationFlag`
 * are repeated with equal Arabic values in `byFeature/banners` and `byFeature/detail`; change the
 * copies together.
 */
export const strapiConstants: Same<typeof english> = {
  matchMaker: {
    orvaneLogo: '/images/Orvanelogo.png',
    aiOrvaneImg: '/images/OrvaneMortgageMsiteArabic.png',
    showNewFlag: true,
    textSearchFlag: true,
  },
  insightsImageConstants: {
    valuationBgImage: '/images/valuationBackgroundMobilear.png',
    graphBgImage: '/images/graphBackgroundMobilear.png',
    lockImage: '/images/lockImage.png',
  },
  iamVerification: {
    openNafathAppCTA: true,
    isNafathVerificationEnable: true,
    nafathLinkOpen: { ios: 'nafath://home', android: 'nic://nafath' },
  },
  aiMonetisationFlag: {
    showAiMonetisationFlag: false,
  },
  selvarLogo: {
    logo: '/images/selvarLogoAr.png',
  },
  auctionLogo: {
    logo: '/images/auctionLogoAr.png',
  },
  somethingWrong: {
    title: 'عذرًا، حدث خطأ ما',
    description: 'حدث خطأ غير متوقع، يرجى المحاولة لاحقًا',
  },
};
