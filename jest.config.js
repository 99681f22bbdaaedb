module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{app,server,art}/**/*.test.{ts,tsx}'],
  // A test that hangs ends by itself, and one on a busy machine has its time.
  testTimeout: 30_000,
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  // Animations run in one thread here, as in a browser.
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFilesAfterEnv: ['<rootDir>/tools/testSetup.ts'],
  moduleNameMapper: {
    '/installUIRuntimeBindings$':
      '<rootDir>/node_modules/react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings.web.ts',
    // The browser's twins need no device, and a test can set them.
    '^@/platform/(.*)$': ['<rootDir>/app/platform/$1.web', '<rootDir>/app/platform/$1'],
    '^@/(.*)$': '<rootDir>/app/$1',
    // Pictures are drawn for the finest screens only; the bundler finds them by itself.
    '^@assets/(.*)\\.png$': '<rootDir>/assets/$1@3x.png',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
  },
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm/)?((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|@react-navigation/.*|react-redux|redux|redux-saga|@redux-saga/.*|@sentry/react-native|@gorhom/.*|date-fns|jwt-decode|lottie-react-native))',
  ],
};
