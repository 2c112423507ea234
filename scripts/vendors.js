const firebase = name => `@react-native-firebase/${name}`;

/** The vendors' SDKs, by the setting that brings each into a build. `src/platform/vendors.native.ts` loads them. */
const VENDORS = {
  EXPO_PUBLIC_FIREBASE: {
    packages: ['app', 'messaging', 'remote-config', 'analytics', 'crashlytics', 'in-app-messaging'].map(
      firebase,
    ),
    plugins: () => [
      ...['app', 'messaging', 'crashlytics'].map(firebase),
      // With the advertising id, the analytics would only link beside Firebase's performance library.
      [firebase('analytics'), { ios: { withoutAdIdSupport: true } }],
      ['expo-build-properties', { ios: { useFrameworks: 'dynamic' } }],
      './scripts/withGoogleFileForSymbols',
    ],
  },
  EXPO_PUBLIC_MONITORING: {
    packages: ['@sentry/react-native'],
    // The plugin uploads source maps and debug symbols, and fails a release build that has no token for it.
    plugins: env => (env.SENTRY_AUTH_TOKEN ? ['@sentry/react-native/expo'] : []),
  },
  EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN: {
    packages: ['mixpanel-react-native', 'react-native-get-random-values'],
  },
  EXPO_PUBLIC_ATTRIBUTION_KEY: {
    packages: ['react-native-appsflyer'],
    // Strict is the SDK that has no code for Apple's advertising id.
    plugins: () => [
      './scripts/withOwnSignInLinks',
      ['react-native-appsflyer', { shouldUseStrictMode: true }],
      './scripts/withOwnBackupRules',
    ],
  },
  EXPO_PUBLIC_RECORDING_KEY: { packages: ['react-native-ux-cam'] },
  EXPO_PUBLIC_CLARITY_ID: { packages: ['@microsoft/react-native-clarity'] },
};

const rows = Object.entries(VENDORS);

module.exports = {
  /** The config plugins of the SDKs whose setting is given. */
  vendorPlugins: env =>
    rows.flatMap(([setting, { plugins }]) => (env[setting] && plugins ? plugins(env) : [])),
  /** The packages whose setting is missing. */
  unusedPackages: env => rows.flatMap(([setting, { packages }]) => (env[setting] ? [] : packages)),
};
