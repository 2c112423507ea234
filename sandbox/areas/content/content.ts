/*
 * Plays the content service for the app: texts by section, collections of banners, questions and
 * links, and the pictures they point to. A request's locale picks the language once, and a
 * collection is then built with helpers that choose words and form addresses in that language.
 * Picture addresses lead back to the image route below, which looks the name up in the tables of
 * words and draws it on request. Texts live in the shared state, where the POST route changes them
 * and the text route reads them; a section without entries answers with an empty object.
 */
import { AUCTION_BANNER_STRAPI_URL, AUCTION_FAQ_STRAPI_URL } from '#/services/endpoints/auctions';
import {
  DYNAMIC_BANNER_STRAPI_URL,
  MATCHMAKER_BANNER_STRAPI_URL,
  MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL,
  MATCHMAKER_STRAPI_URL,
  STRAPI_BANNER_API,
} from '#/services/endpoints/banners';
import { MATCHMAKER_ALL_FAQS_STRAPI_URL } from '#/services/endpoints/requirements';
import { WALLET_WORKING_STRAPI_URL } from '#/services/endpoints/wallet';
import { WALLET_FAQ_STRAPI_URL } from '#/services/endpoints/walletHelp';
import { consts } from '#/services/names/consts';
import { partners } from '#/services/names/partners';
import { routes } from '#/services/names/routes';
import { mergeTexts } from '#/services/texts';
import { type Ask, route, Stop } from '../../server/route';
import { pictureAt } from '../../world/pictures';
import { auctionBanners, auctionQuestions } from '../auctions/help';
import { leavePrompt } from '../requirements/pages';
import { planQuestions } from '../requirements/plan';
import { walletQuestions } from '../wallet/help';
import { banner, hammer, logo, wordmark } from './drawings';
import { textsWithValues } from './texts';

type Language = Ask['language'];
type Content = Record<string, unknown>;

/** Texts that differ from those built into the app, by language and section: so one sees that they arrive. */
export const startContent = () => ({
  texts: {
    en: { common: { login: { appVersion: 'App version' } }, property: textsWithValues('en') },
    ar: { common: { login: { appVersion: 'إصدار التطبيق' } }, property: textsWithValues('ar') },
  } as Record<Language, Record<string, Content>>,
});
/**
 * Adds `texts` to the server's state type only. The value itself comes from calling
 * `startContent`, and because the type is derived from that function, a field added there is known
 * to all routes at once.
 */
declare module '../../server/route' {
  interface State extends ReturnType<typeof startContent> {}
}

/**
 * Anything other than the English code means Arabic, including a missing locale. The query, the
 * image path and the POST body all go through here, so they fall back alike.
 */
const languageOf = (locale = ''): Language => (locale === consts.EN ? 'en' : 'ar');

/** Changes texts of one section: `{"login": {"appVersion": "…"}}`. */
const changeTexts = (
  texts: Record<Language, Record<string, Content>>,
  locale: string | undefined,
  section: string,
  changes: Content,
) => mergeTexts(texts[languageOf(locale)], { [section]: changes });

/**
 * Title first, then text, each with English before Arabic. The image routes map over both pairs
 * and `say(...words[0])` spreads one, so this order has to hold throughout the tables.
 */
type Words = [title: [en: string, ar: string], text: [en: string, ar: string]];

const { PROPERTY_ADD_BY_OWNER, PROPERTY_ADD_BY_BROKER, PROPERTY_ADD_BY_DEVELOPER } = consts;

/** Banners of the More tab: each shows to one audience, and opens a web page. */
const audiences: Record<string, { rule: object; words: Words; page?: string }> = {
  everybody: {
    rule: { showToAll: true },
    page: 'tavrik',
    words: [
      ['What is your home worth?', 'كم يساوي عقارك؟'],
      ['See prices in your district', 'الأسعار في حيّك'],
    ],
  },
  owners: {
    rule: { hasNonZeroActiveProperties: true },
    words: [
      ['Your listings are live', 'إعلاناتك نشطة'],
      ['Get seen by more people', 'عرضها لعدد أكبر من المهتمين'],
    ],
  },
  team: {
    rule: { isManagerIAMVerified: true },
    words: [
      ['Your team is verified', 'فريقك موثّق'],
      ['You can post listings now', 'يمكنك إضافة الإعلانات الآن'],
    ],
  },
  verified: {
    rule: { isIAMVerified: true },
    page: 'bidding',
    words: [
      ['You are verified', 'تم التحقق من هويتك'],
      ['Auctions are open to you', 'المزادات متاحة لك'],
    ],
  },
  advertisers: {
    rule: { isRoleVerified: true },
    words: [
      ['Reach buyers faster', 'الوصول إلى المشترين أسرع'],
      ['Feature your next listing', 'تمييز إعلانك القادم'],
    ],
  },
  residents: {
    rule: { nonKSACitizenOnly: true },
    page: 'renting',
    words: [
      ['New to the kingdom?', 'مقيم جديد في المملكة؟'],
      ['Homes for rent, ready to move in', 'عقارات للإيجار جاهزة للسكن'],
    ],
  },
  citizens: {
    rule: { KSACitizenOnly: true },
    page: 'first-home',
    words: [
      ['Your first home', 'منزلك الأول'],
      ['Plans that fit your salary', 'خطط تمويل تناسب راتبك'],
    ],
  },
  roles: {
    rule: { allRoles: [PROPERTY_ADD_BY_OWNER, PROPERTY_ADD_BY_BROKER, PROPERTY_ADD_BY_DEVELOPER] },
    words: [
      ['Selvar for business', 'سلفار للأعمال'],
      ['One place for all your listings', 'مكان واحد لجميع إعلاناتك'],
    ],
  },
};

/**
 * Each audience's words are copied in under its name, so the name that the banner list passes to
 * `picture` can be drawn. A key written further down would replace an audience of the same name.
 * Being in this table also decides how a picture looks: the image route draws these names as
 * banners and the rest as logos.
 */
const banners: Record<string, Words> = {
  ...Object.fromEntries(Object.entries(audiences).map(([name, { words }]) => [name, words])),
  discovery: [
    ['What are you looking for?', 'ما العقار الذي تبحث عنه؟'],
    ['Agents answer within a day', 'يتواصل معك الوسطاء خلال يوم'],
  ],
  valuation: [
    ['See what homes are worth', 'كم تساوي العقارات؟'],
    ['Each home for sale has an estimate', 'تقدير لقيمة كل عقار معروض للبيع'],
  ],
  auctions: [
    ['Bid for your next home', 'منزلك القادم في المزاد'],
    ['Live auctions, open to all', 'مزادات مباشرة متاحة للجميع'],
  ],
  masterplans: [
    ['Plots you can reserve today', 'قطع أراضٍ متاحة للحجز'],
    ['Master plans with roads and services', 'مخططات بطرق وخدمات مكتملة'],
  ],
  finance: [
    ['What can you afford?', 'اعرف قدرتك التمويلية'],
    ['Work out your monthly instalment', 'حساب قسطك الشهري'],
  ],
  'finance-offer': [
    ['Home finance by Orvane', 'التمويل العقاري من أورفان'],
    ['An answer within two days', 'الرد خلال يومين'],
  ],
  'rent-offer': [
    ['Rent now, pay later', 'استأجر الآن وادفع لاحقًا'],
    ['Twelve instalments with Zozo', 'اثنا عشر قسطًا مع زوزو'],
  ],
};

/** Banners that the app itself names, by the beginning of their file's name. */
const builtIn: Record<string, Words> = {
  deals: [
    ['Deals of the week', 'عروض الأسبوع'],
    ['Homes below their usual price', 'عقارات بأقل من سعرها المعتاد'],
  ],
  brevan: [
    ['Home finance by Brevan', 'التمويل العقاري من بريفان'],
    ['All in one app', 'كل الخطوات في تطبيق واحد'],
  ],
};

/** What banners show behind their words, where it is not a villa. */
const SCENES: Record<string, string | undefined> = {
  discovery: 'street-1-day',
  valuation: 'villa-3-morning',
  auctions: 'palace-1-dusk',
  masterplans: 'plots-1-day',
  finance: 'townhouse-2-morning',
  'finance-offer': 'duplex-1-dusk',
  'rent-offer': 'apartment-5-dusk',
  deals: 'compound-1-dusk',
  brevan: 'living-1-day',
};

/**
 * Keys are whole file names, and each becomes a route of its own. `as const` keeps the language as
 * a literal type; without it `wordmark` would be handed a plain string and not compile.
 */
const WORDMARKS = {
  'Orvanelogo.png': ['en', 'Orvane'],
  'Zozologo.png': ['en', 'Zozo'],
  'ZozologoArabic.png': ['ar', 'زوزو'],
} as const;

/**
 * A name that ends in "licence" is drawn in the licence layout with a smaller title, so renaming a
 * key can change its look. A key that is also in `banners` would never be reached, since that
 * table is looked up first.
 */
const logos: Record<string, Words> = {
  tavrik: [
    ['Tavrik', 'تافريك'],
    ['Valuations', 'تقييم العقارات'],
  ],
  licence: [
    ['Selvar', 'سلفار'],
    ['Licensed marketplace', 'منصة عقارية مرخّصة'],
  ],
  'auction-licence': [
    ['Auctions', 'المزادات'],
    ['Licensed auctions', 'مزادات مرخّصة'],
  ],
  'auction-centre': [
    ['Zaruva', 'زاروفا'],
    ['', ''],
  ],
};

/** What a collection is made with: texts and addresses in the language that was asked for. */
interface Reader extends Pick<Ask, 'say'> {
  /**
   * Taken from the query; of the collections here, only the dynamic banners read it to choose
   * their answer.
   */
  slug?: string;
  /**
   * The name has to be a key of `banners` or `logos` for the image route to draw it.
   */
  picture: (name: string) => string;
  paper: (name: string) => string;
  site: (name: string) => string;
}

/** The video players show the example listing's pictures for any video that they don't know. */
const HOW_AUCTIONS_WORK = 'auctions-01';

/**
 * Keys are matched against the last part of the requested path. The values are functions and not
 * ready objects, because their words and addresses depend on the language and origin of each
 * request. The outer shape differs between collections, some using `status` with `data` and others
 * `body_content`, and has to stay as each one has it.
 */
const collections: Record<string, (reader: Reader) => Content> = {
  [WALLET_WORKING_STRAPI_URL]: ({ paper }) => ({
    status: true,
    data: {
      video: `https://www.youtube.com/watch?v=${HOW_AUCTIONS_WORK}`,
      pdf: paper('top-up'),
      auctiontnc: paper('auction-terms'),
    },
  }),

  [AUCTION_FAQ_STRAPI_URL]: ({ say }) => ({ status: true, data: { entity_value: auctionQuestions(say) } }),

  [AUCTION_BANNER_STRAPI_URL]: ({ picture, site }) => ({
    status: true,
    data: auctionBanners(picture, site),
  }),

  [WALLET_FAQ_STRAPI_URL]: ({ say }) => ({ status: true, data: { entity_value: walletQuestions(say) } }),

  [MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL]: ({ say, picture, paper }) => ({
    body_content: {
      zoziDetails: {
        selvarLogo: picture('licence'),
        auctionLogo: picture('auction-licence'),
        selvarPDF: paper('licence'),
        auctionPDF: paper('auction-licence'),
      },
      socialProofing: {
        socialProofingValue: {
          normal: { min: 3, max: 9 },
          featured: { min: 10, max: 19 },
          featuredPlus: { min: 20, max: 30 },
        },
      },
      fraudAlert: {
        fraudAlertTitle: say('Protect yourself from fraud', 'الحماية من الاحتيال'),
        subTitle: say('Before you pay anything', 'قبل دفع أي مبلغ'),
        fraudDescription: {
          Description: [
            say('Visit the home and meet the advertiser.', 'معاينة العقار ومقابلة المعلن شخصيًا.'),
            say('Check the title deed and the advertising licence.', 'التحقق من الصك وترخيص الإعلان.'),
            say('Pay only against a registered contract.', 'عدم الدفع إلا بموجب عقد موثّق.'),
          ].map(desc => ({ desc })),
        },
        fraudAlertNote: say(
          'We never ask for your verification code or card details.',
          'لن نطلب منك رمز التحقق أو بيانات بطاقتك أبدًا.',
        ),
        fraudAlertCTA: say('Got it', 'حسنًا'),
      },
      imageURlForRent: { imageUrlApp: picture('rent-home') },
      imageUrlForSrpHome: { imageUrlApp: picture('rent-offer') },
      tavrik: {
        promptImage: picture('valuation'),
        homePageImage: picture('valuation'),
        logo: picture('tavrik'),
      },
      savedPropertyBanner: {
        title: say('Still looking?', 'ما زلت تبحث؟'),
        description: say(
          'Let agents find homes like those you saved.',
          'وسطاء يبحثون لك عن عقارات مشابهة لما حفظته.',
        ),
        ctaTitle: say('Request your property', 'طلب عقار'),
      },
      noSavedPropertyBanner: {
        title: say('Let agents search for you', 'وسطاء يبحثون لك'),
        description: say('Tell us what you are looking for.', 'ما العقار الذي تبحث عنه؟'),
        subDescription: say('Agents send you homes that fit.', 'يرسل لك الوسطاء عقارات مناسبة.'),
        ctaTitle: say('Request your property', 'طلب عقار'),
      },
    },
  }),

  // An audience's name serves as its id, its event and its picture, so it must stay the same in
  // all three. Without a page of its own an audience opens "business": "owners" goes there, while
  // "verified" goes to "bidding". The rule is passed on as it stands; nothing here checks it
  // against the asker.
  [STRAPI_BANNER_API]: ({ say, picture, site }) => ({
    body_content: {
      banners: [
        {
          isActive: true,
          List: [
            ...Object.entries(audiences).map(([name, { rule, words, page = 'business' }]) => ({
              uid: name,
              eventId: name,
              isActive: true,
              imageAltText: say(...words[0]),
              mobileImage: picture(name),
              deepLink: site(page),
              ruleData: rule,
            })),
            // Somebody has switched it on before its picture was there.
            { uid: 'unfinished', isActive: true, mobileImage: null, ruleData: { showToAll: true } },
          ],
        },
      ],
    },
  }),

  // Only the first dynamic banner is active: `!index` is true for "finance" at 0 and false for
  // "valuation" at 1. Reordering that list therefore changes which one is on.
  [MATCHMAKER_STRAPI_URL]: ({ say, picture, site }) => {
    // Both language fields get the same address, since `picture` already points to the language
    // that was asked for.
    const shown = (name: string) => ({ enBanner: picture(name), arBanner: picture(name) });
    return {
      body_content: {
        // On the home page: one at a time.
        dynamicBanner: ['finance', 'valuation'].map((uid, index) => ({
          uid,
          isActive: !index,
          mobileImage: picture(uid),
          webInApp: true,
          webInAppUrl: site('first-home'),
          ruleData: { event_name: uid, width: 375, height: 180 },
        })),
        matchmakerbanner: {
          imageUrl: picture('discovery'),
          title: say('Nothing that fits?', 'لم تجد ما يناسبك؟'),
          subDescription: say('Tell us what you are looking for.', 'ما العقار الذي تبحث عنه؟'),
          ctaTitle: say('Request your property', 'طلب عقار'),
          eventId: 'requirement',
        },
        rnBanners: {
          rnBanners: {
            srp_2: {
              ...shown('finance'),
              width: 375,
              height: 180,
              bannerType: 'finance',
              redirectionUrlEn: site('first-home'),
              redirectionUrlAr: site('first-home'),
            },
            Orvane: { ...shown('finance-offer'), width: 375, height: 180 },
          },
        },
      },
    };
  },

  [MATCHMAKER_ALL_FAQS_STRAPI_URL]: ({ say }) => ({ body_content: { matchmakerFaqs: planQuestions(say) } }),

  [MATCHMAKER_BANNER_STRAPI_URL]: ({ say }) => ({ body_content: { promptMessage: leavePrompt(say) } }),

  // The slug picks one of several layouts, and one that is not known gives an inactive answer with
  // an empty list instead of an error. The helpers and shared banners are made first because more
  // than one branch uses them.
  [DYNAMIC_BANNER_STRAPI_URL]: ({ slug, picture }) => {
    // Inside this function the name hides the imported `banner` that draws pictures; this one only
    // describes an entry. `more` is spread last and replaces whole fields, so a `ruleData` given
    // there drops the default `event_name` instead of being merged with it.
    const banner = (uid: string, more = {}) => ({
      uid,
      isActive: true,
      mobileImage: picture(uid),
      ruleData: { event_name: uid },
      ...more,
    });
    // Used both on its own for "PDP_BANNER" and between the search results. Its `ruleData` takes
    // the place of the default, so it carries the card's flag and size but no event name.
    const request = banner('discovery', {
      imageAltText: 'requirement',
      navigateToApp: routes.MM_ONBOARDING_SCREEN,
      ruleData: { isDiscoveryCard: true, width: 375, height: 180 },
    });
    if (slug === 'PDP_BANNER') return { isActive: true, banner: [request] };
    // The empty `ruleData` is deliberate input to the helper: leaving it out would bring back the
    // default event name.
    if (slug === 'matchmaker') {
      return {
        isActive: true,
        banner: [banner('finance-offer', { slug: partners.ORVANE_SLUG, ruleData: {} })],
      };
    }
    // This layout holds its picture and size deep inside `ruleData`, not in `mobileImage`, so the
    // entry is written out by hand instead of with the helper.
    if (slug === 'MM_BANNER') {
      const mobileViewVersion2 = { image: picture('discovery'), width: 375, height: 180 };
      const ruleData = { bannerForDifferentCity: { mobileViewVersion2 } };
      return { isActive: true, banner: [{ uid: 'requirement', isActive: true, ruleData }] };
    }
    if (slug !== 'SRP') return { isActive: false, banner: [] };
    /** Between the results: the row that it stands at, and the purpose that it is for. */
    const group = (bannerPosition: string, propertyFor: string | null, ...banner: object[]) => ({
      isActive: true,
      isApp: true,
      isProject: true,
      bannerPosition,
      propertyFor,
      banner,
    });
    // An inactive entry, placed both after an active one and alone in a group. A reader of the
    // list has to look at each banner's own flag, because the groups around it are all active.
    const past = banner('valuation', { isActive: false });
    // Two groups share row "3" and differ by purpose, one for buying and one for renting, so
    // position alone does not identify a group. Rows "10" and "13" carry null for the purpose.
    // Positions are strings.
    return {
      BannerCarousel: [
        group('3', consts.PROPERTY_BUY, banner('finance-offer', { slug: partners.ORVANE_SLUG })),
        group(
          '3',
          consts.PROPERTY_RENT,
          banner('rent-offer', { slug: partners.ZOZO_BANNER_SLUG, ruleData: { width: 375, height: 180 } }),
        ),
        group('10', null, request, past),
        group('13', null, past),
      ],
    };
  },
};

/** The content service: texts of the app by section, and its other collections by language. */
export const content = [
  route('GET', '/content/api/selvar_locale', ({ state, query }) => ({
    translation_data: state.texts[languageOf(query.locale)][query.slug ?? ''] ?? {},
  })),

  route('GET', '/content/api/:collection', ({ params, query, origin }, reply) => {
    const language = languageOf(query.locale);
    // An unknown collection leaves the optional call undefined, which then falls through to the
    // not-found answer.
    return (
      collections[params.collection ?? '']?.({
        slug: query.slug,
        say: (en, ar) => (language === 'en' ? en : ar),
        // For "finance" in English the path is `/content/images/en/finance.webp`, which the image
        // route below splits again into language and name. The two patterns have to change
        // together.
        picture: name => `${origin}/content/images/${language}/${name}.webp`,
        paper: name => `${origin}/files/papers/${language}/${name}.pdf`,
        site: name => `${origin}/web/${language}/${name}`,
      }) ?? reply.callNotFound()
    );
  }),

  ...Object.entries(WORDMARKS).map(([file, [language, name]]) =>
    route('GET', `/files/images/${file}`, (_, reply) => {
      // The addresses end in .png but the drawings are WebP, so the type is set by hand. Clients
      // may keep the picture for an hour.
      reply.type('image/webp').header('cache-control', 'max-age=3600');
      return wordmark(language, name);
    }),
  ),

  // The home page's way to the auctions.
  route('GET', '/files/icons/v1/:file', async ({ params: { file = '' } }, reply) => {
    // The pattern is anchored at both ends, so only the two exact names pass. Both languages get
    // the same photograph, as the language in the name is not used further.
    const ground = /^auction-entry-pt-(en|ar)\.png$/.test(file);
    if (!ground && file !== 'legal-hammer.png') return reply.callNotFound();
    reply.type('image/webp').header('cache-control', 'max-age=3600');
    // The `?.` covers a picture that could not be had; the hammer is drawn and needs no lookup.
    return ground ? (await pictureAt('/icons/1/palace-1-dusk.jpg/width=330,height=420'))?.body : hammer();
  }),

  // As in `dealsBannerAar343_80.png`: what it is about, "ar" where it is Arabic, and its size.
  route('GET', '/files/images/:file', ({ params }, reply) => {
    // The example above gives "deals", "ar", 343 and 80. The first group takes lower-case letters
    // only and stops at the B; the lazy middle then gives way to "ar" before the digits. Without a
    // capital in between, "ar" would be swallowed by the name. A file that does not match yields
    // an empty name.
    const [, name = '', arabic, width, height] =
      /^([a-z]+)\w*?(ar)?(\d{3})_(\d{2,3})\.png$/.exec(params.file ?? '') ?? [];
    const words = builtIn[name];
    // This has to come before the sizes are read: a name that did not match has no width or
    // height, and `Number` would turn them into NaN.
    if (!words) return reply.callNotFound();
    const [title, text] = words.map(([en, ar]) => (arabic ? ar : en)) as [string, string];
    reply.type('image/webp').header('cache-control', 'max-age=3600');
    // Sizes are in points, and the drawing has three pixels to each, so 343 by 80 comes out as
    // 1029 by 240 pixels.
    const size = { width: Number(width), height: Number(height) };
    return banner(arabic ? 'ar' : 'en', title, text, { ...size, scene: SCENES[name] });
  }),

  route('GET', '/content/images/:language/:name.webp', ({ params }, reply) => {
    const { name = '' } = params;
    const words = banners[name] ?? logos[name];
    if (!words) return reply.callNotFound();
    // The language comes from the path here, not from the query. Any part other than the English
    // code is drawn in Arabic.
    const language = languageOf(params.language);
    const [title, text] = words.map(([en, ar]) => (language === 'en' ? en : ar)) as [string, string];
    reply.type('image/webp').header('cache-control', 'max-age=3600');
    // Banners here take the default size of 375 by 180. A name without a scene, such as "owners",
    // passes undefined, which lets the default villa step in. Logos have no scene; their last
    // argument is true for "auction-licence" and false for "tavrik".
    return name in banners
      ? banner(language, title, text, { scene: SCENES[name] })
      : logo(language, title, text, name.endsWith('licence'));
  }),

  route<{ slug: string; locale: string; texts: Record<string, unknown> }>(
    'POST',
    '/sandbox/content',
    ({ state, body: { slug, locale, texts } }) => {
      // An empty `texts` object passes and changes nothing; only a missing one is refused. The
      // locale is not demanded, and leaving it out changes the Arabic texts.
      if (!slug || !texts) throw new Stop(400, 'Name the section as "slug" and its changes as "texts".');
      // The returned value is dropped, so the change relies on the merge altering the texts held
      // in the state. The next request for this section and language then reads them from there.
      changeTexts(state.texts, locale, slug, texts);
      return {};
    },
  ),
];
