import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

import type { IconProps } from './createIcon';
import { VeskLogoIcon } from './icons';

const PETAL = 'M24 26c-3.5-3.5-3.5-9.5 0-14c3.5 4.5 3.5 10.5 0 14z';
const ZEN = 'M14.5 31h4.5l-4.5 5.5H19M21.5 33.6h5a2.5 2.7 0 1 0-.7 2.2M29 36.5V31m0 2.2a2.2 2.2 0 0 1 4.4 0v3.3';

/** The badge of the catalogue's sample practice. */
export function WalletZenLogo({
  primaryColor = '#1C1C1E',
  secondaryColor = '#fff',
  ...canvas
}: SvgProps & { primaryColor?: string; secondaryColor?: string }) {
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" fill="none" {...canvas}>
      <Circle cx={24} cy={24} r={24} fill={secondaryColor} />
      {[-72, -36, 0, 36, 72].map((angle) => (
        <Path key={angle} d={PETAL} fill={primaryColor} transform={`rotate(${angle} 24 26)`} />
      ))}
      <Path d={ZEN} stroke={primaryColor} strokeWidth={1.2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}

export function WalletCardVeskLogo({ color = '#fff', ...canvas }: IconProps) {
  return <VeskLogoIcon width={56} height={28} color={color} {...canvas} />;
}
