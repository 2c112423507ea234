/** Switches and pictures that the content service can change; the pictures lie on its delivery host. */
export const strapiConstants = {
  matchMaker: {
    orvaneLogo: '/images/Orvanelogo.png',
    aiOrvaneImg: '/images/OrvaneMortgageMsite.png',
    showNewFlag: true,
    textSearchFlag: true,
  },
  insightsImageConstants: {
    valuationBgImage: '/images/valuationBackgroundMobilewn.png',
    graphBgImage: '/images/graphBackgroundMobileen.png',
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
    logo: '/images/selvarLogoEn.png',
  },
  auctionLogo: {
    logo: '/images/auctionLogoEn.png',
  },
  somethingWrong: {
    title: 'Oops! Something went wrong',
    description: 'An unexpected error occurred, try again later',
  },
};
