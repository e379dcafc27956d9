import { render } from '@testing-library/react-native';
import Svg, { Mask, Path } from 'react-native-svg';

import type { IconComponent, IconProps } from './createIcon';
import * as feature from './featureIcons';
import { iconMap } from './iconMap';
import * as icons from './icons';

const draw = (Icon: IconComponent, props: IconProps = {}) => {
  const view = render(<Icon {...props} />);
  const { fill, stroke } = view.UNSAFE_getAllByType(Path).at(-1)!.props;
  return { view, fill, stroke, canvas: view.UNSAFE_getByType(Svg).props };
};

test('editors can choose 106 icons, by their exact names', () => {
  expect(Object.keys(iconMap)).toHaveLength(106);
  expect(iconMap.TrashcanIcon).toBe(icons.TrashcanIcon);
  expect(iconMap.TrashCanIcon2).toBe(feature.TrashCanIcon2);
  expect(iconMap.trashcanicon).toBeUndefined();
  expect(iconMap.constructor).toBeUndefined();
});

test.each<[string, IconComponent, string | undefined, Partial<Record<'fill' | 'stroke', string>>]>([
  ['paints in the given colour', icons.HomeIcon, 'red', { fill: 'red' }],
  ['has a colour of its own', icons.InfoIcon, undefined, { fill: '#C08676' }],
  ['takes its own colour for an empty one', icons.InfoIcon, '', { fill: '#C08676' }],
  ['hands an empty colour on where it means one', icons.PlusIcon, '', { fill: '' }],
  ['shows nothing without a colour', icons.LinkIcon, undefined, { stroke: 'none' }],
  ['never changes a fixed colour', icons.ShareIcon, 'red', { fill: '#000' }],
  ['keeps a warning red', feature.ErrorWarningIcon, '#000000', { fill: '#C53425' }],
])('an icon %s', (_, Icon, color, painted) => {
  expect(draw(Icon, { color })).toMatchObject(painted);
});

test.each<[string, IconComponent, IconProps, object]>([
  ['its own size', icons.RightChevron, {}, { width: 24, height: 10, viewBox: '0 0 24 24' }],
  ['the size it is given', icons.RightChevron, { width: 14 }, { width: 14, height: 10 }],
  ['no size for 0', icons.AlertOutlineIcon, { width: 0 }, { width: 0, height: 20 }],
  ['its own size for 0, where 0 means none', icons.BroadcastIcon, { width: 0 }, { width: 60, height: 60 }],
  ['no scale without a frame', icons.OpenUrlIcon, { width: 40, height: 40 }, { width: 40, viewBox: undefined }],
  ['room beside the pin', icons.LocationIcon, { width: 26, height: 14 }, { viewBox: '0 0 26 14' }],
  ['properties for its canvas', icons.HomeIcon, { testID: 'heart' }, { testID: 'heart' }],
  ['nothing else when it is closed', icons.EmailIcon, { width: 40, testID: 'mail' }, { width: 40, testID: undefined }],
  ['a stroke of 2 for 0', feature.VantroRewardsIcon, { strokeWidth: 0 }, { strokeWidth: 2 }],
])('an icon has %s', (_, Icon, props, expected) => {
  const { canvas } = draw(Icon, props);
  expect({ testID: canvas.testID, viewBox: canvas.viewBox, ...canvas }).toMatchObject(expected);
});

test.each([
  [undefined, 'limits_1_svg__a-icon'],
  [0, 'limits_1_svg__a-icon'],
  ['points', 'limits_1_svg__apoints'],
])('the key %s keeps masks apart', (iconKey, id) => {
  const view = render(<icons.LimitsIcon iconKey={iconKey} />);
  expect(view.UNSAFE_getByType(Mask).props.id).toBe(id);
});
