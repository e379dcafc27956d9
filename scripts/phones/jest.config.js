module.exports = {
  rootDir: '../..',
  roots: ['<rootDir>/scripts/phones'],
  // On a fresh machine a bundle takes minutes.
  testTimeout: 20 * 60_000,
  // As on a phone, `index.native.ts` goes before `index.ts`.
  moduleFileExtensions: ['native.ts', 'native.tsx', 'ts', 'tsx', 'js', 'json'],
  transformIgnorePatterns: ['/node_modules/(?!expo/virtual/)'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^(@(braze|datadog|fullstory|gorhom|okta|segment|react-native-[^/]+)/|expo-|react-native(-|$))':
      '<rootDir>/scripts/phones/anySdk.js',
  },
};
