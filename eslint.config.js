const expo = require('eslint-config-expo/flat');

const layers = ['platform', 'services', 'shared', 'design', 'assets', 'components', 'features', 'app'];
const platformOnly = {
  name: 'react-native',
  importNames: ['Platform', 'Linking', 'Alert'],
  message: 'Ask src/platform: it is the only folder that knows which platform this is.',
};
const sdkPatterns = {
  group: [
    '@okta/*',
    '@segment/*',
    '@datadog/*',
    '@fullstory/*',
    '@braze/*',
    '@react-native-firebase/*',
    '@splitsoftware/*',
    'react-native-branch',
    'expo-*',
    '!expo-linear-gradient',
    '@react-native-community/netinfo',
    '@react-native-async-storage/*',
  ],
  message: 'Only src/platform names an SDK.',
};

// Imports point one way: each layer may use itself and what stands before it.
// `shared` and `design` stand side by side and may use each other.
const layerRules = layers.slice(1).map((layer, i) => {
  const above = layers.slice(i + 2).filter((other) => !(layer === 'shared' && other === 'design'));
  return {
    files: [`src/${layer}/**/*.{ts,tsx}`],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [platformOnly],
          patterns: [
            sdkPatterns,
            ...(above.length
              ? [
                  {
                    group: [...above, 'debug'].flatMap((name) => [`@/${name}/*`, `@/${name}`]),
                    message: `src/${layer} may not use a layer above it.`,
                  },
                ]
              : []),
          ],
        },
      ],
    },
  };
});

module.exports = [
  ...expo,
  { ignores: ['dist/**', '.expo/**', '.cache/**', 'schema/*-env.d.ts', 'android/**', 'ios/**'] },
  ...layerRules,
  {
    files: ['packages/**/*.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: [...layers.slice(2), 'debug'].flatMap((name) => [`@/${name}/*`]),
              message: 'Packages stand beside the services.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/platform/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: [...layers.slice(1), 'debug'].flatMap((name) => [`@/${name}/*`]),
              message: 'src/platform stands below everything else.',
            },
          ],
        },
      ],
    },
  },
  { files: ['**/*.test.{ts,tsx}'], rules: { 'no-restricted-imports': 'off' } },
  // Playwright reads from an empty pattern that a fixture needs no other.
  { files: ['e2e/**/*.ts'], rules: { 'no-empty-pattern': 'off' } },
];
