export const common = {
  app: {
    error: 'Error',
    info: 'Info',
    retry: 'Try again',
    somethingWentWrong: 'Something went wrong. Please try again.',
    nointernet: 'No internet connection',
    nointernetDesc: 'Check your connection. The app continues by itself once you are back online.',
    underMaintenance: 'Back in a moment',
    underMaintenanceDes: 'We are improving the app. Please try again shortly.',
  },
  navigation: {
    auction: 'Auctions',
    projects: 'Projects',
    more: 'More',
  },
  searchRevamp: {
    search: 'Search',
  },
  login: {
    appVersion: 'Version',
    authenticating: 'Signing you in…',
  },
};
