import type { ReactNode } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { ENV } from '@/services/config/environments';
import { navigate } from '@/services/navigation/navigation';

type DebugSettingsTapGestureProps = {
  testID?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Opens the developer page on a tap; in production it does nothing. */
export function DebugSettingsTapGesture({ testID, contentContainerStyle, children }: DebugSettingsTapGestureProps) {
  return (
    <View style={contentContainerStyle}>
      <Pressable
        testID={testID}
        accessibilityRole={ENV === 'production' ? undefined : 'button'}
        disabled={ENV === 'production'}
        android_disableSound
        onPress={() => navigate('DebugNavigator')}
      >
        {children}
      </Pressable>
    </View>
  );
}
