import type { Screen } from './types';

export const screenDimension: Screen['screenDimension'] = 'screen';
