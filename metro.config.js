// Sentry's variant stamps bundle and source map with one id, by which it reads stack traces.
const config = process.env.EXPO_PUBLIC_MONITORING
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname)
  : require('expo/metro-config').getDefaultConfig(__dirname);

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Settings are inlined into the code, so a module cached under other settings must not be reused.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += settings.sort().join();

// The bundler doesn't emit the map library's worker, so it is served among the public files.
const worker = 'maplibre-gl-worker.mjs';
require('node:fs').copyFileSync(
  require.resolve(`maplibre-gl/dist/${worker}`),
  `${__dirname}/public/${worker}`,
);

module.exports = config;
