import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextProps, type ViewProps, type ViewStyle } from 'react-native';

import type { ThemeVariant } from '@/design/theme/DefaultTheme';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular, HeadlineMediumMedium } from '@/design/typography/elements';

type Variant = {
  variant?: ThemeVariant;
};

type BannerProps = {
  /** Used where no `style` is given. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Elements only; each takes the banner's variant unless it has its own. */
  children?: ReactNode;
} & ViewProps &
  Variant;

export function Banner({ variant = 'primary', contentContainerStyle, style, children, ...rest }: BannerProps) {
  const { backgroundColor } = useTheme().banners[variant];
  return (
    <View {...rest} style={[styles.banner, { backgroundColor }, style ?? contentContainerStyle]}>
      {Children.map(children, (child) =>
        isValidElement(child)
          ? cloneElement(child as ReactElement<Variant>, {
              variant: (child as ReactElement<Variant>).props.variant ?? variant,
            })
          : child,
      )}
    </View>
  );
}

export function BannerHeader({ variant = 'primary', style, ...rest }: TextProps & Variant) {
  const { headerColor } = useTheme().banners[variant];
  return <HeadlineMediumMedium {...rest} style={[{ color: headerColor }, style]} />;
}

export function BannerDetailTitle({ variant = 'primary', style, ...rest }: TextProps & Variant) {
  const { detailTitleColor } = useTheme().banners[variant];
  return <BodyMediumRegular {...rest} style={[{ color: detailTitleColor, textTransform: 'uppercase' }, style]} />;
}

export function BannerDetailLabel({ variant = 'primary', style, ...rest }: TextProps & Variant) {
  const { detailLabelColor } = useTheme().banners[variant];
  return <HeadlineMediumMedium {...rest} style={[{ color: detailLabelColor }, style]} />;
}

export function BannerDivider({ variant = 'primary', style, ...rest }: ViewProps & Variant) {
  const { dividerColor } = useTheme().banners[variant];
  return <View {...rest} style={[styles.divider, { backgroundColor: dividerColor }, style]} />;
}

const styles = StyleSheet.create({
  banner: { width: '100%', paddingTop: 32, paddingRight: 24, paddingBottom: 20, paddingLeft: 24 },
  divider: { width: '100%', height: 1, opacity: 0.1 },
});
