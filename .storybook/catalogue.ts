import '@storybook/addon-ondevice-controls/register';
import '@storybook/addon-ondevice-actions/register';

import { start } from '@storybook/react-native';
import * as nativePreview from '@storybook/react-native/preview';

import * as preview from './preview';
import { inCatalogueOrder, withSortedExports } from './storyFiles';

// The bundler reads this pattern from the call itself, so it stands here twice.
const files = require.context('./stories', true, /^\.\/(?:[^./][^/]*\/)*[^./][^/]*\.story\.[jt]sx?$/);

const view = start({
  annotations: [preview, nativePreview],
  storyEntries: [
    {
      titlePrefix: '',
      directory: './.storybook/stories',
      files: '**/*.story.*',
      importPathMatcher: /^\.\/(?:[^./][^/]*\/)*[^./][^/]*\.story\.[jt]sx?$/,
      req: Object.assign((path: string) => withSortedExports(files(path)), {
        keys: () => inCatalogueOrder(files.keys()),
      }),
    },
  ],
});

export const Catalogue = view.getStorybookUI({ enableWebsockets: false, shouldPersistSelection: false });
