import { device } from '#/platform/device';
import { afterSplash } from '#/platform/launch';
import { read } from '#/platform/storage';
import { openTestDoor } from '#/platform/testDoor';
import { environment } from './address';
import { flags, getAll_AB_Test_Varaint_In_App } from './flags';
import { same } from './formats';
import { platformName, version } from './headers';
import { log } from './log';
import { startCrashReporting, startErrorMonitoring } from './monitoring';
import { consts } from './names/consts';
import { events } from './names/events';
import { type EventParams, getScreenNameFromEventParams } from './names/params';
import { postEvent, services } from './outside';
import { loadLanguageCode } from './texts';

/** The fields of the stored user that analytics reads; empty for a guest. */
type Person = {
  id?: number | string;
  fullName?: string;
  token?: string;
  role?: string;
  superUserDetails?: { role?: string; roleId?: number | string };
  /** The back end gives this text in place of the phone number. */
  encryptedPhoneNumber?: string;
};

/** User, build, language and platform: sent with every event and screen view. */
type Common = Record<string, string>;
type Report = { name: string; common: Common };
type Event = Report & { own: EventParams; person: Person };
/** `file` is the screen's name with the language that it was shown in. */
type Screen = Report & { file: string };

/** A destination of events and screen views. */
type Sink = { only?: 'prod'; event?: (event: Event) => void; screen?: (screen: Screen) => void };

/** The events and screens that also go to attribution. */
const ATTRIBUTED = new Set<string>([
  events.PP_SUCCESS_EVENT,
  events.CALL_US_EVENT,
  events.SCHEDULE_TOUR_OPENED_EVENT,
  events.SCHEDULE_TOUR_SUBMITTED_EVENT,
  events.WHATSAPP_CLICKED_EVENT,
  events.WHATSAPP_REDIRECTED_EVENT,
  events.PDP_CARD_CICK_EVENT,
  events.SCREEN_VIEW,
  events.PP_USER_VERIFICATION_EVENT,
  events.USER_VERIFICATION_COMPLETED,
  events.VERIFY_OTP_EVENT,
  events.AUCTION_PLACE_BID_CLICKED_EVENT,
  events.AUCTION_LOGIN_CONTINUE_EVENT,
  events.AUCTION_OTP_CONTINUE_EVENT,
  events.AUCTION_CONFIRM_BID_EVENT,
  events.AUCTION_REGISTRATION_EVENT,
  events.AUCTION_NOTIFY_ME_EVENT,
  events.SYR_FORM_LOAD,
  events.SYR_FORM_SUBMIT,
  events.CALL_REDIRECT,
]);

/** The longest event name that Firebase Analytics accepts. */
const APP_ANALYTICS_NAME = 40;

/** The latest events and screen views. The browser has no analytics service, so journeys read them here. */
export const recorder: { kind: 'event' | 'screen'; name: string; params: EventParams }[] = [];
function record(entry: (typeof recorder)[number]) {
  recorder.push(entry);
  if (recorder.length > 1000) recorder.shift();
}
openTestDoor({ recorder });

/** Called in this order. */
const sinks: Sink[] = [
  {
    event({ name, own, common }) {
      services.productAnalytics?.event?.(name, { ...own, ...common });
      const { User_ID, Ownership = '' } = common;
      if (User_ID)
        services.productAnalytics?.person?.(User_ID, { $first_name: User_ID, $last_name: Ownership });
    },
    screen: ({ file }) => services.productAnalytics?.event?.(file),
  },
  { event: ({ name, own, common }) => services.marketing?.event?.(name, { ...own, ...common }) },
  {
    event({ name, own, person }) {
      if (Object.keys(person).length) postEvent(name, own, person);
    },
  },
  {
    only: 'prod',
    event({ name, own }) {
      if (ATTRIBUTED.has(name)) services.attribution?.event?.(name, own);
    },
    screen({ name }) {
      if (ATTRIBUTED.has(name)) services.attribution?.event?.(name);
    },
  },
  {
    only: 'prod',
    event({ name, own, common }) {
      services.appAnalytics?.person?.(common.User_ID ?? null, common);
      services.appAnalytics?.event?.(name.slice(0, APP_ANALYTICS_NAME), { ...own, ...common });
    },
    screen({ file, common }) {
      services.appAnalytics?.person?.(common.User_ID ?? null, common);
      services.appAnalytics?.screen?.(file);
    },
  },
  { event: ({ name }) => log(name), screen: ({ file }) => log(file) },
  {
    event({ own }) {
      const screen = getScreenNameFromEventParams(own);
      if (screen) services.appAnalytics?.screen?.(screen.screen_name);
    },
  },
  {
    event: ({ common }) => services.crashReporting?.setAttributes(common),
    screen: ({ common }) => services.crashReporting?.setAttributes(common),
  },
];
if (device.os === 'web')
  sinks.push({
    event: ({ name, own, common }) => record({ kind: 'event', name, params: { ...own, ...common } }),
    screen: ({ file, common }) => record({ kind: 'screen', name: file, params: common }),
  });

/** Sub-users belong to an account of one of these roles. */
const OWNERS = [
  consts.PROPERTY_ADD_BY_OWNER,
  consts.PROPERTY_ADD_BY_BROKER,
  consts.PROPERTY_ADD_BY_DEVELOPER,
];

/** Reads the stored user and language; null when the user record is not valid JSON. */
async function readContext() {
  // Both are read at once: if the user signs out now, the storage loses their record a moment later.
  const [stored, code] = await Promise.all([read(consts.LOGIN_OBJECT), loadLanguageCode()]);
  const language = code || consts.AR;
  let person: Person;
  try {
    person = JSON.parse(stored || '{}');
  } catch {
    return null;
  }
  const { fullName, token, role, id, superUserDetails } = person;
  const ownership = superUserDetails?.role || role;
  const common: Common = {
    user: fullName ? consts.SELF : consts.SELVAR,
    environment: environment(),
    language: language.toUpperCase(),
    app_version: version,
    login: String(Boolean(token)),
    default_lang: language.toUpperCase(),
    platform: platformName(),
    ...(OWNERS.some(role => same(role, superUserDetails?.roleId)) && { subUser: 'true' }),
    ...(ownership && { Ownership: ownership }),
    ...(id && { User_ID: String(id) }),
  };
  return { person, common, language: language.toLowerCase() };
}

function send<K extends 'event' | 'screen'>(kind: K, report: Parameters<NonNullable<Sink[K]>>[0]) {
  const isProduction = environment() === 'PROD';
  for (const sink of sinks) if (!sink.only || isProduction) sink[kind]?.(report as never);
}

const SECRET =
  /token|authori[sz]ation|password|otp_?code|phone_?(code|number)|national_?id|absher|iban(?!_verify_status)/i;
/** A Saudi mobile number, a signed token, or a link that carries a token or a phone number. */
const SECRET_VALUE = /^(\+|00)?(966)?0?5\d{8}$|^(Bearer )?eyJ|(auth_?token|phone_?number)=/i;

const isFlat = (value: unknown) => value === null || typeof value !== 'object';
/** Only texts can be secret: phone numbers are always texts, and a price of half a billion looks like one. */
const isTold = (value: unknown) =>
  value !== undefined && isFlat(value) && !(typeof value === 'string' && SECRET_VALUE.test(value));

/** The services take flat values: a list becomes a text, a range two parameters, and other records are left out. */
function flatten([name, value]: [string, unknown]): [string, unknown][] {
  if (SECRET.test(name)) return [];
  if (isFlat(value)) return isTold(value) ? [[name, value]] : [];
  if (Array.isArray(value)) return value.every(isTold) ? [[name, value.join()]] : [];
  const ends = Object.entries(value as object);
  const isRange = ends.every(([end, limit]) => (end === 'min' || end === 'max') && isFlat(limit));
  return isRange ? ends.flatMap(([end, limit]) => flatten([`${name}_${end}`, limit])) : [];
}

/** The parameters that all services get: flat values, without credentials and personal numbers. */
const flatParams = (own: EventParams) => Object.fromEntries(Object.entries(own).flatMap(flatten));

/** Waits until the splash has gone, because the user can't see a page before. */
const seen = () => new Promise<void>(afterSplash);

/** Sends an analytics event. The records are merged into its parameters; later ones win. */
export async function trackEventName(name: string, ...records: (object | undefined)[]) {
  const [now] = await Promise.all([readContext(), seen()]);
  if (!now) return;
  const { person, common } = now;
  const own = { ...flatParams(Object.assign({}, ...records)), ...getAll_AB_Test_Varaint_In_App() };
  const user_mobile = String(person.encryptedPhoneNumber ?? '');
  send('event', { name, own, person, common: { ...common, login_status: common.login ?? '', user_mobile } });
}

/** Sends a screen view. */
export async function trackScreenName(name: string) {
  const [now] = await Promise.all([readContext(), seen()]);
  if (now) send('screen', { name, file: `${name}_${now.language}`, common: now.common });
}

/** Tags the current screen in the session recording. */
export function tagUxScreenName(name: string) {
  if (environment() === 'PROD') afterSplash(() => services.recording?.screen?.(name));
}

/** How long the user can still see a page that closes, in milliseconds. */
const LEAVING = 1000;
/** How many private pages the user can see. */
let hiding = 0;
function hideOrShow() {
  if (environment() !== 'PROD') return;
  for (const service of [services.recording, services.heatmaps]) service?.hide?.(hiding > 0);
}

/** Leaves the screen out of session recordings until the returned function is called. */
export function hideFromRecordings() {
  if (!hiding++) hideOrShow();
  return () => {
    setTimeout(() => {
      if (!--hiding) hideOrShow();
    }, LEAVING);
  };
}

/** Ends the link between this phone and the user who signed out. */
export function signOutOfAnalytics() {
  services.productAnalytics?.signOut?.();
  // A guest's events leave these properties out, and both services would keep the old values.
  services.appAnalytics?.person?.(null, { User_ID: null, Ownership: null, subUser: null });
  services.crashReporting?.setAttributes({ User_ID: '', Ownership: '', subUser: '', user_mobile: '' });
}

/** Starts this build's third-party services, once. Error monitoring comes first, to report failures of the others. */
export function startAnalytics() {
  const isProduction = environment() === 'PROD';
  startErrorMonitoring();
  // These services show messages, which would cover the splash.
  afterSplash(() => {
    if (flags.IS_MOEANGAGE_ENABLED) services.marketing?.start?.();
    services.inAppMessages?.start?.();
  });
  if (isProduction) {
    services.attribution?.start?.();
    services.attribution?.event?.('onStart', { info: 'startApp', size: 5 });
  }
  services.productAnalytics?.start?.();
  if (isProduction) services.recording?.start?.();
  startCrashReporting();
  if (isProduction) services.heatmaps?.start?.();
  // When the app restarts in the other language, the native side may still hide the screen.
  hideOrShow();
}
