/*
 * Serves a choice of identities, documents drawn as pages, and documents as stored PDFs. Each
 * handler first passes its request through inLanguage, which settles the language and the say that
 * goes with it. The identity page then checks its return address and puts one person's data into
 * each link. The document page builds its blocks from an entry of papers, while the PDF route uses
 * papers only as the list of known names and reads the file from disk.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { address } from '#/services/address';
import { consts } from '#/services/names/consts';
import { facts, link, list, page, paragraph, section } from '../../server/page';
import { type Ask, route, Stop } from '../../server/route';

/** The language of a page: a segment of its path, a value of its query, or the market's own. */
export const inLanguage = (ask: Ask): Ask => {
  // A path segment wins over the query even when it names no known language: with fr in the path
  // and English as the locale, the result is still Arabic. Whatever isn't exactly consts.EN ends
  // as 'ar', so later code has just two values to handle.
  const language = (ask.params.language ?? ask.query.locale) === consts.EN ? 'en' : 'ar';
  // language and say are replaced together in a copy, so the request passed in keeps its own.
  // Handlers must go on with the returned one, or their texts could differ from the language of
  // the page.
  return { ...ask, language, say: (en, ar) => (language === 'en' ? en : ar) };
};

/** Where a page returns to. It hands over results, so it leads nowhere else than to this server. */
export function wayBack({ query, origin, say }: Ask) {
  // The address has to be absolute: canParse gets no base below, so a bare path such as /home is
  // refused.
  const back = query.back ?? '';
  // canParse comes first because new URL throws on text that it can't parse. Scheme, host and port
  // must all agree, so a server on port 3000 refuses a return to port 4000 of the same host.
  if (URL.canParse(back) && new URL(back).origin === origin) return back;
  throw new Stop(400, say('This page can’t return there.', 'لا يمكن العودة إلى هذا العنوان.'));
}

/** People whom the identity service knows; the last one's identity already belongs to an account. */
const people = [
  ['1000000101', 'Abdullah Saleh Hamad Almutairi', 'عبدالله صالح حمد المطيري', consts.SA],
  ['2000000102', 'Yusuf Ibrahim Adam Noor', 'يوسف إبراهيم آدم نور', 'EG'],
  ['1000000001', 'Noura Saad Ali Alharbi', 'نورة سعد علي الحربي', consts.SA],
] as const;

/** Documents of facts, of numbered steps or of titled paragraphs; `scripts/papers.ts` prints these pages as the PDF files that the app shows. */
export const papers: Record<
  string,
  (
    say: Ask['say'],
  ) => [title: string, ...lines: ([string, string] | string | { head: string; text: string })[]]
> = {
  // Each key is both the name in the page's address and the start of a file name: licence belongs
  // to licence.en.pdf and licence.ar.pdf. A renamed key needs renamed files, and a changed text
  // reaches the PDFs only once they are printed again.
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
    say(
      'In your e-wallet, tap “Add money” and enter the amount',
      'اختيار «إضافة مبلغ» في المحفظة وإدخال المبلغ',
    ),
    say('Copy the number of the SADAD invoice', 'نسخ رقم فاتورة سداد'),
    say('Pay the invoice in your bank’s app', 'سداد الفاتورة عبر تطبيق البنك'),
    say('Refresh your balance to see the amount', 'تحديث الرصيد لظهور المبلغ'),
  ],
  'auction-terms': say => [
    say('Terms of the auctions', 'شروط المزادات'),
    {
      head: say('Taking part', 'المشاركة'),
      text: say(
        'You need an account with a verified identity and the deposit that the auction names. Registering is possible until the auction ends.',
        'تتطلب المشاركة حسابًا تم التحقق من هوية صاحبه، ومبلغ المشاركة المحدد في المزاد. ويمكن التسجيل حتى نهاية المزاد.',
      ),
    },
    {
      head: say('The deposit', 'مبلغ المشاركة'),
      text: say(
        'The deposit is held while the auction runs. It is returned in full if you don’t win, or if the auction is cancelled.',
        'يبقى مبلغ المشاركة محجوزًا طوال المزاد، ويُعاد كاملًا عند عدم الفوز أو عند إلغاء المزاد.',
      ),
    },
    {
      head: say('Bids', 'المزايدات'),
      text: say(
        'A bid is binding and cannot be taken back. Whoever holds the highest bid cannot withdraw from the auction. A bid in the last minutes extends the time, so that others can answer.',
        'المزايدة ملزمة ولا يمكن التراجع عنها، ولا يمكن لصاحب أعلى مزايدة الانسحاب من المزاد. وعند المزايدة في الدقائق الأخيرة يُمدّد الوقت لإتاحة الفرصة لبقية المزايدين.',
      ),
    },
    {
      head: say('The property', 'العقار'),
      text: say(
        'The property is sold as it stands. Please read its documents and, where visits are offered, see it before you bid.',
        'يُباع العقار بحالته الراهنة، لذا يُرجى الاطلاع على مستنداته ومعاينته قبل المزايدة متى كانت المعاينة متاحة.',
      ),
    },
    {
      head: say('Winning', 'الفوز بالمزاد'),
      text: say(
        'The highest bid wins once the seller has approved the sale. The deposit counts towards the price. If the winner does not complete the purchase, the deposit is not returned.',
        'يفوز صاحب أعلى مزايدة بعد اعتماد البائع للبيع، ويُحتسب مبلغ المشاركة من الثمن. وإذا لم يُكمل الفائز الشراء فلا يُعاد إليه المبلغ.',
      ),
    },
    {
      head: say('Costs', 'التكاليف'),
      text: say(
        `On top of the winning bid, the buyer pays a commission of ${consts.FIXED_AUCTION_COMISSION}% and the value-added tax on that commission.`,
        `يدفع المشتري إضافةً إلى قيمة المزايدة الفائزة سعيًا بنسبة ${consts.FIXED_AUCTION_COMISSION}%، وضريبة القيمة المضافة على السعي.`,
      ),
    },
  ],
};

export const pages = [
  route('GET', '/pages/identity/:language', (asked, reply) => {
    const ask = inLanguage(asked);
    const { language, say } = ask;
    // This takes the converted request, so that a refusal is worded in the language of the page.
    // It runs before the page is built, as every link needs the address.
    const back = wayBack(ask);
    return page(
      reply,
      language,
      say('National identity', 'الهوية الوطنية'),
      paragraph(say('Choose an identity to go on.', 'يرجى اختيار الهوية للمتابعة.')),
      ...people.map(([nationalId, englishName, arabicName, nationalityCode]) => {
        // Both names go along whatever the language of the page; only the label of the link
        // depends on it.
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
    // The first entry is the title by position, so a document must never start with a fact or a
    // step.
    const [title, ...lines] = paper(say);
    const steps = lines.filter(line => typeof line === 'string');
    const rows = lines.filter(line => Array.isArray(line));
    // Pairs are objects to typeof as well, so the test for head is what keeps them out; the empty
    // array adds nothing to the result.
    const paragraphs = lines.flatMap(line =>
      typeof line === 'object' && 'head' in line ? section(line.head, line.text) : [],
    );
    // Steps come first, then facts, then paragraphs, whatever their order in the document. Kinds
    // without entries leave no empty block: top-up has four steps and becomes a single list,
    // licence has three pairs and becomes a single table of facts.
    const blocks = [
      ...(steps.length ? [list(steps)] : []),
      ...(rows.length ? [facts(rows)] : []),
      ...paragraphs,
    ];
    return page(reply, language, title, ...blocks);
  }),

  route('GET', '/files/papers/:language/:name.pdf', (asked, reply) => {
    const { language, params } = inLanguage(asked);
    const { name = '' } = params;
    // The name becomes part of a file name below, so only the own keys of papers get through.
    if (!Object.hasOwn(papers, name)) return reply.callNotFound();
    reply.type('application/pdf');
    // language can only be 'en' or 'ar' after inLanguage, which leaves two possible files for each
    // document.
    return readFile(path.join(__dirname, 'papers', `${name}.${language}.pdf`));
  }),
];
