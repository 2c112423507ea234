// Settings for builds that only show whether the app builds.
import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { EXPO } from './ready.mjs';
import settings from './settings.js';

/** Leaves the developer's own settings out of what we build from here on. */
export function forgetOwnSettings() {
  for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
  Object.assign(process.env, EXPO, { EXPO_NO_DOTENV: '1' });
}

/** Production with all third-party services. The folder takes the Google files, and must outlast the build. */
export function production(folder) {
  const dummyFile = (name, text) => {
    writeFileSync(path.join(folder, name), text);
    return path.join(folder, name);
  };
  return {
    EXPO_PUBLIC_ENVIRONMENT: 'PROD',
    EXPO_PUBLIC_HOSTS: JSON.stringify({
      PROD: Object.fromEntries(settings.SERVERS.map(kind => [kind, `https://${kind}.selvar.example`])),
    }),
    EXPO_PUBLIC_MAP_STYLE: 'https://maps.example/style.json',
    EXPO_PUBLIC_MAP_SERVICE: 'https://maps.example',
    EXPO_PUBLIC_PLACE_SERVICE: 'https://places.example',
    EXPO_PUBLIC_FIREBASE: '1',
    GOOGLE_SERVICES_JSON: dummyFile('google-services.json', '{"project_info": {}, "client": []}'),
    GOOGLE_SERVICES_PLIST: dummyFile('GoogleService-Info.plist', '<plist version="1.0"><dict/></plist>'),
    EXPO_PUBLIC_MONITORING: 'https://dummy@errors.example/1',
    SENTRY_AUTH_TOKEN: 'dummy',
    EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN: 'dummy',
    EXPO_PUBLIC_ATTRIBUTION_KEY: 'dummy',
    EXPO_PUBLIC_APP_STORE_ID: '1234567890',
    EXPO_PUBLIC_RECORDING_KEY: 'dummy',
    EXPO_PUBLIC_CLARITY_ID: 'dummy',
  };
}
