import { veskColors } from '@/design/theme/veskColors';

import { createIcon, INK } from './createIcon';

export const RightIcon = createIcon({ size: [20, 21], frame: [20, 21], color: veskColors.ravenBlack }, [
  { stroke: INK, strokeWidth: 1.4, d: 'M3.5 10.5h13M11.5 5.5l5 5l-5 5' },
]);
