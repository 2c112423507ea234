// Resolves `.native` files everywhere but in the worklets runtime, whose native side needs a phone's UI thread.
const reactNative = require('@react-native/jest-preset/jest/resolver');

module.exports = (request, options) =>
  `${options.basedir} ${request}`.includes('react-native-worklets')
    ? reactNative(request, {
        ...options,
        extensions: options.extensions.filter(extension => !/native|ios|android/.test(extension)),
      })
    : reactNative(request, options);
