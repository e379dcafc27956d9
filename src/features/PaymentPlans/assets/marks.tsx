import { useId } from 'react';
import Svg, { ClipPath, Defs, G, Path, Rect, type SvgProps } from 'react-native-svg';

import { VeskLogoIcon } from '@/assets/icons/icons';
import { veskColors } from '@/design/theme/veskColors';

type FilledProps = Omit<SvgProps, 'color' | 'fill' | 'children'> & { fill?: string };

export const VeskLogo = ({ fill = veskColors.white, width = 130, height = 65, ...canvas }: FilledProps) => (
  <VeskLogoIcon {...canvas} color={fill} width={width} height={height} />
);

const EMBLEM =
  'M0 10a10 10 0 1 0 20 0a10 10 0 1 0 -20 0ZM5.1 7a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0ZM11.5 13a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0ZM13.2 5l1.3 1.1l-7.7 8.9l-1.3 -1.1Z';
const NAME =
  'M23.86 12.36Q22.53 12.36 21.51 11.75Q20.48 11.14 19.89 10.07Q19.31 9 19.31 7.62Q19.31 6.23 19.89 5.16Q20.48 4.09 21.5 3.48Q22.52 2.87 23.84 2.87Q24.73 2.87 25.52 3.19Q26.31 3.51 26.92 4.08Q27.52 4.64 27.85 5.39L26.46 5.95Q26.23 5.45 25.83 5.07Q25.43 4.68 24.92 4.47Q24.41 4.26 23.84 4.26Q22.98 4.26 22.3 4.69Q21.63 5.13 21.24 5.88Q20.86 6.63 20.86 7.62Q20.86 8.6 21.24 9.36Q21.63 10.12 22.32 10.55Q23.01 10.98 23.88 10.98Q24.46 10.98 24.96 10.75Q25.47 10.52 25.87 10.12Q26.27 9.71 26.5 9.17L27.89 9.74Q27.56 10.51 26.96 11.11Q26.36 11.7 25.56 12.03Q24.76 12.36 23.86 12.36ZM29.1 12.2L29.1 3.03L30.56 3.03L30.56 6.54Q30.89 6.03 31.39 5.76Q31.89 5.49 32.52 5.49Q33.29 5.49 33.85 5.81Q34.42 6.12 34.71 6.78Q35 7.44 35 8.51L35 12.2L33.54 12.2L33.54 8.85Q33.54 8.06 33.35 7.63Q33.17 7.21 32.85 7.04Q32.53 6.87 32.11 6.87Q31.36 6.86 30.96 7.35Q30.56 7.85 30.56 8.78L30.56 12.2L29.1 12.2ZM39.41 12.36Q38.45 12.36 37.71 11.92Q36.97 11.48 36.54 10.71Q36.12 9.93 36.12 8.92Q36.12 7.92 36.55 7.14Q36.98 6.37 37.74 5.93Q38.49 5.49 39.46 5.49Q40.34 5.49 41.04 5.94Q41.75 6.4 42.16 7.25Q42.58 8.1 42.58 9.28L37.64 9.28Q37.7 10.1 38.25 10.58Q38.79 11.05 39.54 11.05Q40.14 11.05 40.53 10.78Q40.93 10.51 41.15 10.08L42.45 10.63Q42.17 11.15 41.74 11.54Q41.32 11.94 40.74 12.15Q40.15 12.36 39.41 12.36ZM37.73 8.15L40.99 8.15Q40.95 7.68 40.72 7.37Q40.48 7.06 40.14 6.91Q39.8 6.75 39.42 6.75Q39.05 6.75 38.68 6.9Q38.31 7.05 38.04 7.37Q37.78 7.68 37.73 8.15ZM43.7 12.2L43.7 5.65L45.17 5.65L45.17 6.84Q45.56 6.23 46.19 5.93Q46.82 5.62 47.49 5.62L47.49 7.03Q46.89 7.03 46.36 7.19Q45.83 7.35 45.5 7.72Q45.17 8.09 45.17 8.69L45.17 12.2L43.7 12.2ZM48.46 12.2L48.46 5.65L49.93 5.65L49.93 6.84Q50.32 6.23 50.95 5.93Q51.58 5.62 52.24 5.62L52.24 7.03Q51.64 7.03 51.11 7.19Q50.58 7.35 50.25 7.72Q49.93 8.09 49.93 8.69L49.93 12.2L48.46 12.2ZM54.25 14.98Q53.93 14.98 53.55 14.86Q53.16 14.74 52.81 14.56L53.36 13.37Q53.61 13.48 53.82 13.56Q54.03 13.63 54.16 13.63Q54.47 13.63 54.69 13.46Q54.9 13.3 55.03 12.99L55.39 12.15L52.48 5.65L54.08 5.65L56.07 10.47L58.02 5.65L59.62 5.65L56.58 12.89Q56.31 13.52 56.02 13.99Q55.74 14.47 55.32 14.72Q54.9 14.98 54.25 14.98Z';

export const CherryIconWithoutName = ({ fill = veskColors.white, width = 20, height = 20, style }: FilledProps) => (
  <Svg width={width} height={height} viewBox="0 0 20 20" style={style}>
    <Path d={EMBLEM} fill={fill} fillRule="evenodd" />
  </Svg>
);

type CherryLogoProps = SvgProps & { background?: string };

export function CherryLogo({
  color = veskColors.white,
  width = 60,
  height = 16,
  background = '#FFFFFF',
  ...canvas
}: CherryLogoProps) {
  const clip = useId();
  return (
    <Svg aria-label="Cherry" {...canvas} width={width} height={height} viewBox="0 0 60 16">
      <Defs>
        <ClipPath id={clip}>
          <Rect width={60} height={16} fill={background} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`} fill={color}>
        <Path d={EMBLEM} fillRule="evenodd" transform="scale(0.8)" />
        <Path d={NAME} />
      </G>
    </Svg>
  );
}
