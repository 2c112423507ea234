const {
  transformIgnorePatterns: [first, ...rest],
} = require('jest-expo/jest-preset');
require('./scripts/jestWorkers');

const rendering = {
  testEnvironment: './scripts/jestEnvironment.js',
  testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
  setupFiles: ['react-native-gesture-handler/jestSetup', './scripts/jestSetup.js'],
  transformIgnorePatterns: [first.replace('(?!', '(?!react-redux|reselect|'), ...rest],
};

/** The whole app with its `.native` files, compiled as for that phone. */
const phone = platform => ({
  ...rendering,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/phones/*.test.ts'],
  resolver: './phones/support/resolver.js',
  setupFiles: [...rendering.setupFiles, './phones/support/nativeModules.js'],
  transform: {
    '\\.[jt]sx?$': [
      'babel-jest',
      {
        caller: { name: 'metro', bundler: 'jest', platform, supportsReactCompiler: true },
        // Pages that load late need `import()` turned into `require`.
        plugins: ['@babel/plugin-transform-dynamic-import'],
      },
    ],
  },
});

module.exports = {
  // Some tests start the back end or the whole store, which takes many seconds on a busy machine. It only ends what hangs.
  testTimeout: 180_000,
  projects: [
    {
      displayName: 'rules',
      testEnvironment: './scripts/jestEnvironment.js',
      testMatch: ['<rootDir>/{sandbox,scripts,src/domain,src/services,src/state,src/platform}/**/*.test.ts'],
      moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
      transformIgnorePatterns: ['/node_modules/(?!(cookie|content-disposition|expo/virtual)/)'],
    },
    {
      ...rendering,
      displayName: 'screens',
      preset: 'jest-expo',
      setupFilesAfterEnv: ['./scripts/jestPatience.js'],
      testMatch: [
        '<rootDir>/src/**/*.test.tsx',
        '<rootDir>/src/{app,features,components,testing}/**/*.test.ts',
      ],
      resolver: './scripts/jestResolver.js',
    },
    phone('android'),
    phone('ios'),
  ],
};
