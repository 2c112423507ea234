import { consts } from './names/consts';
import { params } from './names/params';
import { fetchRemote, remoteValue } from './remoteValues';

/** Switches of the build; a test build sets some otherwise with `EXPO_PUBLIC_FLAGS`, a JSON record by name. */
const shipped = {
  IS_AMENITIES_MAPBOX_ENABLED: false,
  IS_AUCTION_ENABLE: true,
  IS_BREVAN_FINANCE_BANNER_ENABLED: false,
  /** The account form has the type of an individual broker among its facts; off, it looks like a field. */
  IS_CHANGE_USER_TYPE: true,
  IS_DEALS_BANNER_ENABLED: true,
  IS_DEALS_COACHMARK_ENABLED: false,
  IS_ENBALE_NEW_SEARCH_FLOW: true,
  IS_FEATURE_AGENT_ENABLED: true,
  /** Auction deposits are held on a card; off, they come from the wallet. */
  IS_HYPERPAY_ENABLED: false,
  IS_MAPBOX_3_0: true,
  /** The shared link of a plan opens the app; off, it leads to the plan's page on the web. */
  IS_MASTERPLAN_DEEPLINK_OPEN_APP: true,
  IS_MM_BANNER_ENABLED: true,
  IS_MOEANGAGE_ENABLED: true,
  IS_NEW_RADIUS_NEARBY_PROPERTIES: true,
  IS_PDP_MAPBOX_ENABLED: true,
  IS_PREMIUM_LISTING: true,
  IS_RESERVED_UNIT: true,
  IS_SIMILAR_PROPERTY_CARD_ENABLED: true,
  IS_SOCIAL_PROOFING_ENABLED: true,
  /** The first service on the home page asks for a requirement; off, it leads to homes. */
  IS_SYR_ENABLE: false,
  IS_TRENDING_PROJECTS_MODAL_ENABLED: true,
  IS_ZOZO_BANNER: true,
  /** The More tab as cards; off, as the wallet's list. */
  is_Wallet: true,
  MAP_NEARBY_INPUT_ENABLED: false,
  MASTERPLAN_COMING_SOON: false,
  MASTERPLAN_RESERVE_PLOT: true,
  SELVAR_BUSINESS_FORCE_LAUNCH: true,
  /** The link to one’s own listings may ask for the active ones. */
  SMS_CHANGES: true,
  /** Leaving an auction of the government centre. */
  ZARUVA: true,
  ZOZI_FIELD_VISIBLE: false,
};
export const flags: Readonly<Record<keyof typeof shipped, boolean>> = {
  ...shipped,
  ...JSON.parse(process.env.EXPO_PUBLIC_FLAGS || '{}'),
};

/** Defaults for keys that the service does not know; any other key is off or empty. */
const defaults = { is_post_property_enabled: 'true' };

export type RemoteKey =
  | 'is_post_property_enabled'
  | 'LeadGenerationOldFlow'
  | 'SHOW_INTEREST_CTA_VISIBLE'
  | 'IS_LOGIN_VIA_WHATS_APP'
  | 'SHOW_HOME_PERSONALIZED_V2'
  | 'APP_CONFIG'
  | 'SRP_MATCHMAKER_BANNER_EXPERIMENT'
  | 'PDP_MATCHMAKER_BANNER_EXPERIMENT'
  | 'SHOW_DEALS_GREEN_CTA'
  | 'Home_Deals_Banner'
  | 'zavivoTempShowAlert'
  | 'Is_Similar_Properties_SRP_CARD'
  | 'LOAD_IMAGES_FROM_CDN';

const getRemoteValue = (key: RemoteKey) =>
  remoteValue(key) ?? (defaults as Partial<Record<RemoteKey, string>>)[key] ?? '';
const getRemoteValueBoolean = (key: RemoteKey) => /^(true|1|yes|on)$/i.test(getRemoteValue(key));

type RemoteAppConfig = { isFilterApiNewVersion?: boolean; tempShowAlertCTAHOC?: boolean };
function getAppConfigRemoteValue(): RemoteAppConfig {
  try {
    return { ...JSON.parse(getRemoteValue('APP_CONFIG') || '{}') };
  } catch {
    return {};
  }
}

const bannerSide = (key: RemoteKey) => (getRemoteValueBoolean(key) ? consts.TEST : consts.CONTROL);

/** Switches and experiments of the remote configuration, read as they are at the moment of the call. */
export const remote = {
  getRemoteValue,
  getRemoteValueBoolean,
  getWhatsAppABTestingValue: () => getRemoteValueBoolean('IS_LOGIN_VIA_WHATS_APP'),
  getHomeScreenV2ABTestingValue: () => getRemoteValueBoolean('SHOW_HOME_PERSONALIZED_V2'),
  getDealsCtaV2ABTestingValue: () => getRemoteValueBoolean('SHOW_DEALS_GREEN_CTA'),
  getDealsBannerABTestingValue: () => getRemoteValue('Home_Deals_Banner'),
  getSimilarPropertiesSRPtestingValue: () => getRemoteValueBoolean('Is_Similar_Properties_SRP_CARD'),
  getSRP_AB_TestingValue: () => bannerSide('SRP_MATCHMAKER_BANNER_EXPERIMENT'),
  getPDP_AB_TestingValue: () => bannerSide('PDP_MATCHMAKER_BANNER_EXPERIMENT'),
  getImageDownloadConfig: () => getRemoteValueBoolean('LOAD_IMAGES_FROM_CDN'),
  getAppConfigRemoteValue,
  // Experiments that have ended: everybody sees the side that won.
  getRequestCallbackCtaABvalue: () => false,
  /** The first run, which welcomes every new person. */
  getRemoteAppConfig: () => consts.VARIANT_B,
};

/** The side of every experiment that this phone is on; analytics sends it with each event. */
export const getAll_AB_Test_Varaint_In_App = () => ({
  IS_LOGIN_VIA_WHATS_APP: remote.getWhatsAppABTestingValue()
    ? params.Whatsapp_Variant_B
    : params.Whatsapp_Variant_A,
  SRP_MATCHMAKER_BANNER_EXPERIMENT: remote.getSRP_AB_TestingValue(),
  PDP_MATCHMAKER_BANNER_EXPERIMENT: remote.getPDP_AB_TestingValue(),
  SHOW_HOME_PERSONALIZED_V2: remote.getHomeScreenV2ABTestingValue()
    ? params.HomeScreen_Variant_B
    : params.HomeScreen_Variant_A,
  AB_Test_Deals: remote.getDealsCtaV2ABTestingValue() ? 'deals_cta_variant_B' : 'deals_cta_variant_A',
  RCB_AB_TEST: remote.getRequestCallbackCtaABvalue(),
  DEALS_BANNER_AB: remote.getDealsBannerABTestingValue(),
  SIMILAR_PROPERTIES_SRP_AB: remote.getSimilarPropertiesSRPtestingValue()
    ? consts.VARIANT_B
    : consts.VARIANT_A,
  AB_OB_screen: remote.getRemoteAppConfig(),
});

/** Fetches and activates the remote values. When it rejects, the last activated ones stay in force. */
export const fetchConfig = () => fetchRemote();
/** The same, unless they were fetched within the last ten seconds. */
export const refreshConfig = () => fetchRemote(10_000);
