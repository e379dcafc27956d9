import { isIOS } from '@/platform/os';

import type { Fonts } from './types';

// iOS finds the installed fonts by the names in their files only. Android gets them under the design's names.
const namesInFiles: Record<string, string> = {
  graphik: 'Figtree',
  'graphik-regular': 'Figtree',
  'graphik-regularitalic': 'Figtree-Italic',
  'graphik-semibold': 'Figtree-SemiBold',
  petersburg: 'Newsreader',
};

export const { installedFamily }: Fonts = {
  installedFamily: (family) => (isIOS && namesInFiles[family.toLowerCase()]) || family,
};
