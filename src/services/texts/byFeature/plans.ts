/*
 * Words the master-plan list, its search and filters, and the coming-soon page in English and
 * Arabic. Most entries are fixed; noPlansIn takes a place name, and viewPlots takes a number that
 * also picks its plural form.
 */
import { texts } from '../same';

/**
 * newfilter.viewPlots counts master plans, whereas muhaktatDetails.viewPlots in units.ts counts
 * plots. Its delivered singular is read from newfilter.viewPlot, as FORMS in delivered.ts sets
 * out. In Arabic, one and two leave the number out because the noun expresses it, while 5 takes
 * few and 15 takes many. A delivered Arabic text replaces these forms only if it ends with its
 * number. noPlansIn must keep {{place}} in both languages, since that is where the name goes.
 */
export const plans = texts({
  en: {
    navigation: { muhakatat: 'Master plans', _muhakatat: 'Master plan' },
    muhaktatList: {
      noMasterplanAvailable: 'No master plans match your search',
      showAll: 'Show all master plans',
      noMatch: 'No master plans match',
      noPlansIn: 'There are no master plans in {{place}} yet',
      choosePlace: 'Location',
      searchCity: 'Search for a city',
    },
    search: { selectZone: 'Choose a zone' },
    newfilter: {
      Sort: 'Sort',
      reset: 'Reset',
      viewPlots: { one: 'Show {{count}} master plan', other: 'Show {{count}} master plans' },
    },
    filter: {
      plotSizeTitle: 'Plot area (m²)',
      minSQMSize: 'Minimum area',
      maxSQMSize: 'Maximum area',
      minSQMDropdowmTitle: 'Smallest area',
      maxSQMDropdowmTitle: 'Largest area',
    },
    onBoarding: { comingSoon: 'Coming soon' },
    masterplanComingSoon: {
      subHeadingText: 'Browse the plots of new master plans on a map and reserve yours from the app.',
      joinUs: 'Join us',
      peopleInterested: 'More people sign up every day',
    },
  },
  ar: {
    navigation: { muhakatat: 'المخططات', _muhakatat: 'مخطط' },
    muhaktatList: {
      noMasterplanAvailable: 'لا توجد مخططات تطابق بحثك',
      showAll: 'عرض كل المخططات',
      noMatch: 'لا توجد مخططات مطابقة',
      noPlansIn: 'لا توجد مخططات في {{place}} حتى الآن',
      choosePlace: 'الموقع',
      searchCity: 'البحث عن مدينة',
    },
    search: { selectZone: 'اختيار المنطقة' },
    newfilter: {
      Sort: 'الترتيب',
      reset: 'إعادة تعيين',
      viewPlots: {
        one: 'عرض مخطط واحد',
        two: 'عرض مخططين',
        few: 'عرض {{count}} مخططات',
        many: 'عرض {{count}} مخططًا',
        other: 'عرض {{count}} مخطط',
      },
    },
    filter: {
      plotSizeTitle: 'مساحة القطعة (م²)',
      minSQMSize: 'أقل مساحة',
      maxSQMSize: 'أكبر مساحة',
      minSQMDropdowmTitle: 'أقل مساحة',
      maxSQMDropdowmTitle: 'أكبر مساحة',
    },
    onBoarding: { comingSoon: 'قريبًا' },
    masterplanComingSoon: {
      subHeadingText: 'تصفّح قطع المخططات الجديدة على الخريطة واحجز قطعتك من التطبيق.',
      joinUs: 'انضم إلينا',
      peopleInterested: 'ينضم إلينا مهتمون جدد كل يوم',
    },
  },
});
