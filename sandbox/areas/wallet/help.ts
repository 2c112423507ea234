import {
  WALLET_CONTACT_US_URL,
  WALLET_HELP_SUPPORT_URL,
  WALLET_TNC_URL,
} from '#/services/endpoints/walletHelp';
import { consts } from '#/services/names/consts';
import { type Ask, ok, route } from '../../server/route';

const SUPPORT_LINE = '8000000000';
export const OTHER_ENQUIRIES_LINE = '8000000001';

export const walletQuestions = (say: Ask['say']) => [
  {
    title: say('How do I top up my e-wallet?', 'كيف يُضاف مبلغ إلى المحفظة؟'),
    answer: say(
      'Issue an invoice in the e-wallet and pay it in your bank’s app.',
      'بإصدار فاتورة من المحفظة وسدادها عبر تطبيق البنك.',
    ),
  },
  {
    title: say('Why is an amount on hold?', 'لماذا يظهر مبلغ محجوز؟'),
    answer: say(
      'It is your deposit for an auction or a reservation. It returns to your balance if you don’t win, or if the developer declines.',
      'هو مبلغ المشاركة في مزاد أو مبلغ حجز وحدة أو قطعة أرض، ويعود إلى رصيدك عند عدم الفوز بالمزاد أو إذا رفض المطوّر الحجز.',
    ),
  },
  {
    title: say('How long does a withdrawal take?', 'كم يستغرق السحب؟'),
    answer: say('Up to three working days.', 'حتى ثلاثة أيام عمل.'),
  },
];

/** The wallet's contacts and terms, which guests may read too. */
export const help = [
  route('GET', WALLET_CONTACT_US_URL, ({ say }) =>
    ok([
      {
        entity_exfield1: say(
          'For questions about your e-wallet, call us.',
          'للاستفسار عن المحفظة، يسعدنا اتصالك.',
        ),
        entity_exfield2: SUPPORT_LINE,
      },
    ]),
  ),

  route('GET', WALLET_TNC_URL, ({ origin, language }) =>
    ok([
      {
        entity_name: consts.TERMS_AND_CONDITIONS,
        entity_value: `${origin}/web/${language}/s/wallet-terms`,
      },
    ]),
  ),

  route('GET', WALLET_HELP_SUPPORT_URL, ({ say }) =>
    ok([
      {
        entity_name: consts.AUCTION,
        heading: say('For enquiries', 'للاستفسارات'),
        name: say('9 AM to 5 PM', 'من 9 ص إلى 5 م'),
        number: SUPPORT_LINE,
      },
      { entity_name: consts.OTHER_ENQUIRES, number: OTHER_ENQUIRIES_LINE },
    ]),
  ),
];
