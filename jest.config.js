const {
  transformIgnorePatterns: [first, ...rest],
} = require('jest-expo/jest-preset');
module.exports = {
  projects: [
    {
      displayName: 'rules',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{sandbox,src/domain,src/services,src/state,src/platform}/**/*.test.ts'],
      moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
      transformIgnorePatterns: ['/node_modules/(?!(cookie|content-disposition|expo/virtual)/)'],
    },
    {
      displayName: 'screens',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/src/{app,features,components,platform}/**/*.test.tsx'],
      resolver: './scripts/jestResolver.js',
      setupFiles: ['react-native-gesture-handler/jestSetup', './scripts/jestSetup.js'],
      transformIgnorePatterns: [first.replace('(?!', '(?!react-redux|reselect|'), ...rest],
    },
  ],
};
