module.exports = api => {
  const isBrowser = api.caller(caller => caller?.platform === 'web');
  // The second thread of phones needs the source text of animations; a browser would only download it.
  const worklets = { omitNativeOnlyData: isBrowser };
  // The plugin appends to this option for every file. If it were enumerable, Jest's cache keys would never repeat.
  Object.defineProperty(worklets, 'importForwarding', { writable: true });
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', worklets]],
  };
};
