import type { FastifyReply } from 'fastify';
import { ZAVIVO_LANDING_SUCCESS_PAGE, ZOZO_LANDING_SUCCESS_PAGE } from '#/services/endpoints/financing';
import { escaped, link, page } from '../../server/page';
import { type Ask, route } from '../../server/route';
import { arch } from '../content/drawings';

type Words = Record<Ask['language'], string>;
const languageOf = ({ params }: Ask) => (params.language === 'en' ? 'en' : 'ar');

interface Partner {
  title: Words;
  picture: string;
  merits: Words[];
  success: string;
  /** It tells the app of its success by a message; the other leads on to an address. */
  isPosting?: boolean;
}

const PAGES: Record<string, Partner> = {
  zavivo: {
    title: { en: 'Home finance', ar: 'التمويل العقاري' },
    picture: 'villa-2-dusk',
    merits: [
      { en: 'Up to 90% of your home’s price', ar: 'تمويل يصل إلى 90% من قيمة المنزل' },
      { en: '5 to 25 years to repay', ar: 'مدة سداد من 5 إلى 25 سنة' },
      { en: 'An offer within two days', ar: 'عرض تمويل خلال يومين' },
    ],
    success: `myrequirements${ZAVIVO_LANDING_SUCCESS_PAGE}`,
  },
  zozo: {
    title: { en: 'Rent now, pay later', ar: 'استأجر الآن وادفع لاحقًا' },
    picture: 'apartment-5-dusk',
    merits: [
      { en: 'The year’s rent in 12 instalments', ar: 'إيجار السنة على 12 قسطًا' },
      { en: 'The landlord gets the full rent at once', ar: 'يستلم المؤجر الإيجار كاملًا دفعة واحدة' },
      { en: 'For any home with a registered contract', ar: 'لكل منزل بعقد إيجار موثّق' },
    ],
    success: `myrequirements${ZOZO_LANDING_SUCCESS_PAGE}`,
    isPosting: true,
  },
};
const WORDS = {
  apply: { en: 'Apply', ar: 'تقديم الطلب' },
  done: { en: 'Application received', ar: 'تم استلام الطلب' },
} satisfies Record<string, Words>;

/** A stand-in for a partner's page: what it offers, and one button. */
function partnerPage(ask: Ask, reply: FastifyReply) {
  const partner = PAGES[ask.params.name ?? ''];
  if (!partner) return reply.callNotFound();
  const language = languageOf(ask);
  const path = `/${language}/${partner.success}`;
  const post = `(window.ReactNativeWebView ?? parent).postMessage('${path}', ...(window.ReactNativeWebView ? [] : ['*']));return false`;
  const merits = partner.merits.map(merit => `<li>${escaped(merit[language])}</li>`).join('');
  return page(
    reply,
    language,
    partner.title[language],
    `<img alt="" src="/files/partners/1/${partner.picture}.jpg/w=900" style="width:100%;border-radius:16px">`,
    `<section><ul style="display:grid;gap:12px;padding-inline-start:20px">${merits}</ul></section>`,
    partner.isPosting
      ? `<a class="main" href="#" onclick="${escaped(post)}">${WORDS.apply[language]}</a>`
      : link(WORDS.apply[language], `/web${path}`, 'main'),
  );
}

const picture = (path: string, draw: () => Promise<Buffer>) =>
  route('GET', path, (_, reply) => {
    reply.type('image/webp').header('cache-control', 'max-age=3600');
    return draw();
  });

export const partnerSites = [
  route('GET', '/web/:language/partners/:name', partnerPage),
  ...Object.values(PAGES).map(({ success }) =>
    route('GET', `/web/:language/${success}`, (ask, reply) =>
      page(reply, languageOf(ask), WORDS.done[languageOf(ask)]),
    ),
  ),

  ...['', 'Arabic'].map(language =>
    picture(`/files/images/OrvaneMortgageMsite${language}.png`, () => arch(375, 220, 'villa-6-day', 1.05)),
  ),
  picture('/content/images/:language/rent-home.webp', () => arch(180, 160, 'duplex-2-day', 1.22)),
];
