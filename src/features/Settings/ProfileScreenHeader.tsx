import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { getHeaderColors } from '@/components/headers/headerColors';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { isAndroid } from '@/platform/os';
import { testIDs } from '@/shared/testIDs';

type ProfileScreenHeaderProps = Pick<HeaderProps, 'title' | 'titleTestID' | 'backTitle' | 'backTitleTestID'> & {
  isKestrin?: boolean;
};

/** The header of the pages behind the profile tab; the status bar follows its colours. */
export function ProfileScreenHeader({ isKestrin = false, ...header }: ProfileScreenHeaderProps) {
  const navigation = useNavigation();
  const { theme } = useElements();
  const { top } = useSafeAreaInsets();
  const backgroundColor = getHeaderColors(theme, isKestrin).background;

  useFocusEffect(
    useCallback(() => {
      StatusBar.setBarStyle(isKestrin ? 'light-content' : 'dark-content', true);
      if (isAndroid) StatusBar.setBackgroundColor(backgroundColor);
    }, [isKestrin, backgroundColor]),
  );

  return (
    <View testID={testIDs.profile.profileScreenHeader} style={{ paddingTop: top, backgroundColor }}>
      <Header {...header} isKestrinMember={isKestrin} backButtonNavigation={navigation.goBack} />
    </View>
  );
}
