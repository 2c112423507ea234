import { device } from '#/platform/device';
import { read } from '#/platform/storage';
import { openTestDoor } from '#/platform/testDoor';
import { environment } from './address';
import { flags, getAll_AB_Test_Varaint_In_App } from './flags';
import { version } from './headers';
import { log } from './log';
import { noteFacts, startMonitoring } from './monitoring';
import { consts } from './names/consts';
import { events } from './names/events';
import { type EventParams, getScreenNameFromEventParams } from './names/params';
import { postEvent, services } from './outside';
import { loadLanguageCode } from './texts';

/** What analytics reads of the signed-in person; empty for a guest. */
type Person = {
  id?: number | string;
  fullName?: string;
  token?: string;
  role?: string;
  superUserDetails?: { role?: string; roleId?: number };
  /** The back end gives this text in place of the phone number. */
  encryptedPhoneNumber?: string;
};

/** Who, where and with what: sent with everything. */
type Common = Record<string, string>;
type Told = { name: string; common: Common };
type Event = Told & { own: EventParams; person: Person };
/** `file` is the screen's name with the language that it was shown in. */
type Screen = Told & { file: string };

/** One listener of all events and screens; later records win where it takes a single one. */
type Sink = { only?: 'prod'; event?: (event: Event) => void; screen?: (screen: Screen) => void };

/** Events and screens that also count for the advertisement that brought the person. */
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

const APP_ANALYTICS_NAME = 40;

/** The last events and screens: what tests read in a browser, where no service listens. */
export const recorder: { kind: 'event' | 'screen'; name: string; params: EventParams }[] = [];
function record(entry: (typeof recorder)[number]) {
  recorder.push(entry);
  if (recorder.length > 1000) recorder.shift();
}
openTestDoor({ recorder });

/** In the order in which they are told. */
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
  { event: ({ common }) => noteFacts(common), screen: ({ common }) => noteFacts(common) },
  {
    event({ own }) {
      const screen = getScreenNameFromEventParams(own);
      if (screen) services.appAnalytics?.screen?.(screen.screen_name);
    },
  },
];
if (device.os === 'web')
  sinks.push({
    event: ({ name, own, common }) => record({ kind: 'event', name, params: { ...own, ...common } }),
    screen: ({ file, common }) => record({ kind: 'screen', name: file, params: common }),
  });

/** Sub-users belong to an account of one of these roles. */
const OWNERS: readonly unknown[] = [
  consts.PROPERTY_ADD_BY_OWNER,
  consts.PROPERTY_ADD_BY_BROKER,
  consts.PROPERTY_ADD_BY_DEVELOPER,
];

/** Reads the person and the language as they are now; null when the stored person cannot be read. */
async function look() {
  const language = (await loadLanguageCode()) || consts.AR;
  let person: Person;
  try {
    person = JSON.parse((await read(consts.LOGIN_OBJECT)) || '{}');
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
    platform: device.os === 'ios' ? consts.IOS : consts.ANDROID,
    ...(OWNERS.includes(superUserDetails?.roleId) && { subUser: 'true' }),
    ...(ownership && { Ownership: ownership }),
    ...(id && { User_ID: String(id) }),
  };
  return { person, common, language: language.toLowerCase() };
}

function tell<K extends 'event' | 'screen'>(kind: K, told: Parameters<NonNullable<Sink[K]>>[0]) {
  const isProduction = environment() === 'PROD';
  for (const sink of sinks) if (!sink.only || isProduction) sink[kind]?.(told as never);
}

const SECRET = /token|authori[sz]ation|password|otp_?code|phone_?(code|number)|national_?id|absher|iban/i;
/** A Saudi mobile number, or a signed token. */
const SECRET_VALUE = /^(\+|00)?(966)?0?5\d{8}$|^(Bearer )?eyJ/;

/** Every service sees what callers give: only plain values leave, and none that tells who somebody is. */
const harmless = (own: EventParams) =>
  Object.fromEntries(
    Object.entries(own).filter(
      ([name, value]) =>
        value !== undefined &&
        (value === null || typeof value !== 'object') &&
        !SECRET.test(name) &&
        !SECRET_VALUE.test(String(value)),
    ),
  );

/** Reports what the person did; of several records the later ones win. Nobody waits for it. */
export async function trackEventName(name: string, ...records: (object | undefined)[]) {
  const now = await look();
  if (!now) return;
  const { person, common } = now;
  const own = { ...harmless(Object.assign({}, ...records)), ...getAll_AB_Test_Varaint_In_App() };
  const user_mobile = String(person.encryptedPhoneNumber ?? '');
  tell('event', { name, own, person, common: { ...common, login_status: common.login ?? '', user_mobile } });
}

/** Reports that a screen shows. */
export async function trackScreenName(name: string) {
  const now = await look();
  if (now) tell('screen', { name, file: `${name}_${now.language}`, common: now.common });
}

/** Names the screen in the recording of the session. */
export function tagUxScreenName(name: string) {
  if (environment() === 'PROD') services.recording?.screen?.(name);
}

/** Starts the services that the build has, once. */
export function startAnalytics() {
  if (flags.IS_MOEANGAGE_ENABLED) services.marketing?.start?.();
  if (environment() === 'PROD') {
    startMonitoring();
    services.attribution?.start?.();
    services.attribution?.event?.('onStart', { info: 'startApp', size: 5 });
  }
  services.productAnalytics?.start?.();
  if (environment() === 'PROD') services.recording?.start?.();
}
