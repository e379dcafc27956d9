import { useWindowDimensions, type TextProps, type TextStyle } from 'react-native';

import { BaseText } from './BaseText';

export const TYPOGRAPHY_TEXT_COLOR = '#090909';

/** Sizes and line heights, by variant and size. */
export const defaultTypographyTheme = {
  fontConfigs: {
    headline: {
      XL: { fontSize: 40, lineHeight: 48 },
      L: { fontSize: 32, lineHeight: 40 },
      M: { fontSize: 24, lineHeight: 32 },
      S: { fontSize: 20, lineHeight: 28 },
    },
    body: {
      XL: { fontSize: 20, lineHeight: 30 },
      L: { fontSize: 18, lineHeight: 27 },
      M: { fontSize: 16, lineHeight: 24 },
      S: { fontSize: 14, lineHeight: 21 },
    },
    caption: {
      L: { fontSize: 14, lineHeight: 20 },
      M: { fontSize: 12, lineHeight: 18 },
      S: { fontSize: 10, lineHeight: 15 },
    },
  },
};

type Variant = 'headline' | 'body' | 'caption';
type Size = 'XL' | 'L' | 'M' | 'S';
type Weight = 'regular' | 'bold';
type FontFamily = 'Graphik-Regular' | 'petersburg';

export type BaseProps = {
  variant: Variant;
  size: Size;
  weight: Weight;
  fontFamily: FontFamily;
};

const row = (
  variant: Variant,
  size: Size,
  weight: Weight = 'regular',
  fontFamily: FontFamily = 'Graphik-Regular',
): BaseProps => ({ variant, size, weight, fontFamily });

const presets = {
  'headline-XL-graphik': row('headline', 'XL'),
  'headline-XL-petersburg': row('headline', 'XL', 'regular', 'petersburg'),
  'headline-L-graphik': row('headline', 'L'),
  'headline-L-petersburg': row('headline', 'L', 'regular', 'petersburg'),
  'headline-M-graphik': row('headline', 'M'),
  'headline-M-petersburg': row('headline', 'M', 'regular', 'petersburg'),
  'headline-S-graphik': row('headline', 'S'),
  'headline-S-petersburg': row('headline', 'S', 'regular', 'petersburg'),
  'body-XL-bold': row('body', 'XL', 'bold'),
  'body-XL-regular': row('body', 'XL'),
  'body-L-bold': row('body', 'L', 'bold'),
  'body-L-regular': row('body', 'L'),
  'body-M-bold': row('body', 'M', 'bold'),
  'body-M-regular': row('body', 'M'),
  'body-S-bold': row('body', 'S', 'bold'),
  'body-S-regular': row('body', 'S'),
  'caption-L-bold': row('caption', 'L', 'bold'),
  'caption-L-regular': row('caption', 'L'),
  'caption-M-bold': row('caption', 'M', 'bold'),
  'caption-M-regular': row('caption', 'M'),
  'caption-S-bold': row('caption', 'S', 'bold'),
  'caption-S-regular': row('caption', 'S'),
};

export type TypographyPreset = keyof typeof presets;
export const typographyPresets = Object.keys(presets) as TypographyPreset[];

type BySize<Value> = { s: Value; m?: Value; l?: Value };
export type ResponsivePreset = BySize<TypographyPreset>;
type ResponsiveBaseProps = { [Name in keyof BaseProps]: BySize<BaseProps[Name]> };

export function convertPresetToBaseProps(preset: TypographyPreset): BaseProps;
export function convertPresetToBaseProps(preset: ResponsivePreset): ResponsiveBaseProps;
export function convertPresetToBaseProps(preset: TypographyPreset | ResponsivePreset): BaseProps | ResponsiveBaseProps;
export function convertPresetToBaseProps(preset: TypographyPreset | ResponsivePreset) {
  if (typeof preset === 'string') return presets[preset];
  const named = Object.entries(preset).filter(([, name]) => name);
  const pick = (property: keyof BaseProps) =>
    Object.fromEntries(named.map(([screen, name]) => [screen, presets[name][property]]));
  return {
    variant: pick('variant'),
    size: pick('size'),
    weight: pick('weight'),
    fontFamily: pick('fontFamily'),
  };
}

const defaultProps = presets['body-M-regular'];

/** A screen size that a responsive preset leaves out takes the next smaller one. */
function forScreen<Value>(value: Value | BySize<Value> | undefined, width: number) {
  if (typeof value !== 'object' || value === null || !('s' in value)) return value;
  if (width >= 1024) return value.l ?? value.m ?? value.s;
  return width >= 600 ? (value.m ?? value.s) : value.s;
}

function typographyBaseStyles(
  { variant, size, weight, fontFamily }: Partial<BaseProps | ResponsiveBaseProps>,
  width: number,
): TextStyle {
  const sizes: Partial<Record<Size, TextStyle>> =
    defaultTypographyTheme.fontConfigs[forScreen(variant, width) ?? defaultProps.variant];
  return {
    ...sizes[forScreen(size, width) ?? defaultProps.size],
    fontFamily: forScreen(fontFamily, width) ?? defaultProps.fontFamily,
    fontWeight: forScreen(weight, width) === 'bold' ? '700' : '400',
    color: TYPOGRAPHY_TEXT_COLOR,
  };
}

export function typographyStyles(preset: TypographyPreset | ResponsivePreset, width = 0) {
  return typographyBaseStyles(convertPresetToBaseProps(preset) ?? {}, width);
}

type TypographyBaseProps = TextProps &
  Partial<BaseProps | ResponsiveBaseProps> & {
    /** The element that the text stands for: "h1" to "h6" are announced as headings. */
    component?: string;
    /** Accepted, but ignored. */
    className?: string;
  };

export function TypographyBase({
  variant,
  size,
  weight,
  fontFamily,
  component,
  className,
  style,
  ...rest
}: TypographyBaseProps) {
  const { width } = useWindowDimensions();
  const base = { variant, size, weight, fontFamily } as Partial<BaseProps | ResponsiveBaseProps>;
  const level = component?.match(/^h([1-6])$/)?.[1];
  return (
    <BaseText
      {...(level && { accessibilityRole: 'header', 'aria-level': Number(level) })}
      {...rest}
      style={[typographyBaseStyles(base, width), style]}
    />
  );
}

type TypographyProps = Omit<TypographyBaseProps, keyof BaseProps> & {
  preset: TypographyPreset | ResponsivePreset;
  /** Replaces `style`, and logs a warning: use `style` instead. */
  css?: TextProps['style'];
};

export function Typography({ preset, css, style, ...rest }: TypographyProps) {
  if (css) console.warn('Please use the `style` prop instead of `css` for native');
  return <TypographyBase {...convertPresetToBaseProps(preset)} {...rest} style={css ?? style} />;
}
