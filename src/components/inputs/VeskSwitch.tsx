import { Switch, type SwitchProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';

export function VeskSwitch(props: SwitchProps) {
  const { trackColor, trackDisabledColor, thumbColor } = useTheme().inputs.switchInput;
  return (
    <Switch
      trackColor={{ false: trackDisabledColor, true: trackColor }}
      thumbColor={thumbColor}
      // The browser's switch has a colour of its own for the thumb that is on.
      {...{ activeThumbColor: thumbColor }}
      ios_backgroundColor={trackDisabledColor}
      {...props}
    />
  );
}
