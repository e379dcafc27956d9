import { Switch, type SwitchProps } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { isSecondTap } from '@/platform/secondTap';

export function VeskSwitch({ onValueChange, ...props }: SwitchProps) {
  const { trackColor, trackDisabledColor, thumbColor } = useTheme().inputs.switchInput;
  return (
    <Switch
      trackColor={{ false: trackDisabledColor, true: trackColor }}
      thumbColor={thumbColor}
      // The browser's switch has a colour of its own for the thumb that is on.
      {...{ activeThumbColor: thumbColor }}
      ios_backgroundColor={trackDisabledColor}
      {...props}
      // A phone's own switch has turned by then, and turns back to its value.
      onValueChange={(value) => (isSecondTap() ? undefined : onValueChange?.(value))}
    />
  );
}
