import type { ExpoConfig } from 'expo/config';

const isProduction = process.env.ENV === 'production';
const bundleId = isProduction ? 'com.vesk' : 'com.vesk.beta';

const fontFile = (name: string, weight: string) =>
  `@expo-google-fonts/${name.toLowerCase()}/${weight}/${name}_${weight}.ttf`;
const fontFamily = (name: string) => [
  { path: fontFile(name, '400Regular'), weight: 400 },
  { path: fontFile(name, '500Medium'), weight: 500 },
  { path: fontFile(name, '600SemiBold'), weight: 600 },
  { path: fontFile(name, '700Bold'), weight: 700 },
  { path: fontFile(name, '400Regular_Italic'), weight: 400, style: 'italic' as const },
];
const graphik = fontFamily('Figtree');
const petersburg = fontFamily('Newsreader');

const fonts = {
  // Android minds the case of a family's name, and the app's texts write it in several ways.
  android: {
    fonts: [
      ...['graphik', 'Graphik', 'graphik-regular', 'graphik-Regular', 'Graphik-Regular'].map(
        (name) => ({ fontFamily: name, fontDefinitions: graphik }),
      ),
      {
        fontFamily: 'graphik-Semibold',
        fontDefinitions: [{ path: fontFile('Figtree', '600SemiBold'), weight: 400 }],
      },
      {
        fontFamily: 'graphik-RegularItalic',
        fontDefinitions: [{ path: fontFile('Figtree', '400Regular_Italic'), weight: 400 }],
      },
      ...['petersburg', 'Petersburg'].map((name) => ({
        fontFamily: name,
        fontDefinitions: petersburg,
      })),
    ],
  },
  ios: { fonts: [...graphik, ...petersburg].map(({ path }) => path) },
};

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
  plugins: [['expo-font', fonts]],
  experiments: { reactCompiler: true },
};

export default config;
