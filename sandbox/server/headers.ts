import type { Socket } from 'node:net';
import * as abroad from '#/services/endpoints/abroad';
import * as account from '#/services/endpoints/account';
import * as auctions from '#/services/endpoints/auctions';
import * as banners from '#/services/endpoints/banners';
import * as detail from '#/services/endpoints/detail';
import * as files from '#/services/endpoints/files';
import * as financing from '#/services/endpoints/financing';
import * as home from '#/services/endpoints/home';
import * as identity from '#/services/endpoints/identity';
import * as insights from '#/services/endpoints/insights';
import * as leads from '#/services/endpoints/leads';
import * as listings from '#/services/endpoints/listings';
import * as maps from '#/services/endpoints/maps';
import * as payments from '#/services/endpoints/payments';
import * as payouts from '#/services/endpoints/payouts';
import * as places from '#/services/endpoints/places';
import * as plans from '#/services/endpoints/plans';
import * as posting from '#/services/endpoints/posting';
import * as projects from '#/services/endpoints/projects';
import * as requirements from '#/services/endpoints/requirements';
import * as results from '#/services/endpoints/results';
import * as session from '#/services/endpoints/session';
import * as shell from '#/services/endpoints/shell';
import * as units from '#/services/endpoints/units';
import { WALLET_WORKING_STRAPI_URL } from '#/services/endpoints/wallet';
import * as help from '#/services/endpoints/walletHelp';
import type { Entry } from './log';
import type { State } from './route';

/** What a request names, and whether it carries the token of whoever is signed in. */
const KINDS = {
  user: { module: 'module selvar', hasToken: true },
  plain: { module: 'module selvar', hasToken: false },
  listing: { module: 'module post-property', hasToken: true },
  plainListing: { module: 'module post-property', hasToken: false },
  insights: { module: 'module property-insight', hasToken: true },
  identity: { module: 'module selvar-auction', hasToken: true },
  upload: { module: 'no module', hasToken: true },
  none: { module: 'no headers', hasToken: false },
};
type Kind = keyof typeof KINDS;

const SECTIONS = [
  posting.PP_BASIC_URL,
  posting.PP_LOCATION_URL,
  posting.PP_DETAILS_URL,
  posting.PP_FEATURES_URL,
  posting.PP_MEDIA_URL,
  posting.PP_AMENITIES_URL,
  posting.PP_VERIFICATION_URL,
];

const COLLECTIONS = [
  WALLET_WORKING_STRAPI_URL,
  help.WALLET_FAQ_STRAPI_URL,
  auctions.AUCTION_FAQ_STRAPI_URL,
  banners.MATCHMAKER_PROPERTY_ALL_BANNER_STRAPI_URL,
];

/** What each address takes: one of several kinds where several pages ask. All others take `user`. */
const EXPECTED: [kinds: Kind[], addresses: string[]][] = [
  [['none'], [auctions.AUCTION_COUNT, shell.RESOLVE_DEEPLINK_URL, '/gateway/v1/remote-config']],
  [
    ['plain'],
    [
      session.ACCESS_TOKEN_URL,
      banners.HOME_PAGE_BANNER,
      home.FEATURED_PROPERTY_CITIES,
      home.MATCHED_DEALS_LIST,
      home.POST_POPULAR_SEARCH,
      home.GET_INSIGHT_DATA,
      home.CURATED_COLLECTION_URL,
      abroad.INTERNATIONAL_PROPERTIES_URL,
      listings.PROPERTIES_FILTER_URL,
      listings.PROPERTIES_FILTER_URL_V5,
      listings.PROPERTIES_FILTER_URL_V6,
      listings.PROPERTIES_NEARBY_FILTER_URL,
      listings.NEAR_BY_PROPERTY_URL,
      listings.SINGLE_PROPERTY_URL,
      results.FEATURED_AGENT_URL,
      results.MASTERPLAN_BANNER_URL,
      places.REGION_LIST_URL,
      places.SEARCH_AUTO_SUGGEST,
      places.AUCTION_REGIONS_LOCATION,
      places.SEARCH_TEXT_URL,
      maps.MAPBOX_PROPERTIES_FILTER_URL,
      maps.MAPBOX_PROPERTY_COUNT,
      maps.MAPBOX_ZOOM_LEVEL_CONFIG,
      `${maps.MAP_KML_URL}/true/polygon`,
      detail.REPORT_LIST_URL,
      detail.REPORT_SUBMIT_URL,
      projects.COMPOUND_REPORT_REASON_URL,
      projects.COMPOUND_REPORT_PROJECT_URL,
      projects.MUHAKATAT_GALLERY_URL,
      projects.MUHAKATAT_PLOT_URL,
      plans.MUHAKATAT_LIST_URL,
      units.COMPOUND_UNIT_LIST_FILTER_URL,
      units.MUHAKATAT_UNITS,
      leads.PROPERTY_SCHEDULE_URL,
      `GET ${requirements.ABANDON_FORM_DATA_API}`,
      auctions.AUCTION_URL,
      help.WALLET_TNC_URL,
      help.WALLET_CONTACT_US_URL,
      help.WALLET_HELP_SUPPORT_URL,
      ...COLLECTIONS.map(collection => `/content/api/${collection}`),
    ],
  ],
  [['plainListing'], [session.LOGIN_URL, session.OTP_VERIFY_URL, session.OTP_RESEND_URL]],
  [
    ['listing'],
    [
      places.CITY_ZONE_URL,
      places.FIND_CURR_LOCATION_DISTRICT,
      identity.PP_USER_VERIFY_IDENTITY_URL,
      identity.PP_USER_VERIFY_COMPANY_NAME_URL,
      posting.PP_STEPS_URL,
      ...SECTIONS.map(section => `GET ${section}`),
      insights.INSIGHTS_VIEW_URL,
      insights.SAVE_INSIGHTS_URL,
      insights.GET_USER_FEEDBACK_API_URL,
      insights.SET_USER_FEEDBACK_API_URL,
      leads.SIMILLAR_SUCCESS_PROPERTIES_API,
      financing.GET_PRE_APPROVED_LOAN_URL,
      financing.ZOZO_SUBMIT_URL,
      payments.INITIATE_CHECKOUT_URL,
      payments.NEW_PAYMENT_STATUS_URL,
      payments.CURRENT_PAYMENT_STATUS,
      payouts.TRANSACTION_DETAIL,
      requirements.GET_NOTIFY_LEAD,
      requirements.GET_SPECIFIC_REQUIREMENT,
      requirements.GET_REQ_ELIGIBILITY,
      requirements.GET_ASSIGNED_AGENTS,
      requirements.REQUEST_MORE_AGENTS,
      requirements.SHARE_BROKER_RATING_URL,
      requirements.POST_REQUIREMENT_LITE,
      requirements.POST_ABANDON_FORM_DATA_API,
      requirements.CLOSE_REQUIREMENTS,
      requirements.PAYMENT_DROPOUT_API,
    ],
  ],
  [['insights'], [payments.PACKAGE_LIST_URL, payments.PENDING_PAYMENT_STATUS_URL]],
  [
    ['identity'],
    [
      identity.RECENT_NATIONAL_ID_REQUEST_URL,
      identity.NATIONAL_ID_REQUEST_URL,
      identity.VERIFICATION_STATUS_URL,
    ],
  ],
  [['upload'], [files.PP_IMAGE_UPLOAD_URL, files.PP_FILE_UPLOAD_URL, payouts.WALLET_IMAGE_UPLOAD]],
  [
    ['user', 'plain'],
    [
      places.SEARCH_CITY_LIST_URL,
      detail.PROPERTY_DETAIL_URL,
      listings.COMPOUND_DETAIL_URL,
      projects.COMPOUND_UNIT_DETAIL_DATA_URL,
    ],
  ],
  [
    ['user', 'listing'],
    [
      shell.APP_CONFIG_URL,
      account.CREATE_USER_PROFILE_URL,
      identity.ABSHER_USER_INFO_POST_URL,
      requirements.GET_REQUIREMENT_LITE,
      posting.PP_CITY_LIST_URL,
      posting.PP_DISTRICT_LIST_URL,
    ],
  ],
  [['plain', 'listing'], [listings.SIMILER_PROPERTY_URL]],
  [['plain', 'plainListing', 'listing'], [posting.PROPERTY_TYPES_URL]],
  [['user', 'plain', 'plainListing', 'listing'], [posting.TYPE_MASTER_URL]],
];

/** An address without its query and whatever stands in the place of an id. */
const fixed = (address: string) => address.replace(/\/?([?:*].*)?$/, '');
const kindsOf = new Map(
  EXPECTED.flatMap(([kinds, addresses]) => addresses.map(address => [fixed(address), kinds] as const)),
);
const USER: Kind[] = ['user'];
const NONE: Kind[] = ['none'];
/** The back end itself. Other services get none of its headers, and above all no token. */
export const isApi = (path: string) => /^\/(?!outside\/)[\w-]+\/v\d+\//.test(path);

type Headers = Record<string, unknown>;

/** What is wrong with headers, in words; undefined when nothing is. */
export function faultIn({ module, authorization, 'current-app': app }: Headers, kinds = USER) {
  const named = module ? `module ${module}` : app ? 'no module' : 'no headers';
  const expected = kinds.map(kind => KINDS[kind]);
  const alike = expected.filter(each => each.module === named);
  const wanted = new Set(expected.map(each => each.module));
  if (!alike.length) return `sent ${named}, expected ${[...wanted].join(' or ')}`;
  return authorization && !alike.some(({ hasToken }) => hasToken) ? 'sent a token, expected none' : undefined;
}

/** These carry the token of a session also before it begins or after it has ended. */
const PROVE_NOTHING = [session.CREATE_OR_EDIT_ACCOUNT_URL, session.LOGOUT_API_URL].map(fixed);

/**
 * Whose token each connection carried last, and what has come without one since. A connection carries the requests of
 * one app in their order, so those between two of one session left while the person was signed in.
 */
const carried = new WeakMap<Socket, { by: State['sessions'][number]; bare: (() => void)[] }>();

/**
 * Notes what is wrong with the headers of a request from the app. `path` is that of its route. Whoever is not the app
 * says so with a `From` header.
 */
export function inspect(state: State, entry: Entry, path: string, socket: Socket) {
  const { method } = entry;
  const headers = entry.headers as Headers;
  if (headers.from) return;
  const place = fixed(path);
  const usual = isApi(entry.path) ? USER : NONE;
  // All collections of the content service share one route.
  const kinds = kindsOf.get(`${method} ${place}`) ?? kindsOf.get(place) ?? kindsOf.get(entry.path) ?? usual;
  const tell = (fault: string) => {
    entry.headersFault = fault;
    state.headerFaults.add(`${method} ${path}: ${fault}`);
  };
  const fault = faultIn(headers, kinds);
  if (fault) return tell(fault);

  const held = carried.get(socket);
  if (!headers.authorization) {
    if (kinds.every(kind => KINDS[kind].hasToken))
      held?.bare.push(() => tell('sent no token, though somebody is signed in'));
    return;
  }
  const by = state.sessions.find(({ token }) => token === headers.authorization);
  if (!by || PROVE_NOTHING.includes(place)) return;
  if (held?.by === by) for (const tellBare of held.bare) tellBare();
  carried.set(socket, { by, bare: [] });
}
