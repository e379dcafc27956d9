import type { OnEndOfEditing } from './types';

export const onEndOfEditing: OnEndOfEditing = (listener) => ({ onEndEditing: listener });
