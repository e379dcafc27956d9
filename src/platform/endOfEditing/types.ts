import type { TextInputProps } from 'react-native';

/** The properties with which a one-line text field reports, once for each edit, that the member has confirmed or left it. */
export type OnEndOfEditing = (listener: () => void) => Pick<TextInputProps, 'onBlur' | 'onEndEditing'>;
