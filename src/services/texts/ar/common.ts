/*
 * Arabic wording for general use: errors, lost connection, maintenance, navigation labels, search
 * and login.
 */
import type { common as english } from '../en/common';
import type { Same } from '../same';

/**
 * The groups `navigation` and `searchRevamp` have further keys in `byFeature/home`, so look there
 * too before adding one.
 */
export const common: Same<typeof english> = {
  app: {
    error: 'خطأ',
    info: 'تنبيه',
    retry: 'إعادة المحاولة',
    somethingWentWrong: 'حدث خطأ ما، يرجى المحاولة مرة أخرى.',
    nointernet: 'لا يوجد اتصال بالإنترنت',
    nointernetDesc: 'يرجى التحقق من الاتصال، وسيتابع التطبيق تلقائيًا عند عودته.',
    underMaintenance: 'سنعود بعد قليل',
    underMaintenanceDes: 'نعمل على تحسين التطبيق، يرجى المحاولة بعد قليل.',
  },
  navigation: {
    auction: 'المزادات',
    projects: 'المشاريع',
    more: 'المزيد',
  },
  searchRevamp: {
    search: 'البحث',
  },
  login: {
    appVersion: 'الإصدار',
    authenticating: 'جارٍ تسجيل الدخول…',
  },
};
