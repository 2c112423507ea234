/*
 * Arabic texts for placing and managing a property listing, from the form and its image checks to
 * payment and verification. Most are plain sentences that `strings` returns unchanged. Two entries
 * are sets of plural forms, from which `formFor` takes one by `count`, and one message has a
 * `{{size}}` marker to fill.
 */
import type { postProperty as english } from '../en/postProperty';
import type { Same } from '../same';

/**
 * `propertiesPosted` gives "إعلانان" for 2 with no digit, "5 إعلانات" for 5, "11 إعلانًا" for 11
 * and "100 إعلان" for 100, because the last two digits decide from 3 upwards. `5seconds` holds
 * only the unit, so its number has to be shown separately: 5 takes "ثوانٍ" and 11 takes "ثانية".
 * If `size` isn't passed, the reader sees the raw `{{size}}`.
 */
export const postProperty: Same<typeof english> = {
  postProperty: {
    banner: {
      titleMasterplans: 'المخططات في',
      titleText1: 'معرفة',
      titleText2: 'القيمة التقديرية للعقار',
      titleText3: 'قبل اتخاذ القرار',
      InterText1: 'نطاق السعر المعتاد',
      InterText2: 'أسعار العقارات المشابهة',
      InterText3: 'الأسعار في الحي',
      powerby: 'بدعم من',
    },
    common: {
      postProperty: 'إضافة إعلان',
      shareYourRent: 'بيع عقارك أو تأجيره',
      shareYourReq: 'إضافة مواصفات العقار المطلوب',
      cameraPermission: 'يرجى السماح باستخدام الكاميرا من إعدادات الجوال',
    },
    form: {
      next: 'التالي',
      edit: 'تعديل',
      meters: 'م',
      locationError: 'يرجى تحديد الموقع على الخريطة',
      propVarification: 'توثيق العقار',
      propVerificationTooltip: 'لم يُوثّق هذا العقار بعد.',
    },
    item: {
      id: 'رقم الإعلان',
      myProperties: 'إعلاناتي',
      noImage: 'لا توجد صورة',
      editTimout: 'انتهت مهلة تعديل هذا الإعلان',
      propertyRefreshed: 'تم تحديث الإعلان',
      redirectedAutomatically: 'سيتم الانتقال تلقائيًا خلال',
      '5seconds': { one: 'ثانية', two: 'ثانية', few: 'ثوانٍ', many: 'ثانية', other: 'ثانية' },
      popularAgents: 'وسطاء مميّزون',
      featureAgent: 'مميّز',
      propertiesPosted: {
        one: 'إعلان واحد',
        two: 'إعلانان',
        few: '{{count}} إعلانات',
        many: '{{count}} إعلانًا',
        other: '{{count}} إعلان',
      },
      featureAgentWhatsappMessage: 'السلام عليكم، وجدت رقمك في سلفار وأرغب في الاستفسار عن إعلاناتك.',
    },
    paymentScreen: {
      paymentSuccessful: 'تم الدفع بنجاح',
      successfullyReceivedAmount: 'استلمنا المبلغ.',
      transactionID: 'رقم العملية',
      payment_Amount: 'المبلغ المدفوع',
      sar: 'ر.س',
      done: 'تم',
    },
    requestCallBackSuccessScreen: {
      snackbarMsg: 'تم طلب معاودة الاتصال',
      showContactsSmall: 'عرض الرقم',
    },
    success: {
      verifyMessage2: 'توثيق',
    },
    userVerification: {
      absherVerification: 'النفاذ الوطني الموحد',
      waitingForIAMVerification: 'بانتظار إتمام التحقق…',
      individualHeaderTitile: 'توثيق الأفراد',
    },
    vallidation: {
      propertyNotFound: 'لم يعد هذا الإعلان متاحًا',
      imageSelectionCancle: 'لم يتم اختيار صورة',
      maxImage: 'لا يمكن إضافة صور أخرى',
      imgExtensionMsg: 'نوع الصورة غير مدعوم',
      imgSizeLimitMsg: 'يجب ألا يتجاوز حجم الصور معًا {{size}} ميجابايت',
    },
  },
};
