const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

// The build's settings carry the same names everywhere; only the bundler asks for its own prefix.
const BUILD_VALUES = [
  'ENV',
  'LOCAL_ORIGIN',
  'DATADOG_CLIENT_TOKEN',
  'DATADOG_APPLICATION_ID',
  'DATADOG_TRACK_INTERACTIONS',
  'DATADOG_SERVICE',
  'CONTENTFUL_SPACEID',
  'CONTENTFUL_ENVIRONMENT',
  'CONTENTFUL_ACCESS_TOKEN',
];
for (const name of BUILD_VALUES) {
  if (process.env[name] !== undefined) process.env[`EXPO_PUBLIC_${name}`] = process.env[name];
}

const config = getDefaultConfig(__dirname);

// Build values are written into the transformed code, so a cached file is only good for the same values.
const publicValues = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = createHash('sha1').update(JSON.stringify(publicValues)).digest('hex');

module.exports = config;
