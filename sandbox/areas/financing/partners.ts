import type { FastifyReply } from 'fastify';
import { ZAVIVO_LANDING_SUCCESS_PAGE, ZOZO_LANDING_SUCCESS_PAGE } from '#/services/endpoints/financing';
import { escaped, facts, link, page, paragraph } from '../../server/page';
import { type Ask, route } from '../../server/route';
import { arch } from '../content/drawings';

type Words = Record<Ask['language'], string>;
const languageOf = ({ params }: Ask) => (params.language === 'en' ? 'en' : 'ar');

const PAGES: Record<string, { title: Words; success: string }> = {
  zavivo: {
    title: { en: 'Home finance', ar: 'التمويل العقاري' },
    success: `myrequirements${ZAVIVO_LANDING_SUCCESS_PAGE}`,
  },
  zozo: {
    title: { en: 'Rent now, pay later', ar: 'استأجر الآن وادفع لاحقًا' },
    success: `myrequirements${ZOZO_LANDING_SUCCESS_PAGE}`,
  },
};
const WORDS = {
  told: { en: 'What the app sent to this page:', ar: 'ما أرسله التطبيق إلى هذه الصفحة:' },
  apply: { en: 'Apply', ar: 'تقديم الطلب' },
  post: { en: 'Apply without leaving this page', ar: 'تقديم الطلب دون مغادرة الصفحة' },
  done: { en: 'Application received', ar: 'تم استلام الطلب' },
} satisfies Record<string, Words>;

/** A stand-in for a partner's page: it shows its query, and succeeds by navigating or by posting a path. */
function partnerPage(ask: Ask, reply: FastifyReply) {
  const partner = PAGES[ask.params.name ?? ''];
  if (!partner) return reply.callNotFound();
  const language = languageOf(ask);
  const path = `/${language}/${partner.success}`;
  const post = `(window.ReactNativeWebView ?? parent).postMessage('${path}', ...(window.ReactNativeWebView ? [] : ['*']));return false`;
  return page(
    reply,
    language,
    partner.title[language],
    paragraph(WORDS.told[language]),
    facts(Object.entries(ask.query).map(([name, value]) => [name, name === 'authToken' ? '•••' : value])),
    link(WORDS.apply[language], `/web${path}`, 'main'),
    `<a href="#" onclick="${escaped(post)}">${WORDS.post[language]}</a>`,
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
