import type { Reader } from './types';

export const moveReaderTo: Reader['moveReaderTo'] = () => {};

export const moveReaderInto: Reader['moveReaderInto'] = () => {};
