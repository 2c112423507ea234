const { checkSettings } = require('./scripts/settings');
const { vendorPlugins } = require('./scripts/vendors');

/** app.json, plus what the third-party services of this build need. */
module.exports = ({ config }) => {
  const { env } = process;
  checkSettings(env);
  const googleFile = path => (env.EXPO_PUBLIC_FIREBASE ? { googleServicesFile: path } : {});
  return {
    ...config,
    plugins: [...config.plugins, ...vendorPlugins(env)],
    android: { ...config.android, ...googleFile(env.GOOGLE_SERVICES_JSON) },
    ios: { ...config.ios, ...googleFile(env.GOOGLE_SERVICES_PLIST) },
  };
};
