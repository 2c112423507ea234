// Browser files in place of native ones, for our platform room and for the worklets runtime. What draws with a browser's elements stays native.
const reactNative = require('@react-native/jest-preset/jest/resolver');
module.exports = (request, options) =>
  /react-native-worklets|\/src\/platform\/(?!svg|LongList|SideScroller|PhotoFrame|MapCanvas|Modal)/.test(
    `${options.basedir}/ ${request}`,
  )
    ? reactNative(request, {
        ...options,
        extensions: options.extensions.filter(e => !/native|ios|android/.test(e)),
      })
    : reactNative(request, options);
