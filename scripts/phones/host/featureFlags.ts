import { findAll, read } from '../tools';

const FOLDER = 'node_modules/react-native/ReactCommon/react/featureflags';
const FILES = ['ReactNativeFeatureFlagsDefaults.h', 'ReactNativeFeatureFlagsOverridesOSSStable.h'];

/** React Native's flags as its C++ sets them, with what an ordinary app overrides. */
export const readFeatureFlags = (): Record<string, unknown> =>
  Object.fromEntries(
    FILES.flatMap((file) => findAll(read(FOLDER, file), /(\w+\(\) override\s*\{\s*return [^;]+);/g)).map((text) => {
      const [name, value] = text.split(/\(\) override\s*\{\s*return /);
      return [name, JSON.parse(value!.replace(/\.0$/, ''))];
    }),
  );
