import type { ViewProps } from 'react-native';

/** Makes a drawing tell its percentage to a screen reader. */
export const progressRole = (percentage: number): ViewProps => ({
  accessible: true,
  role: 'progressbar',
  'aria-label': 'Progress towards Kestrin',
  'aria-valuemin': 0,
  'aria-valuemax': 100,
  'aria-valuenow': percentage,
});
