import { createIcon, INK } from './createIcon';

export const CloseIcon = createIcon({ size: [22, 22], frame: [22, 22], color: '#111111' }, [
  {
    id: 'path-1',
    fill: INK,
    d: 'M5.265 6.545a.905 .905 0 0 1 1.28-1.28L11 9.72l4.455-4.455a.905 .905 0 0 1 1.28 1.28L12.28 11l4.455 4.455a.905 .905 0 0 1-1.28 1.28L11 12.28l-4.455 4.455a.905 .905 0 0 1-1.28-1.28L9.72 11z',
  },
]);
