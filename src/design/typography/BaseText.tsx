import { Text, type TextProps } from 'react-native';

/** The text element of the whole app. Its layouts are drawn for fixed sizes, so the phone's font scale is left out. */
export function BaseText(props: TextProps) {
  return <Text allowFontScaling={false} {...props} />;
}
