import { createIcon, INK } from '@/assets/icons/createIcon';

export const VeskIDQRCodeIcon = createIcon({ size: [16, 16], frame: [16, 16], color: '#090909' }, [
  { stroke: INK, strokeWidth: 1.2, d: 'M.6.6h5.8v5.8H.6zM9.6.6h5.8v5.8H9.6zM.6 9.6h5.8v5.8H.6z' },
  {
    fill: INK,
    d: 'M2.5 2.5h2v2h-2zM11.5 2.5h2v2h-2zM2.5 11.5h2v2h-2zM9 9h2v2H9zM14 9h2v2h-2zM11.5 11.5h2v2h-2zM9 14h2v2H9zM14 14h2v2h-2z',
  },
]);
