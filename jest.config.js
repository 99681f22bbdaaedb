module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{app,server,art}/**/*.test.{ts,tsx}'],
  // The default of 5 seconds is too short on a busy machine.
  testTimeout: 30_000,
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  // Runs animations without native code, as in a browser.
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFilesAfterEnv: ['<rootDir>/tools/testSetup.ts'],
  moduleNameMapper: {
    // The version for phones calls native code as soon as it loads.
    '/installUIRuntimeBindings$':
      '<rootDir>/node_modules/react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings.web.ts',
    // Tests use the web versions of the platform modules, which need no device and can be controlled.
    '^@/platform/(.*)$': ['<rootDir>/app/platform/$1.web', '<rootDir>/app/platform/$1'],
    '^@/(.*)$': '<rootDir>/app/$1',
    // Images exist only in the @3x size. Metro finds them without the suffix, but Jest does not.
    '^@assets/(.*)\\.png$': '<rootDir>/assets/$1@3x.png',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm/)?((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|@react-navigation/.*|react-redux|redux|redux-saga|@redux-saga/.*|@sentry/react-native|@gorhom/.*|date-fns|jwt-decode|lottie-react-native))',
  ],
};
