/*
 * Holds the English and Arabic wording for projects, their units, master plans, and the
 * reservation of a unit or a plot. Some entries confirm a finished download or reservation, others
 * label buttons and empty lists, and "By" is completed by a name. The number of units picks a
 * plural form of viewUnits and then fills its place. Reservation texts are kept in one group for
 * units and another for plots, because the sentences name what is held.
 */
import { texts } from '../same';

/**
 * FORMS in delivered.ts reads the singular of viewUnits from compoundUnit.viewUnit. A delivered
 * "Show COUNT units" becomes "Show {{count}} units", so 4 gives "Show 4 units". The singular is
 * checked against the places in other, so a delivered "Show one unit" is dropped for the text
 * here. Arabic one and two need no number, as the noun expresses it; 3 takes few.
 * blockAmountMessage and reserveRejectSuggest occur in both unitReserved and masterplanWallet, so
 * a change to the terms of a hold belongs in both.
 */
export const projects = texts({
  en: {
    compound: {
      // The developer's name follows.
      by: 'By',
      downloadBrochurePlan: 'Brochure downloaded',
      downloadFloorPlan: 'Floor plan downloaded',
      downloadMasterPlan: 'Master plan downloaded',
    },
    compoundUnit: {
      available: 'Available only',
      noUnits: 'No units',
      viewUnits: { one: 'Show {{count}} unit', other: 'Show {{count}} units' },
    },
    unitDetails: {
      showAvailableUnits: 'Available units only',
      startsFrom: 'From',
      viewDetails: 'View details',
    },
    unitReserved: {
      blockAmountMessage: 'This amount stays on hold while the unit is reserved for you.',
      notBookPlot: 'The units you reserve will appear here.',
      unitBookemptyButtonText: 'Explore projects',
      reserveRejectSuggest: 'This unit could not be reserved. Here are others you may like.',
    },
    muhaktatDetails: {
      aboutMuhakatat: 'About the master plan',
      availablePlots: 'Available plots',
      inThisMuhakatat: 'In this master plan',
      purpose: 'Purpose',
      showOnMap: 'Map view',
      reportMasterplan: 'Report the master plan',
    },
    masterplanWallet: {
      reserve: 'Reserve',
      alreadyReserved: 'This plot is already reserved.',
      plotReserved: 'You have reserved this plot.',
      gotobookings: 'Go to bookings',
      bookings: 'Bookings',
      noBookings: 'No bookings yet',
      blockAmountMessage: 'This amount stays on hold while the plot is reserved for you.',
      amountreturned: 'Amount refunded',
      isrefunded: 'refunded',
      reserveRejectSuggest: 'This plot could not be reserved. Here are others you may like.',
    },
  },
  ar: {
    compound: {
      by: 'من',
      downloadBrochurePlan: 'تم تنزيل الكتيّب',
      downloadFloorPlan: 'تم تنزيل مخطط الدور',
      downloadMasterPlan: 'تم تنزيل المخطط الرئيسي',
    },
    compoundUnit: {
      available: 'المتاح فقط',
      noUnits: 'لا توجد وحدات',
      viewUnits: {
        one: 'عرض وحدة واحدة',
        two: 'عرض وحدتين',
        few: 'عرض {{count}} وحدات',
        many: 'عرض {{count}} وحدة',
        other: 'عرض {{count}} وحدة',
      },
    },
    unitDetails: {
      showAvailableUnits: 'الوحدات المتاحة فقط',
      startsFrom: 'يبدأ من',
      viewDetails: 'عرض التفاصيل',
    },
    unitReserved: {
      blockAmountMessage: 'يبقى هذا المبلغ محجوزًا طوال مدة حجز الوحدة لك.',
      notBookPlot: 'ستظهر هنا الوحدات المحجوزة باسمك.',
      unitBookemptyButtonText: 'تصفّح المشاريع',
      reserveRejectSuggest: 'تعذّر حجز هذه الوحدة، وهذه وحدات أخرى قد تناسبك.',
    },
    muhaktatDetails: {
      aboutMuhakatat: 'عن المخطط',
      availablePlots: 'القطع المتاحة',
      inThisMuhakatat: 'في هذا المخطط',
      purpose: 'الغرض',
      showOnMap: 'عرض الخريطة',
      reportMasterplan: 'الإبلاغ عن المخطط',
    },
    masterplanWallet: {
      reserve: 'حجز',
      alreadyReserved: 'هذه القطعة محجوزة.',
      plotReserved: 'هذه القطعة محجوزة باسمك.',
      gotobookings: 'عرض الحجوزات',
      bookings: 'الحجوزات',
      noBookings: 'لا توجد حجوزات بعد',
      blockAmountMessage: 'يبقى هذا المبلغ محجوزًا طوال مدة حجز القطعة لك.',
      amountreturned: 'مبلغ مسترد',
      isrefunded: 'مسترد',
      reserveRejectSuggest: 'تعذّر حجز هذه القطعة، وهذه قطع أخرى قد تناسبك.',
    },
  },
});
