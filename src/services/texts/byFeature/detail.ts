/*
 * English and Arabic texts for a property's details: sold and rented notices, distance, expected
 * return, and a quota of views with its payment messages. Image paths and a flag stand beside the
 * wording, and all are read by key through `strings`, which fills markers in texts and passes a
 * boolean through unchanged.
 */
import { texts } from '../same';

/**
 * The marker in `remainingViews` is spelled `remaingViews` in both languages, and the caller must
 * pass the value under exactly that name, since a marker without a value stays visible. With 3 and
 * 10 the English reads "3 of 10 views left". `viewPropertiesCount` goes by `count`: 1 gives "Show
 * 1 home" in English but "عرض عقار واحد", without a digit, in Arabic. `km` and `kms` have equal
 * texts, so a new wording belongs in both.
 */
export const detail = texts({
  en: {
    scheduleProperty: {
      termsAndCondition: 'Terms and conditions',
      validEmail: 'Enter a valid email address',
    },
    propertyDetail: {
      itsSold: 'This property has been sold',
      itsRented: 'This property has been rented',
      unitSold: 'This unit has been sold',
      unitRented: 'This unit has been rented',
      km: 'km',
      kms: 'km',
      propertieswithinRadius: 'Distance from this property',
      viewPropertiesCount: { one: 'Show {{count}} home', other: 'Show {{count}} homes' },
      reportProperty: 'Report the listing',
      reportProject: 'Report the project',
      // The rate stands before or after these.
      roi: 'return',
      fiveYear: '5-year',
      roiText: 'expected return',
      roiTooltipTitle: 'Expected return',
      roiTooltipDesc: 'For this property:',
      roiTooltipFooter: 'This is an estimate, not a guarantee.',
    },
    propertyInsights: {
      remainingViews: '{{remaingViews}} of {{totalViews}} views left',
      upgradePlan: 'Upgrade your plan',
      payment: 'Payment',
      pleaseWait: 'Please wait…',
      verifyingDetails: 'Checking your payment…',
      closeBrowser: 'Please keep this page open.',
    },
    insightsImageConstants: {
      valuationBgImage: '/images/valuationBackgroundMobilewn.png',
      graphBgImage: '/images/graphBackgroundMobileen.png',
      lockImage: '/images/lockImage.png',
    },
    aiMonetisationFlag: {
      showAiMonetisationFlag: false,
    },
  },
  ar: {
    scheduleProperty: {
      termsAndCondition: 'الشروط والأحكام',
      validEmail: 'يرجى إدخال بريد إلكتروني صحيح',
    },
    propertyDetail: {
      itsSold: 'تم بيع هذا العقار',
      itsRented: 'تم تأجير هذا العقار',
      unitSold: 'تم بيع هذه الوحدة',
      unitRented: 'تم تأجير هذه الوحدة',
      km: 'كم',
      kms: 'كم',
      propertieswithinRadius: 'المسافة من هذا العقار',
      viewPropertiesCount: {
        one: 'عرض عقار واحد',
        two: 'عرض عقارين',
        few: 'عرض {{count}} عقارات',
        many: 'عرض {{count}} عقارًا',
        other: 'عرض {{count}} عقار',
      },
      reportProperty: 'الإبلاغ عن الإعلان',
      reportProject: 'الإبلاغ عن المشروع',
      roi: 'العائد',
      fiveYear: 'خلال 5 سنوات',
      roiText: 'عائد متوقع',
      roiTooltipTitle: 'العائد المتوقع',
      roiTooltipDesc: 'لهذا العقار:',
      roiTooltipFooter: 'هذا تقدير وليس ضمانًا.',
    },
    propertyInsights: {
      remainingViews: 'المشاهدات المتبقية: {{remaingViews}} من {{totalViews}}',
      upgradePlan: 'ترقية الباقة',
      payment: 'الدفع',
      pleaseWait: 'يرجى الانتظار…',
      verifyingDetails: 'جارٍ التحقق من الدفع…',
      closeBrowser: 'يرجى إبقاء هذه الصفحة مفتوحة.',
    },
    insightsImageConstants: {
      valuationBgImage: '/images/valuationBackgroundMobilear.png',
      graphBgImage: '/images/graphBackgroundMobilear.png',
      lockImage: '/images/lockImage.png',
    },
    aiMonetisationFlag: {
      showAiMonetisationFlag: false,
    },
  },
});
