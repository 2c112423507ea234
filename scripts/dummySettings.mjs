// Settings for builds that only show whether the app builds.
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { EXPO } from './ready.mjs';
import settings from './settings.js';

/** Leaves the developer's own settings out of what we build from here on. */
export function forgetOwnSettings() {
  for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
  Object.assign(process.env, EXPO, { EXPO_NO_DOTENV: '1' });
}

// Google's Gradle plugin looks for this app among the clients, and Firebase ends an app whose keys have another form.
const { android, ios } = createRequire(import.meta.url)('../app.json').expo;
const KEY = `A${'0'.repeat(38)}`;
const GOOGLE_ANDROID = {
  project_info: { project_number: '1', project_id: 'dummy' },
  client: [
    {
      client_info: {
        mobilesdk_app_id: '1:1:android:1',
        android_client_info: { package_name: android.package },
      },
      api_key: [{ current_key: KEY }],
    },
  ],
  configuration_version: '1',
};
const GOOGLE_IOS = `<plist version="1.0"><dict>${Object.entries({
  GOOGLE_APP_ID: '1:1:ios:1',
  GCM_SENDER_ID: '1',
  API_KEY: KEY,
  PROJECT_ID: 'dummy',
  BUNDLE_ID: ios.bundleIdentifier,
})
  .map(([key, value]) => `<key>${key}</key><string>${value}</string>`)
  .join('')}</dict></plist>`;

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
    GOOGLE_SERVICES_JSON: dummyFile('google-services.json', JSON.stringify(GOOGLE_ANDROID)),
    GOOGLE_SERVICES_PLIST: dummyFile('GoogleService-Info.plist', GOOGLE_IOS),
    EXPO_PUBLIC_MONITORING: 'https://dummy@errors.example/1',
    SENTRY_AUTH_TOKEN: 'dummy',
    EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN: 'dummy',
    EXPO_PUBLIC_ATTRIBUTION_KEY: 'dummy',
    EXPO_PUBLIC_APP_STORE_ID: '1234567890',
    EXPO_PUBLIC_RECORDING_KEY: 'dummy',
    EXPO_PUBLIC_CLARITY_ID: 'dummy',
  };
}
