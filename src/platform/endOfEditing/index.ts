import type { OnEndOfEditing } from './types';

// The browser's field has no such event. Enter takes the focus away too, so listening to that key would count an edit twice.
export const onEndOfEditing: OnEndOfEditing = (listener) => ({ onBlur: listener });
