import type { ReactElement } from 'react';
import Svg, { Path, type PathProps, type SvgProps } from 'react-native-svg';

export type IconProps = Omit<SvgProps, 'color' | 'children'> & {
  color?: string;
  /** Session replay's privacy class. */
  fsClass?: string;
};

export type IconComponent = (props: IconProps) => ReactElement;

/** Stands in a drawing for the colour that the icon is given. */
export const INK = 'ink';

export type Shape = Pick<
  PathProps,
  'id' | 'fill' | 'fillOpacity' | 'stroke' | 'strokeOpacity' | 'strokeWidth' | 'strokeMiterlimit'
> & { d: string };

type Size = readonly [width: number, height: number];

type IconDefinition = {
  /** Drawn size in points. Without one the icon fills the box it stands in. */
  size?: Size;
  /** The drawing's own coordinates, scaled into the drawn size. Without a frame the drawing never scales. */
  frame?: Size;
  /** Ink for an icon that is given no colour. */
  color?: string;
  /** Only a missing colour takes the default; an empty one reaches the drawing. */
  keepsEmptyColor?: boolean;
  /** A width or height of 0 counts as missing. */
  replacesZeroSize?: boolean;
  /** The only properties that the icon reads. Without a list, all others go to the canvas. */
  reads?: readonly (keyof IconProps)[];
  /** Paint that shapes inherit where they set none. */
  root?: SvgProps;
};

const unfilled: SvgProps = { fill: 'none' };

const pick = (props: IconProps, names: readonly (keyof IconProps)[]): IconProps =>
  Object.fromEntries(names.map((name) => [name, props[name]]));

export function createIcon(definition: IconDefinition, shapes: readonly Shape[]): IconComponent {
  const { size = ['100%', '100%'], frame, reads, root = unfilled } = definition;
  const viewBox = frame && `0 0 ${frame[0]} ${frame[1]}`;
  const measure = (given: IconProps['width'], own: number | string) =>
    definition.replacesZeroSize ? given || own : (given ?? own);

  return function Icon(props) {
    const { color, width, height, ...canvas } = reads ? pick(props, reads) : props;
    const ink = (definition.keepsEmptyColor ? color : color || undefined) ?? definition.color ?? 'none';
    const paint = (value: Shape['fill']) => (value === INK ? ink : value);

    return (
      <Svg
        strokeLinecap="round"
        strokeLinejoin="round"
        {...root}
        viewBox={viewBox}
        {...canvas}
        width={measure(width, size[0])}
        height={measure(height, size[1])}
      >
        {shapes.map((shape, index) => (
          <Path key={index} {...shape} fill={paint(shape.fill)} stroke={paint(shape.stroke)} />
        ))}
      </Svg>
    );
  };
}
