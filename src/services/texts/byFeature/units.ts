/*
 * Labels the lists of units in a project and of plots in a master plan, with their filters and
 * reference numbers, in English and Arabic. Numbers enter either through the COUNT marker or
 * through a plural form.
 */
import { texts } from '../same';

/**
 * COUNT is filled in a fixed sentence, while viewPlots picks a form by its number. delivered.ts
 * turns "Units ({{COUNT}})" into "Units (COUNT)" and drops a text without the marker. It matches
 * capitals only, so "Units ({{count}})" is dropped too. The Arabic moreUnits and morePlots put
 * COUNT in brackets after the phrase, so no noun has to agree with it.
 */
export const units = texts({
  en: {
    app: { m_sqm: 'm²' },
    compoundUnit: {
      units: 'Units (COUNT)',
      moreUnits: 'Show COUNT more',
      adjustFilterMore: 'Fewer filters may show more.',
      howMany: 'See how many units match',
    },
    detailCarousal: { of: 'of' },
    filter: {
      furnishings: 'Furnishing',
      propertySizeTitle: 'Size',
    },
    muhaktatDetails: {
      plots: 'Plots (COUNT)',
      morePlots: 'Show COUNT more',
      plotNo: 'Plot no.',
      noPlots: 'No plots',
      viewPlots: { one: 'Show {{count}} plot', other: 'Show {{count}} plots' },
      showAvailablePlots: 'Available plots only',
    },
    propertyInfo: { refNo: 'Ref. no.', unitNo: 'Unit no.' },
    unitDetails: {
      forSale: 'For sale',
      forRent: 'For rent',
      yr: 'year',
      availablePropertyTypes: 'Property types',
      availableUnits: 'Available units',
      inThisProject: 'In this project',
    },
  },
  ar: {
    app: { m_sqm: 'م²' },
    compoundUnit: {
      units: 'الوحدات (COUNT)',
      moreUnits: 'عرض المزيد (COUNT)',
      adjustFilterMore: 'لنتائج أكثر، يمكن تخفيف التصفية.',
      howMany: 'معرفة عدد الوحدات المطابقة',
    },
    detailCarousal: { of: 'من' },
    filter: {
      furnishings: 'التأثيث',
      propertySizeTitle: 'المساحة',
    },
    muhaktatDetails: {
      plots: 'القطع (COUNT)',
      morePlots: 'عرض المزيد (COUNT)',
      plotNo: 'رقم القطعة',
      noPlots: 'لا توجد قطع',
      viewPlots: {
        one: 'عرض قطعة واحدة',
        two: 'عرض قطعتين',
        few: 'عرض {{count}} قطع',
        many: 'عرض {{count}} قطعة',
        other: 'عرض {{count}} قطعة',
      },
      showAvailablePlots: 'القطع المتاحة فقط',
    },
    propertyInfo: { refNo: 'الرقم المرجعي', unitNo: 'رقم الوحدة' },
    unitDetails: {
      forSale: 'للبيع',
      forRent: 'للإيجار',
      yr: 'سنة',
      availablePropertyTypes: 'أنواع العقارات',
      availableUnits: 'الوحدات المتاحة',
      inThisProject: 'في هذا المشروع',
    },
  },
});
