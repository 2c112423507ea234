import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { address } from '#/services/address';
import { consts } from '#/services/names/consts';
import { facts, link, list, page, paragraph } from '../../server/page';
import { type Ask, route, Stop } from '../../server/route';

/** The language of a page: a segment of its path, a value of its query, or the market's own. */
export const inLanguage = (ask: Ask): Ask => {
  const language = (ask.params.language ?? ask.query.locale) === consts.EN ? 'en' : 'ar';
  return { ...ask, language, say: (en, ar) => (language === 'en' ? en : ar) };
};

/** Where a page returns to. It hands over results, so it leads nowhere else than to this server. */
export function wayBack({ query, origin, say }: Ask) {
  const back = query.back ?? '';
  if (URL.canParse(back) && new URL(back).origin === origin) return back;
  throw new Stop(400, say('This page can’t return there.', 'لا يمكن العودة إلى هذا العنوان.'));
}

/** People whom the identity service knows; the last one's identity already belongs to an account. */
const people = [
  ['1000000101', 'Abdullah Saleh Hamad Almutairi', 'عبدالله صالح حمد المطيري', consts.SA],
  ['2000000102', 'Yusuf Ibrahim Adam Noor', 'يوسف إبراهيم آدم نور', 'EG'],
  ['1000000001', 'Noura Saad Ali Alharbi', 'نورة سعد علي الحربي', consts.SA],
] as const;

/** Documents of facts or of numbered steps; `scripts/papers.ts` prints these pages as the PDF files that the app shows. */
export const papers: Record<
  string,
  (say: Ask['say']) => [title: string, ...lines: ([string, string] | string)[]]
> = {
  licence: say => [
    say('Licence of the marketplace', 'ترخيص المنصة العقارية'),
    [say('Licensed activity', 'النشاط المرخّص'), say('Real-estate marketplace', 'منصة عقارية')],
    [say('Licence number', 'رقم الترخيص'), '7100 000 001'],
    [say('Valid until', 'صالح حتى'), '2030-12-31'],
  ],
  'auction-licence': say => [
    say('Licence of the auctions', 'ترخيص المزادات'),
    [say('Licensed activity', 'النشاط المرخّص'), say('Electronic auctions', 'المزادات الإلكترونية')],
    [say('Licence number', 'رقم الترخيص'), '7100 000 002'],
    [say('Valid until', 'صالح حتى'), '2030-12-31'],
  ],
  'top-up': say => [
    say('How to top up your e-wallet', 'طريقة إضافة مبلغ إلى المحفظة'),
    say('Open your e-wallet and copy its IBAN', 'فتح المحفظة ونسخ رقم الآيبان'),
    say('Transfer the amount from your own bank', 'تحويل المبلغ من حسابك البنكي'),
    say('The amount appears in your balance', 'ظهور المبلغ في رصيدك'),
  ],
  'auction-terms': say => [
    say('Terms of the auctions', 'شروط المزادات'),
    [say('Deposit', 'مبلغ المشاركة'), say('Returned if you don’t win', 'يُعاد لمن لم تُرسَ عليه المزايدة')],
    [say('Bids', 'المزايدات'), say('Binding once they are placed', 'ملزمة بمجرد تقديمها')],
    [say('Commission', 'السعي'), `${consts.FIXED_AUCTION_COMISSION}%`],
  ],
};

export const pages = [
  route('GET', '/pages/identity/:language', (asked, reply) => {
    const ask = inLanguage(asked);
    const { language, say } = ask;
    const back = wayBack(ask);
    return page(
      reply,
      language,
      say('National identity', 'الهوية الوطنية'),
      paragraph(say('Choose an identity to go on.', 'يرجى اختيار الهوية للمتابعة.')),
      ...people.map(([nationalId, englishName, arabicName, nationalityCode]) => {
        const data = { nationalId, englishName, arabicName, nationalityCode, dob: '1990-01-01' };
        return link(
          `${say(englishName, arabicName)} · ${nationalId}`,
          address('', back, { data: JSON.stringify(data) }),
        );
      }),
    );
  }),

  route('GET', '/pages/document/:language/:name', (asked, reply) => {
    const { language, params, say } = inLanguage(asked);
    const paper = papers[params.name ?? ''];
    if (!paper) return reply.callNotFound();
    const [title, ...lines] = paper(say);
    const steps = lines.filter(line => typeof line === 'string');
    const rows = lines.filter(line => typeof line !== 'string');
    return page(reply, language, title, steps.length ? list(steps) : facts(rows));
  }),

  route('GET', '/files/papers/:language/:name.pdf', (asked, reply) => {
    const { language, params } = inLanguage(asked);
    const { name = '' } = params;
    if (!Object.hasOwn(papers, name)) return reply.callNotFound();
    reply.type('application/pdf');
    return readFile(path.join(__dirname, 'papers', `${name}.${language}.pdf`));
  }),
];
