import type { ExpoConfig } from 'expo/config';

const isProduction = process.env.ENV === 'production';
const bundleId = isProduction ? 'com.vesk' : 'com.vesk.beta';

const config: ExpoConfig = {
  name: 'Vesk',
  slug: 'vesk',
  version: '8.19.1',
  runtimeVersion: '8.19.1',
  platforms: ['ios', 'android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: bundleId,
  android: { package: bundleId },
  ios: { bundleIdentifier: bundleId },
  web: { bundler: 'metro', output: 'single' },
  updates: { checkAutomatically: 'NEVER' },
  experiments: { reactCompiler: true },
};

export default config;
