/*
 * Arabic messages for a wallet: checks on a withdrawal's bank details, results of operations, and
 * help on adding money. Nothing here has markers or plural forms, so `strings` gives each text
 * back as written.
 */
import type { eWallet as english } from '../en/eWallet';
import type { Same } from '../same';

/**
 * The limits are part of the wording: 24 characters starting with SA for an IBAN, and at least 3
 * letters for a name. A changed rule needs its sentence edited by hand. Spellings such as
 * `invoiceDownladed` are the lookup keys themselves.
 */
export const eWallet: Same<typeof english> = {
  EWallet: {
    walletInfo: 'المبالغ المحجوزة هي عربون المزادات، ويمكن استخدامها بعد فك الحجز.',
    new: 'جديد',
    clear: 'مسح',
    at: 'الساعة',
    arabicComma: '،',
    verify: 'التحقق',
    pleaseConfirmThis: 'يرجى تأكيد الموافقة',
    pleaseEnterAmount: 'يرجى إدخال المبلغ',
    ibanNumberRequired: 'يرجى إدخال رقم الآيبان',
    ibanNumberValid: 'يتكون رقم الآيبان من أحرف لاتينية وأرقام فقط',
    ibanNumberLength3: 'يتكون رقم الآيبان من 24 خانة ويبدأ بـ SA',
    accountHolderNameRequired: 'يرجى إدخال اسم صاحب الحساب',
    accountHolderNameLength: 'يرجى إدخال 3 أحرف على الأقل',
    accountHolderNameValid: 'يرجى إدخال الاسم كما هو مسجل لدى البنك',
    failed: 'لم تتم العملية',
    withdrawRequested: 'تم طلب السحب',
    withdrawSuccessful: 'تم السحب',
    withdrawFailed: 'تعذّر السحب',
    invoiceDownladed: 'تم تنزيل الملف',
    copiedToClipboard: 'تم النسخ',
    poweredby: 'بدعم من',
    Faq: 'الأسئلة الشائعة',
    howToRechargeYourEwallet: 'كيف يُضاف مبلغ إلى المحفظة؟',
    howToRechargeYourEwallet2: 'طريقة إضافة مبلغ إلى المحفظة',
  },
  AddMoney: {
    rechargeYourEwallet: 'طريقة إضافة مبلغ إلى المحفظة',
  },
  SADADInvoice: {
    SADADInvoicesHeading: 'فواتير سداد',
    adminFeesTooltip: 'رسوم إصدار هذه الفاتورة.',
  },
};
