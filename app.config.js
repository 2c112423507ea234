const { ownLinks } = require('./scripts/ownLinks');
const { checkSettings, usesPlainHttp } = require('./scripts/settings');
const { vendorPlugins } = require('./scripts/vendors');

/** app.json, plus what the servers and third-party services of this build need. */
module.exports = ({ config }) => {
  const { env } = process;
  checkSettings(env);
  const googleFile = path => (env.EXPO_PUBLIC_FIREBASE ? { googleServicesFile: path } : {});
  const isPlain = usesPlainHttp(env);
  const plainHttp = ['expo-build-properties', { android: { usesCleartextTraffic: true } }];
  // By default iPhones allow it only to machines without a domain.
  const security = isPlain ? { NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } } : {};
  const { associatedDomains, intentFilters } = ownLinks(env);
  return {
    ...config,
    plugins: [...config.plugins, ...vendorPlugins(env), ...(isPlain ? [plainHttp] : [])],
    android: { ...config.android, intentFilters, ...googleFile(env.GOOGLE_SERVICES_JSON) },
    ios: {
      ...config.ios,
      infoPlist: { ...config.ios.infoPlist, ...security },
      associatedDomains,
      ...googleFile(env.GOOGLE_SERVICES_PLIST),
    },
  };
};
