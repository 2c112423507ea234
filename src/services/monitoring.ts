import { openTestDoor } from '#/platform/testDoor';
import { onUncaught } from '#/platform/uncaught';
import { environment, hosts } from './address';
import { listen } from './bus';
import { MAPBOX_DIRECTION, MAPBOX_POI_GEOCODING, MAPBOX_SEARCH_SUGGEST } from './endpoints/mapServices';
import { LOGOUT_API_URL } from './endpoints/session';
import { onLog, recentLog } from './log';
import { consts } from './names/consts';
import { services } from './outside';
import { loadLanguageCode } from './texts';

/** Known React Native errors that must not end the app. */
const HARMLESS = /NativeAnimatedNodesManager|SIGABRT|NativeRunnable/;

const isProduction = () => environment() === 'PROD';

/** The paths that end in a secret or in something personal: the refresh token, a position, a typed address. */
const PRIVATE_PATHS = [LOGOUT_API_URL, MAPBOX_DIRECTION, MAPBOX_POI_GEOCODING, MAPBOX_SEARCH_SUGGEST('')];

/** A query can name a person, and holds the keys of the map and place services. */
function redact(url: string) {
  const [path = ''] = url.split('?');
  for (const known of PRIVATE_PATHS) {
    const [start, rest] = path.split(known);
    if (rest) return `${start}${known}***`;
  }
  return path;
}

/** The first errors that were caught and reported: tests fail on them, however well the app recovered. */
const reportedErrors: string[] = [];
openTestDoor({ reportedErrors });

/** Reports a caught error, in production only. */
export function recordErrorToSentry(error: unknown) {
  if (reportedErrors.length < 100) reportedErrors.push(String(error));
  if (error && isProduction()) services.errorMonitoring?.capture(error);
}

listen('UNKNOWN_CODE', code => recordErrorToSentry(new Error(`Unknown code: ${code}`)));
listen('UNKNOWN_FIELD', what => recordErrorToSentry(new Error(`Unknown field: ${what}`)));

export function startErrorMonitoring() {
  if (isProduction())
    services.errorMonitoring?.start({ environment: environment(), api: hosts().api, redact });
}

/** Lets error monitoring time the route changes of a navigation container. */
export function traceNavigation(container: unknown) {
  if (isProduction()) services.errorMonitoring?.traceNavigation(container);
}

/** Call after `startErrorMonitoring`: both SDKs install a global error handler, and our filter goes on top. */
export async function startCrashReporting() {
  const { crashReporting } = services;
  // The native SDK collects by default, so other environments have to turn it off.
  crashReporting?.start({ isEnabled: isProduction(), userId: consts.SELVAR });
  if (isProduction())
    onUncaught(error => !HARMLESS.test(error instanceof Error ? error.message : String(error)));
  if (!crashReporting) return;

  const addLine = (line: string) => crashReporting.log(redact(line));
  recentLog().forEach(addLine);
  onLog(addLine);
  const language = (await loadLanguageCode()) || consts.AR;
  crashReporting.setAttributes({ ENVIRONMENT: environment(), LANGUAGE: language.toUpperCase() });
}
