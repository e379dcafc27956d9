import Svg, { Path, type SvgProps } from 'react-native-svg';

const CORNERS = [
  'M4 64V14a10 10 0 0 1 10-10h50',
  'M256 64V14a10 10 0 0 0-10-10h-50',
  'M4 196v50a10 10 0 0 0 10 10h50',
  'M256 196v50a10 10 0 0 1-10 10h-50',
];

export function CameraFrame(drawing: SvgProps) {
  return (
    <Svg width={260} height={260} viewBox="0 0 260 260" fill="none" {...drawing}>
      {CORNERS.map((d) => (
        <Path key={d} d={d} stroke="#fff" strokeWidth={7} strokeLinecap="round" />
      ))}
    </Svg>
  );
}
