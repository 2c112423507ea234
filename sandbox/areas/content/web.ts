/*
 * Serves the articles of the web site as pages in English or Arabic, along with the bare page that
 * ends a payment or identity check. A request's name picks an entry from one table, its language
 * segment picks one half of each pair of texts, and the sections become blocks below the title.
 * Several routes share the article handler, so it must cope with a missing language. Fastify
 * prefers fixed segments to parameters, so s and home in second place are not taken for a
 * language.
 */
import type { FastifyReply } from 'fastify';
import { page, section } from '../../server/page';
import { type Ask, route } from '../../server/route';
import { insightArticles, insightList } from '../home/articles';
import type { Article, Text } from './article';

/**
 * The keys are the last segment of an address, so renaming one breaks the links to it. Entries
 * written here follow the spread and therefore replace an insight article of the same name. Every
 * title, heading and text is a pair with English first and Arabic second; position alone tells
 * them apart, so a swapped pair would show up in the wrong language. Sections appear on the page
 * in the order in which they stand here.
 */
const articles: Record<string, Article> = {
  ...insightArticles,
  'terms-and-conditions': {
    title: ['Terms and conditions', 'الشروط والأحكام'],
    sections: [
      [
        ['What we do', 'ما نقدمه'],
        [
          'Selvar brings people who look for a home together with owners, brokers and developers. We are no party to the contracts that they make.',
          'تجمع سلفار الباحثين عن عقار بالملاك والوسطاء والمطوّرين، وليست طرفًا في العقود التي تُبرم بينهم.',
        ],
      ],
      [
        ['Your account', 'حسابك'],
        [
          'You sign in with your own mobile number and keep your codes to yourself. What happens through your account counts as yours.',
          'يكون الدخول برقم جوالك، وعليك الحفاظ على سرية رموز التحقق. كل ما يتم عبر حسابك يُعد صادرًا عنك.',
        ],
      ],
      [
        ['Listings', 'الإعلانات'],
        [
          'Every listing needs a valid advertising licence and true facts. We take down listings that mislead.',
          'يلزم لكل إعلان ترخيص إعلاني سارٍ وبيانات صحيحة، ونحذف الإعلانات المضللة.',
        ],
      ],
      [
        ['Fees', 'الرسوم'],
        [
          'Searching is free. Where a service costs something, you see the price before you agree.',
          'البحث مجاني. وإن كان للخدمة مقابل، فسيظهر السعر قبل موافقتك.',
        ],
      ],
    ],
  },
  'privacy-policy': {
    title: ['Privacy policy', 'سياسة الخصوصية'],
    sections: [
      [
        ['What we keep', 'ما نحتفظ به'],
        [
          'Your number, your name, what you save, and the requests that you send to advertisers.',
          'رقم جوالك واسمك والعقارات المحفوظة والطلبات المرسلة إلى المعلنين.',
        ],
      ],
      [
        ['Who sees it', 'من يطّلع عليه'],
        [
          'An advertiser gets your name and number only when you contact them. We sell your data to nobody.',
          'لا يحصل المعلن على اسمك ورقمك إلا عند تواصلك معه، ولا نبيع بياناتك لأحد.',
        ],
      ],
      [
        ['Your choice', 'خياراتك'],
        [
          'You can correct your details or delete your account in the app at any time. Deleted data is gone after 30 days.',
          'يمكنك تعديل بياناتك أو حذف حسابك من التطبيق في أي وقت، وتُمحى البيانات المحذوفة بعد 30 يومًا.',
        ],
      ],
    ],
  },
  'masterplan-terms-and-conditions': {
    title: ['Terms of reservations', 'شروط الحجز'],
    sections: [
      [
        ['Reserving a plot', 'حجز قطعة أرض'],
        [
          'A plot is held for you while you pay. Once the amount is paid, nobody else can reserve it.',
          'تُحجز القطعة باسمك أثناء الدفع، وبعد اكتماله لا يمكن لغيرك حجزها.',
        ],
      ],
      [
        ['Refund', 'استرداد المبلغ'],
        [
          'If the developer declines the reservation, you get the whole amount back.',
          'إذا رفض المطوّر الحجز، يُعاد إليك المبلغ كاملًا.',
        ],
      ],
    ],
  },
  'terms-of-advertising': {
    title: ['Terms of advertising', 'شروط الإعلان'],
    sections: [
      [
        ['Licence', 'الترخيص'],
        ['Every listing needs a valid advertising licence.', 'يلزم لكل إعلان ترخيص إعلان ساري المفعول.'],
      ],
      [
        ['Accuracy', 'دقة البيانات'],
        [
          'Price, area and photos must be those of the property on offer.',
          'يجب أن يطابق السعر والمساحة والصور العقار المعروض.',
        ],
      ],
    ],
  },
  'wallet-terms': {
    title: ['Terms of the e-wallet', 'شروط المحفظة'],
    sections: [
      [
        ['Your balance', 'رصيدك'],
        [
          'The balance pays deposits for auctions and reservations. It earns no return.',
          'يُستخدم الرصيد لدفع مبالغ المشاركة في المزادات ومبالغ الحجز، ولا يترتب عليه أي عائد.',
        ],
      ],
      [
        ['Withdrawals', 'السحب'],
        [
          'Money that is not on hold can be withdrawn to a Saudi bank account in your name.',
          'يمكن سحب المبالغ غير المحجوزة إلى حساب بنكي سعودي باسمك.',
        ],
      ],
    ],
  },
  business: {
    title: ['Selvar for business', 'سلفار للأعمال'],
    sections: [
      [
        ['For brokers and developers', 'للوسطاء والمطوّرين'],
        [
          'Manage your listings, your team and your requests in an app of its own.',
          'إدارة إعلاناتك وفريقك وطلباتك في تطبيق مستقل.',
        ],
      ],
    ],
  },
  app: {
    title: ['Get the app', 'تنزيل التطبيق'],
    sections: [
      [
        ['Selvar on your phone', 'سلفار على جوالك'],
        ['Search, save and call from wherever you are.', 'البحث والحفظ والتواصل من أي مكان.'],
      ],
    ],
  },
  authority: {
    title: ['Real-estate authority', 'هيئة العقار'],
    sections: [
      [
        ['Advertising licences', 'تراخيص الإعلانات'],
        [
          'Every listing needs a licence before its advertiser can be contacted.',
          'يلزم لكل إعلان ترخيص قبل إتاحة التواصل مع المعلن.',
        ],
      ],
    ],
  },
  tavrik: {
    title: ['Price insights by Tavrik', 'مؤشرات الأسعار من تافريك'],
    sections: [
      [
        ['An estimate for every home', 'تقدير لكل عقار'],
        [
          'Tavrik learns from recorded sales and current listings what a home is worth today and how its price may move.',
          'يعتمد تافريك على الصفقات المسجلة والإعلانات الحالية لتقدير قيمة العقار اليوم وتوقع اتجاه سعره.',
        ],
      ],
    ],
  },
  bidding: {
    title: ['Bid with confidence', 'المزايدة بثقة'],
    sections: [
      [
        ['You are ready', 'كل شيء جاهز'],
        [
          'Your identity is verified. Open the Auctions tab, register for an auction with its deposit, and bid.',
          'تم التحقق من هويتك. يمكنك فتح تبويب المزادات والتسجيل في مزاد بدفع مبلغ المشاركة، ثم المزايدة.',
        ],
      ],
    ],
  },
  renting: {
    title: ['Renting in the kingdom', 'الاستئجار في المملكة'],
    sections: [
      [
        ['What you need', 'المتطلبات'],
        [
          'A residence permit is enough to sign a registered contract. Most rents are paid yearly or twice a year.',
          'تكفي الإقامة لتوقيع عقد موثّق، وتُدفع معظم الإيجارات سنويًا أو على دفعتين.',
        ],
      ],
    ],
  },
  'first-home': {
    title: ['Your first home', 'منزلك الأول'],
    sections: [
      [
        ['Start with the instalment', 'البداية من القسط'],
        [
          'The calculator on the page of every home for sale shows what it would cost you a month.',
          'توضح الحاسبة في صفحة كل عقار معروض للبيع كم سيكلفك شهريًا.',
        ],
      ],
    ],
  },
  'master-plans': {
    title: ['Master plans', 'المخططات'],
    sections: [
      [
        ['Coming soon', 'قريبًا'],
        ['Choose a plot on the map of its plan and reserve it.', 'اختيار القطعة على خريطة المخطط وحجزها.'],
      ],
    ],
  },
  'edit-property': {
    title: ['Edit your listing', 'تعديل إعلانك'],
    sections: [
      [
        ['On the web site', 'عبر الموقع'],
        [
          'Projects and large listings are edited by our team. Send us the change and we do it within a day.',
          'يتولى فريقنا تعديل المشاريع والإعلانات الكبيرة. يكفي إرسال التعديل لننفذه خلال يوم.',
        ],
      ],
    ],
  },
};

/**
 * Handles the addresses with a language and s, with a language alone, and with s alone. It reads
 * only the path, so a locale in the query has no effect here, unlike on the pages that go through
 * inLanguage.
 */
const article = ({ params }: Ask, reply: FastifyReply) => {
  // The name is looked up exactly as it stands in the path: wallet-terms finds the terms of the
  // e-wallet, while Wallet-Terms finds nothing.
  const told = articles[params.name ?? ''];
  // An unknown name gets the server's usual answer for a missing page. The return matters, as the
  // lines below read the sections of the entry.
  if (!told) return reply.callNotFound();
  // Only an exact 'en' gives English. For /web/en/s/renting the segment is 'en' and the first
  // section is headed “What you need”; for /web/s/renting there is no segment, so the same section
  // gets its Arabic heading. An unknown language also falls back to Arabic instead of failing.
  const language = params.language === 'en' ? 'en' : 'ar';
  // This say takes one pair, whereas the say of a request takes two arguments, so the two can't be
  // exchanged. It is made here so that the texts follow the language segment, which is also what
  // the page is told below.
  const say = ([en, ar]: Text) => (language === 'en' ? en : ar);
  // Each section is a pair of pairs: first the heading, then the text, and say reduces both to one
  // language. The terms and conditions give four blocks this way, and an article without sections
  // would give a page with only its title.
  const sections = told.sections.map(([head, text]) => section(say(head), say(text)));
  // The title goes through say like the rest, and language is handed over as well, so the page and
  // its words agree. The blocks are spread because page takes them as separate arguments.
  return page(reply, language, say(told.title), ...sections);
};

/** Where payment and identity pages return to; the app closes them as soon as they get here. */
const end = (_: Ask, reply: FastifyReply) => page(reply, 'en', 'Selvar');

/** The web site: its pages by language; Arabic is its own and may go without a segment. */
export const web = [
  insightList,
  route('GET', '/web/:language/s/:name', article),
  route('GET', '/web/:language/:name', article),
  route('GET', '/web/s/:name', article),
  route('GET', '/web/return', end),
  route('GET', '/web/home', end),
  route('GET', '/web/home/*', end),
];
