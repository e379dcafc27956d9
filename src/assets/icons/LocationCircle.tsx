import { createIcon } from './createIcon';

/** A pin on a round map. */
export const LocationCircle = createIcon({ size: [48, 48], frame: [48, 48] }, [
  { fill: '#EFE1DD', d: 'M0 24a24 24 0 1 1 48 0a24 24 0 1 1-48 0z' },
  { stroke: '#FFFFFF', strokeWidth: 2, d: 'M3 33l42-15M12 5l8 41M33 4l7 36' },
  { fill: '#A65E4F', d: 'M24 11a9 9 0 0 1 9 9c0 6-6 12.5-9 16c-3-3.5-9-10-9-16a9 9 0 0 1 9-9z' },
  { fill: '#FFFFFF', d: 'M20.5 20a3.5 3.5 0 1 1 7 0a3.5 3.5 0 1 1-7 0z' },
]);
