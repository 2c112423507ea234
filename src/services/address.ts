import { isRTL } from '#/platform/direction';
import { consts } from './names/consts';

const ENVIRONMENTS = [
  'DEV',
  'DEV2',
  'DEV3',
  'DEV4',
  'QA',
  'PREPROD',
  'PREPROD2',
  'PREPROD3',
  'PREPROD5',
  'PREPROD6',
  'PREPROD7',
  'PROD',
] as const;
export type Environment = (typeof ENVIRONMENTS)[number];

/** The servers of one environment, by what they serve. */
export type Hosts = {
  api: string;
  file: string;
  web: string;
  auctionWeb: string;
  masterPlanWeb: string;
  /** Links that open the app. */
  deepLink: string;
  identity: string;
  cardPayment: string;
  auctionPayment: string;
  masterPlanPayment: string;
  socket: string;
  content: string;
};

/** Build settings; `EXPO_PUBLIC_HOSTS` is a JSON record of addresses by environment and kind of server. */
const settings = {
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT,
  backEnd: process.env.EXPO_PUBLIC_BACK_END,
  hosts: process.env.EXPO_PUBLIC_HOSTS,
  images: process.env.EXPO_PUBLIC_IMAGES,
  videoPlayer: process.env.EXPO_PUBLIC_VIDEO_PLAYER,
  videoLookup: process.env.EXPO_PUBLIC_VIDEO_LOOKUP,
  secondSite: process.env.EXPO_PUBLIC_SECOND_SITE,
  plotTerms: process.env.EXPO_PUBLIC_PLOT_TERMS,
  mapStyle: process.env.EXPO_PUBLIC_MAP_STYLE,
};

/** The environment that this build talks to. The default is one that uses the CDN for images, like production. */
export const environment = () =>
  ENVIRONMENTS.find(name => name === settings.environment) ?? ('DEV4' satisfies Environment);

const CARD =
  'amount=_reservedAmount&checkoutId=_checkoutId&card=_cardName&back=_callBackUrl&expires=_expiryAt';

/** In development one local back end plays every server; a browser finds it where the page came from. */
function local(): Hosts {
  const base = settings.backEnd || globalThis.location?.origin || 'http://localhost:8080';
  return {
    api: base,
    file: `${base}/files`,
    web: `${base}/web`,
    auctionWeb: `${base}/web/auctions`,
    masterPlanWeb: `${base}/web/masterplan`,
    deepLink: `${base}/link`,
    identity: `${base}/pages/identity/LANGCODE?back=`,
    cardPayment: `${base}/pages/payment?${CARD}&source=_source&label=_label&locale=_locale`,
    auctionPayment: `${base}/pages/payment?amount=_bidAmount&checkoutId=_checkoutId&card=_cardName&auction=_auctionId&locale=_lang&back=_callBackUrl`,
    masterPlanPayment: `${base}/pages/payment/LANGCODE?${CARD}`,
    socket: base,
    content: `${base}/content`,
  };
}

const table: Partial<Record<Environment, Partial<Hosts>>> = settings.hosts ? JSON.parse(settings.hosts) : {};

/** The servers of this build's environment; what its settings leave out is served by the local back end. */
export const hosts = (): Hosts => ({ ...local(), ...table[environment()] });

const originOf = (address: string) => /^https?:\/\/[^/?#\\]+/i.exec(address)?.[0].toLowerCase();
/** Whether a page is on one of our own sites. */
export function isOwnSite(page: string) {
  const { web, auctionWeb, masterPlanWeb, deepLink } = hosts();
  const origin = originOf(page);
  return (
    origin !== undefined && [web, auctionWeb, masterPlanWeb, deepLink].some(site => originOf(site) === origin)
  );
}

export const getBaseUrl = () => hosts().api;
export const getBaseURLBasedOnDevEnv = () => hosts().file;
export const getBaseSharePropertyURLBasedOnEnv = () => hosts().web;
export const getBaseUrlAuctionDetailsPage = () => hosts().auctionWeb;
export const getMasterPlanBaseURL = () => hosts().masterPlanWeb;
export const getDeeplinkUrl = () => hosts().deepLink;
export const getBaseSharePaymentURLEnv = () => hosts().cardPayment;
export const getPaymentURL = () => hosts().auctionPayment;
export const getMasterplanPaymentURL = () => hosts().masterPlanPayment;
export const getSocketURL = () => hosts().socket;
export const getBaseUrlStrapi = () => hosts().content;

const language = () => (isRTL() ? consts.AR : consts.EN);
const inLanguage = (page: string) => page.replace('LANGCODE', language());

/** The national identity page; the address to return to follows it. */
export const getAbsherUrl = () => inLanguage(hosts().identity);
export const getPrivacyUrl = () => hosts().web + inLanguage('/LANGCODE/s/privacy-policy');
export const getAdvertisingTermsUrl = () => hosts().web + inLanguage('/LANGCODE/s/terms-of-advertising');
export const getTermsAndCondition = () => hosts().web + inLanguage('/LANGCODE/s/terms-and-conditions');
/** The terms that the requirement form asks to agree to. */
export const getRequirementTermsUrl = () => `${getTermsAndCondition()}?source=appWebView`;
/** The web page about the price insights. */
export const getTavrikUrl = () => hosts().web + inLanguage('/LANGCODE/s/tavrik');
export const getMasterPlanComingSoonUrl = () => hosts().web + inLanguage('/LANGCODE/s/master-plans');
export const getEditPropWebUrl = () => hosts().web + inLanguage('/LANGCODE/edit-property');
/** Arabic is the site's own language there and has no segment. */
export const getTermsAndConditionReserve = () =>
  `${hosts().web}${isRTL() ? '' : `/${consts.EN}`}/s/masterplan-terms-and-conditions`;
export const TERMS_CONDITIONS_MUHAKHATAT_PLOT = () =>
  inLanguage(settings.plotTerms || getTermsAndConditionReserve());

/** The base map's MapLibre style, in the language of the app; the local back end has one of its own. */
export const mapStyleAddress = () =>
  inLanguage(settings.mapStyle || `${local().api}/outside/atlas/style/LANGCODE`);

const VIDEO_HOST = {
  player: 'https://www.youtube-nocookie.com/embed/VIDEO_ID?playsinline=1&rel=0&hl=LANGCODE',
  thumbnail: 'https://img.youtube.com/vi/VIDEO_ID/hqdefault.jpg',
  lookup: 'https://www.youtube.com',
};

/** A hosted video's player page or thumbnail. The local back end serves those of its own listings. */
export function videoAddress(kind: 'player' | 'thumbnail', id: string) {
  const own = `${local().api}/outside/video/${kind === 'player' ? 'player/LANGCODE' : kind}/VIDEO_ID`;
  const usual = table[environment()]?.api ? VIDEO_HOST[kind] : own;
  return inLanguage((kind === 'player' && settings.videoPlayer) || usual).replace(
    'VIDEO_ID',
    encodeURIComponent(id),
  );
}

/** The video host's lookup service. */
export const videoLookupHost = () =>
  settings.videoLookup || (table[environment()]?.api ? VIDEO_HOST.lookup : `${local().api}/outside/video`);

/** Where the finance partner's app is found. */
export const BREVAN_FINANCE_APP_URL = `${hosts().web}/finance-app`;
/** The real-estate authority's e-services. */
export const ZOZI_GOV_SITE = process.env.EXPO_PUBLIC_AUTHORITY_SITE || `${hosts().web}/s/authority`;
/** Its page about advertising licences. */
export const ZOZI_URL = process.env.EXPO_PUBLIC_AUTHORITY_LICENCES || ZOZI_GOV_SITE;

/** Pictures come from the delivery network unless a remote value turns it off. */
let usesDelivery = true;
export const setToUseCDNBaseUrl = (flag: boolean) => {
  usesDelivery = flag;
};
export const imageHost = () =>
  // Without a CDN setting, a real environment serves images from its file server; the local back end imitates a CDN.
  settings.images || table[environment()]?.file || `${hosts().api}/delivery`;
export const getImageURLBasedOnDevEnv = () => (usesDelivery ? imageHost() : hosts().file);
/** The fallback address on the file server for an image that the CDN failed to deliver. */
export const getErrorImgURL = <T extends string | undefined>(picture: T) =>
  picture?.replace(imageHost(), hosts().file) as T;

/** Joins a base, a path and a query; every value is encoded, absent ones are left out. */
export function address(base: string, path: string, query: Record<string, unknown> = {}) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`);
  if (!pairs.length) return base + path;
  return `${base}${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}`;
}

/** The path of managed content, in the language of the app. */
export const content = (collection: string, slug?: string) =>
  address('', `/api/${collection}`, { slug, locale: isRTL() ? consts.ARSA : consts.EN });

export const getStrapiTranslationURL = (slug: string) => content('selvar_locale', slug);

/** Where the identity and payment pages return to, with their result in the query. */
export const REDIRECT_URI = `${hosts().web}/return`;
export const AFTER_PAYMENT_URI = `${hosts().web}/home`;
/** The same page under the web site's other domain. */
export const AFTER_PAYMENT_URI_V2 = `${settings.secondSite || hosts().web}/home`;
