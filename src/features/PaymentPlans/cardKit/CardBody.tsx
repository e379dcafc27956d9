import { Pressable, type PressableProps } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';

import { box, text } from './styled';

export const CardBody = Object.assign(box({ width: '100%', gap: 20 }), {
  TextContent: box({ width: '100%', alignItems: 'flex-start', gap: 4 }),
  Title: text('body-L-regular'),
  Text: text('body-M-regular', { color: veskColors.gray500 }),
  Buttons: box({ alignItems: 'flex-start', gap: 16 }),
  Link: (props: PressableProps) => <Pressable accessibilityRole="link" {...props} />,
});
