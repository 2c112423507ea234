module.exports = api => {
  const isBrowser = api.caller(caller => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // The second thread of phones needs the source text of animations; a browser would only download it.
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isBrowser }]],
  };
};
