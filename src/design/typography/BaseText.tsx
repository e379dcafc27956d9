import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

import { installedFamily } from '@/platform/fonts';
import { shrinkToFit } from '@/platform/textFit';

function withInstalledFamily(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const { fontFamily } = StyleSheet.flatten(style) ?? {};
  const installed = fontFamily && installedFamily(fontFamily);
  return installed === fontFamily ? style : [style, { fontFamily: installed }];
}

/** The text element of the whole app. Its layouts are drawn for fixed sizes, so the phone's font scale is left out. */
export function BaseText({ style, ...rest }: TextProps) {
  const ref = rest.adjustsFontSizeToFit ? shrinkToFit : undefined;
  return <Text ref={ref} allowFontScaling={false} {...rest} style={withInstalledFamily(style)} />;
}
