import { createIcon, INK } from './createIcon';

export const ModalCloseIcon = createIcon({ size: [10, 10], frame: [10, 10], color: '#090909' }, [
  { stroke: INK, strokeWidth: 1.25, d: 'M.75.75l8.5 8.5m0-8.5l-8.5 8.5' },
]);
