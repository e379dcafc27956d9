import { View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskKeyboardAccessoryScrollView } from '@/components/inputs/VeskKeyboardAccessoryScrollView';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { returnTo } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';

import { LargeProfileTitle, ProfileSubtitle } from './profileTitles';

export function SuccessScreen() {
  const { title, message, accessoryRoute, headerTestID, textTestID } = useRouteParams('SuccessScreen');
  const { isSmallDevice } = useDimensions();

  const renderResend = () =>
    (accessoryRoute === 'UpdateEmailAddressScreen' || accessoryRoute === 'UpdatePhoneNumberScreen') && (
      <ContainedButton title="Resend Link" type="outline" onPress={() => returnTo(accessoryRoute)} />
    );

  return (
    <VeskKeyboardAccessoryScrollView renderAccessory={renderResend} fsClass={replayClasses.unmask}>
      <View style={{ marginTop: isSmallDevice ? 120 : 300 }}>
        <LargeProfileTitle accessibilityRole="header" testID={headerTestID}>
          {title || 'Success'}
        </LargeProfileTitle>
        <ProfileSubtitle fsClass={replayClasses.mask} testID={textTestID}>
          {message || 'Your profile has been updated.'}
        </ProfileSubtitle>
      </View>
    </VeskKeyboardAccessoryScrollView>
  );
}
