import { HOME_PAGE_BANNER } from '#/services/endpoints/banners';
import { GET_PRE_APPROVED_LOAN_URL } from '#/services/endpoints/financing';
import { CURATED_COLLECTION_URL, GET_INSIGHT_DATA } from '#/services/endpoints/home';
import { consts } from '#/services/names/consts';
import { partners } from '#/services/names/partners';
import { routes } from '#/services/names/routes';
import { ok, route } from '../../server/route';
import { insightArticles } from './articles';
import { collectionsFor } from './collections';

/** The partner banks' names as pictures. */
const wordmarks: Record<string, [en: string, ar: string]> = {
  [partners.ORVANE]: ['Orvanelogo', 'Orvanelogo'],
  [partners.ZOZO_BANK]: ['Zozologo', 'ZozologoArabic'],
};

/** What the partner banks ask about one's work, by the ids that they know. */
const employments: Record<string, [en: string, ar: string][]> = {
  [partners.ORVANE]: [
    ['Government', 'قطاع حكومي'],
    ['Military', 'قطاع عسكري'],
    ['Private sector', 'قطاع خاص'],
    ['Retired', 'متقاعد'],
    ['Employee', 'موظف'],
    ['Self-employed', 'عمل حر'],
  ],
  [partners.ZOZO_BANK]: [
    ['Government', 'قطاع حكومي'],
    ['Private sector', 'قطاع خاص'],
  ],
};

type Words = [en: string, ar: string];
/** Cards of the home page: their kind, what they open, a picture and two texts. */
const homeCards: [kind: string, route: string, picture: string, title: Words, button: Words][] = [
  [
    'land-plans',
    routes.MUHAKATAT_PAGE_ROUTE,
    'plots-1-day',
    ['Build on land of your own', 'البناء على أرض تملكها'],
    ['See the master plans', 'عرض المخططات'],
  ],
  [
    'requirement',
    routes.MM_ONBOARDING_SCREEN,
    'living-1-day',
    ['Let agents search for you', 'وسطاء يبحثون لك'],
    ['Request your property', 'طلب عقار'],
  ],
];

/** Answers about the marketplace as a whole. */
export const market = [
  route('GET', GET_INSIGHT_DATA, ({ origin, language }) =>
    ok({
      banners: Object.entries(insightArticles).map(
        (
          [
            name,
            {
              title: [en, ar],
              picture,
            },
          ],
          index,
        ) => ({
          id: index + 1,
          title: language === 'en' ? en : ar,
          logo: `${origin}/files/insights/${index + 11}/${picture}.jpg`,
          cta_link: `${origin}/web/${language}/${name}`,
        }),
      ),
      seeAllBlog: `${origin}/web/${language}/insights`,
    }),
  ),

  route('GET', CURATED_COLLECTION_URL, ask => ok(collectionsFor(ask))),

  route('GET', HOME_PAGE_BANNER, ({ origin, say }) =>
    ok({
      [consts.CARD_HOME]: homeCards.map(([card_type, cta_route, picture, title, button]) => ({
        card_type,
        cta_route,
        title: say(...title),
        btn_title: say(...button),
        cta_text: say(...button),
        btn_color: '#3A3FC4',
        image: `${origin}/files/home/1/${picture}.jpg`,
      })),
    }),
  ),

  route('GET', GET_PRE_APPROVED_LOAN_URL, ({ origin, language, say }) =>
    ok({
      mortgageEnabled: true,
      req_banks: Object.entries(employments).map(([slug, types]) => ({
        slug,
        label: say('Let a partner bank call me', 'أوافق على تواصل البنك معي'),
        logo: `${origin}/files/images/${wordmarks[slug]?.[0]}.png`,
        arabicLogo: `${origin}/files/images/${wordmarks[slug]?.[1]}.png`,
        employMentType: types.map((words, index) => ({
          id: index + 1,
          name: words[language === 'en' ? 0 : 1],
        })),
      })),
    }),
  ),
];
