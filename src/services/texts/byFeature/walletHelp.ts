/*
 * Supplies the English and Arabic link labels for terms, the conditions of an auction sale, and
 * the opening message for support on WhatsApp.
 */
import { texts } from '../same';

/**
 * privacyText states binding conditions, such as cash only and a commission on the winning bid, so
 * a change of terms must reach both languages. supportWhatsappText speaks as the user, since it is
 * the user who sends it.
 */
export const walletHelp = texts({
  en: {
    EWallet: {
      termUse: 'Terms of use',
      termAdvertising: 'Terms of advertising',
      privacyText:
        'Properties are sold as they stand, for cash only, and the buyer pays a commission on the winning bid. Information about a property is for reference only. A property may be occupied, and may not be open for inspection. Bids are placed in the app and are binding; a sale may need the approval of a financial institution. The winner’s deposit counts as earnest money, and a buyer’s agent is paid by the buyer.',
    },
    auctionWallet: {
      supportWhatsappText: 'Hello, I need help with the app.',
    },
    login: {
      TermsAction: 'Terms and conditions',
    },
  },
  ar: {
    EWallet: {
      termUse: 'شروط الاستخدام',
      termAdvertising: 'شروط الإعلان',
      privacyText:
        'تُباع العقارات بحالتها الراهنة ونقدًا فقط، ويتحمل المشتري السعي على المزايدة الفائزة. معلومات العقار للاسترشاد فقط، وقد يكون العقار مشغولًا أو غير متاح للمعاينة. تُقدَّم المزايدات عبر التطبيق وهي ملزمة، وقد يتطلب البيع موافقة جهة تمويلية. يُحتسب عربون الفائز من الثمن، ويتحمل المشتري أتعاب وسيطه.',
    },
    auctionWallet: {
      supportWhatsappText: 'السلام عليكم، أحتاج إلى مساعدة في التطبيق.',
    },
    login: {
      TermsAction: 'الشروط والأحكام',
    },
  },
});
